import { readFile, stat } from 'node:fs/promises';
import { extname, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { BackendResponse } from './backend_response.ts';
import { segmentsOf } from './router.ts';

const contentTypes: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml; charset=utf-8',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

const alreadySmall = /\.(gif|jpg|png|webp|woff2?)$/;
const hasHash = /[.-][0-9a-f]{16,}\./;

type Encoding = 'br' | 'gzip' | 'identity';

const encoders: Record<Encoding, (content: Buffer) => Promise<Buffer>> = {
  br: (content) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: promisify<Buffer, Buffer>(gzip),
  identity: (content) => Promise.resolve(content),
};

/** Serves the web build. Caches each file after reading and compressing it. */
export class StaticFiles {
  private readonly root: string;
  private readonly cache = new Map<string, Promise<Buffer>>();

  constructor(root: string) {
    this.root = resolve(root);
  }

  async find(path: string, acceptedEncodings: string): Promise<BackendResponse | undefined> {
    const file = this.locate(path);
    const stats = file === undefined ? undefined : await stat(file).catch(() => undefined);
    if (file === undefined || !stats?.isFile()) return undefined;

    const encoding = encodingFor(file, acceptedEncodings);
    const key = `${encoding} ${stats.mtimeMs} ${file}`;
    const content = this.cache.get(key) ?? readFile(file).then(encoders[encoding]);
    this.cache.set(key, content);
    return {
      status: 200,
      headers: {
        'content-type': contentTypes[extname(file)] ?? 'application/octet-stream',
        'cache-control': hasHash.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
        vary: 'accept-encoding',
        ...(encoding === 'identity' ? {} : { 'content-encoding': encoding }),
      },
      body: await content,
    };
  }

  /** Returns `undefined` if the path is invalid or leads out of the folder. */
  private locate(path: string): string | undefined {
    const segments = segmentsOf(path);
    if (!segments || segments.some((segment) => segment.includes('\0'))) return undefined;
    const file = resolve(this.root, `.${sep}${segments.join('/')}`);
    return file.startsWith(this.root + sep) ? file : undefined;
  }
}

function encodingFor(file: string, accepted: string): Encoding {
  if (alreadySmall.test(file)) return 'identity';
  if (/\bbr\b/.test(accepted)) return 'br';
  return /\bgzip\b/.test(accepted) ? 'gzip' : 'identity';
}
