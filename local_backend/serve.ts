import { enableCompileCache, flushCompileCache } from 'node:module';
import { parseArgs } from 'node:util';
import type { ServeOptions } from './server/server.ts';

export async function serve(options: ServeOptions) {
  // Loaded here, after the cache has been switched on below: it halves the time to start.
  const { startServer } = await import('./server/server.ts');
  return startServer(options);
}

// Not import.meta.main: Jest reads this file as CommonJS, which has none.
if (/local_backend[\\/]serve\.ts$/.test(process.argv[1] ?? '')) {
  enableCompileCache();
  const { values } = parseArgs({
    options: { port: { type: 'string' }, host: { type: 'string' }, web: { type: 'string' } },
  });
  serve({ port: Number(values.port ?? 4100), host: values.host, webRoot: values.web }).then(
    ({ port }) => {
      console.log(`Back end: http://localhost:${port}`);
      flushCompileCache();
    },
    (error: Error) => {
      console.error(error.message);
      process.exitCode = 1;
    },
  );
}
