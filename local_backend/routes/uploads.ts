import { createHmac } from 'node:crypto';
import { partOf } from '../server/file_part.ts';
import { fileOf, isJpeg } from '../server/form_file.ts';
import { bareJson, ok, picture, refused } from '../server/backend_response.ts';
import { openRoute, route, type Call } from '../server/route.ts';
import { landscape } from '../shop/pictures/landscape.ts';
import { lostPhoto } from '../shop/seed/wall_posts.ts';
import { fileStoreKey, videoAccount } from '../shop/uploads/accounts.ts';

export const uploadRoutes = [
  // Simulates the external file store. An upload needs a policy and a signature, which the app receives with each page
  // of a wall.
  openRoute('POST', 'api/store/S3', ({ call, query, shop }) => {
    const { uploads } = shop;
    if (query.get('key') !== fileStoreKey) return bareJson({ error: 'unknown key' }, 403);
    const isAllowed = uploads.isAllowed(query.get('policy'), query.get('signature'));
    if (!isAllowed) return bareJson({ error: 'invalid policy' }, 403);
    const bytes = call.bytes ?? new Uint8Array();
    if (!isJpeg(bytes)) return bareJson({ error: 'no picture' }, 400);
    const key = uploads.store('picture', { bytes, type: 'image/jpeg' });
    return bareJson({ url: `/uploads/${key}`, key });
  }),

  // Simulates the external video service. Uploads are authenticated by a signature over the query.
  openRoute('POST', 'v2/videos', ({ call, query, shop }) => {
    if (query.get('signature') !== signatureFor(call, query)) {
      return bareJson({ error: 'Unauthorized', message: 'Signature does not match' }, 401);
    }
    const film = fileOf(call, 'file');
    if (!film) return bareJson({ error: 'BadRequest', message: 'No file was sent' }, 400);
    const path = shop.uploads.store('film', { bytes: film, type: 'video/mp4' });
    return bareJson({ id: path.replace('.mp4', ''), path });
  }),

  openRoute('GET', 'uploads/{name}', ({ call, params: { name }, shop }) => {
    const file = shop.uploads.find(name);
    if (file) return partOf(file, String(call.headers.range));
    // The photos in the seed data and the thumbnails of films have no files. Draw a landscape instead.
    return name.endsWith('.jpg') && name !== lostPhoto
      ? picture(landscape(name))
      : refused(404, 'There is no such file.');
  }),

  route('POST', 'customer/upload_image', ({ call, customer }) => {
    const bytes = fileOf(call, 'data');
    if (!bytes || !isJpeg(bytes)) return refused(400, 'Please choose a picture.');
    customer.photo = bytes;
    return ok();
  }),
];

function signatureFor(call: Call, query: URLSearchParams): string {
  const signedParams = ['access_key', 'cloud_id', 'timestamp'].map((name) => {
    // The app signs the timestamp with its colons encoded twice, as "%253A". `query` has decoded them once, so restore
    // that form.
    const value = (query.get(name) ?? '').replaceAll('%3A', '%253A');
    return `${name}=${value}`;
  });
  const host = String(call.headers.host ?? '');
  const text = ['POST', host, '/videos.json', signedParams.join('&')].join('\n');
  return createHmac('sha256', videoAccount.secretKey).update(text).digest('base64');
}
