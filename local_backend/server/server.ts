import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Backend, isInFrame } from './backend.ts';
import { refused, type BackendResponse } from './backend_response.ts';
import { StaticFiles } from './static_files.ts';

export interface ServeOptions {
  /** 0 chooses a free port. */
  port: number;
  host?: string;
  /** The folder that contains the web build of the app. If set, the server also serves the app. */
  webRoot?: string;
}

const websiteOrigin = 'https://www.tavirwines.example';

const corsHeaders = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
  'access-control-allow-headers': 'authorization, version, content-type',
  'access-control-max-age': '7200',
};

// The maximum size of the URL and the headers, in bytes. The app sends comments and messages in the URL.
const maxHeaderSize = 1024 * 1024;

export async function startServer({ port, host = '127.0.0.1', webRoot }: ServeOptions) {
  const backend = new Backend();
  const files = webRoot === undefined ? undefined : new StaticFiles(webRoot);

  const server = createServer({ maxHeaderSize }, (request, response) => {
    handle(backend, files, request)
      .catch((error: unknown) => {
        console.error(`${request.method} request failed`, error);
        return refused(500, 'Something went wrong in our shop. Please try again.');
      })
      .then((backendResponse) => send(backendResponse, request, response))
      .catch(console.error);
  });
  // Respond to invalid requests here. Node's own response lacks the CORS header, so a browser would hide it from the
  // app.
  server.on('clientError', (error: NodeJS.ErrnoException, socket) => {
    const status =
      error.code === 'HPE_HEADER_OVERFLOW'
        ? '431 Request Header Fields Too Large'
        : '400 Bad Request';
    if (!socket.writable) return;
    socket.end(
      `HTTP/1.1 ${status}\r\nAccess-Control-Allow-Origin: *\r\nContent-Length: 0\r\nConnection: close\r\n\r\n`,
    );
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, host, resolve);
  });
  return {
    port: (server.address() as AddressInfo).port,
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

async function handle(
  backend: Backend,
  files: StaticFiles | undefined,
  request: IncomingMessage,
): Promise<BackendResponse> {
  const { method = 'GET', url = '/', headers } = request;
  const [path = '', ...query] = url.split('?');
  const call = { method, path: path.replace(/^\//, ''), headers };

  if (files && (method === 'GET' || method === 'HEAD') && !isInFrame(call)) {
    const accepted = String(headers['accept-encoding']);
    const file = await files.find(call.path, accepted);
    if (file) return file;
    const opensPage = String(headers.accept).includes('text/html');
    if (opensPage && (call.path === '' || !backend.isDataRequest(call))) {
      const page = await files.find('index.html', accepted);
      if (page) return page;
    }
  }

  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const bytes = Buffer.concat(chunks);
  return backend.handle({
    ...call,
    query: new URLSearchParams(query.join('?')),
    // Uploaded files are only in `bytes`: as text they would be corrupted.
    body: /^(image|multipart)\//.test(headers['content-type'] ?? '') ? '' : bytes.toString(),
    bytes,
  });
}

function send(
  backendResponse: BackendResponse,
  request: IncomingMessage,
  response: ServerResponse,
): void {
  if (backendResponse.cut) {
    // Browsers resend a request if a reused connection closes without any data. Send invalid data to prevent that,
    // unless `cut` is `silently`.
    request.socket.end(backendResponse.cut === 'silently' ? '' : 'connection cut\r\n');
    return;
  }
  response.writeHead(backendResponse.status, { ...corsHeaders, ...backendResponse.headers });
  response.end(
    request.method === 'HEAD' ? undefined : rewriteWebsiteLinks(backendResponse, request),
  );
}

/** Makes links to the public website, such as those in posts, open the website on this server. */
function rewriteWebsiteLinks(
  { headers, body }: BackendResponse,
  { headers: { host } }: IncomingMessage,
) {
  const isJson = headers['content-type']?.includes('json');
  return isJson && typeof body === 'string'
    ? body.replaceAll(websiteOrigin, `http://${host}`)
    : body;
}
