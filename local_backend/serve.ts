import { enableCompileCache, flushCompileCache } from 'node:module';
import { parseArgs } from 'node:util';
import type { ServeOptions } from './server/server.ts';

export async function serve(options: ServeOptions) {
  // Import the server only now, so that the command below can enable the compile cache first: this saves time.
  const { startServer } = await import('./server/server.ts');
  return startServer(options);
}

// Start the server only if this file is run as a command. `import.meta.main` isn't available to check this: Jest loads
// the file as a CommonJS module.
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
