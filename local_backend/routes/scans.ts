import { createHash, createHmac } from 'node:crypto';
import { fileOf, isJpeg } from '../server/form_file.ts';
import { bareJson } from '../server/backend_response.ts';
import { openRoute, type Call } from '../server/route.ts';
import { recognitionAccount } from '../shop/uploads/accounts.ts';

export const scanRoutes = [
  // Simulates the external service that recognises labels. Requests are authenticated by a signature.
  openRoute('POST', 'v1/query', ({ call, shop }) => {
    if (!isSigned(call)) return bareJson({ result_code: 'AuthenticationFailure' }, 401);
    const photo = fileOf(call, 'image');
    if (!photo || !isJpeg(photo)) return bareJson({ result_code: 'BadImage' }, 422);
    const results = shop.scans.next().map((name, index) => ({
      target_id: `target-${index + 1}`,
      target_data: { name, target_timestamp: 1_790_000_000 },
    }));
    return bareJson({ result_code: 'Success', results });
  }),
];

function isSigned({ bytes = new Uint8Array(), headers }: Call): boolean {
  const { accessKey, secretKey } = recognitionAccount;
  const [, key, signature] = /^VWS ([^:]+):(.+)$/.exec(String(headers.authorization)) ?? [];
  // Browsers don't let the app set the `Date` header, which is part of the signed text. Without this header, check only
  // the key.
  if (key !== accessKey || headers.date === undefined) return key === accessKey;
  const digest = createHash('md5').update(bytes).digest('hex');
  const text = ['POST', digest, 'multipart/form-data', headers.date, '/v1/query'].join('\n');
  return signature === createHmac('sha1', secretKey).update(text).digest('base64');
}
