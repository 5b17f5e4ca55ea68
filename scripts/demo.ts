import { serve } from '../local_backend/serve.ts';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { buildWeb } from './build_web.ts';

const port = Number(process.env.PORT ?? 4173);
const outputDir = 'dist/demo';

console.log('Building the app for the browser. The first time, this takes about a minute …');
try {
  await buildWeb({ origin: `http://localhost:${port}`, outputDir });
  await serve({ port, webRoot: outputDir });
  console.log(`Ready: http://localhost:${port}`);
  console.log(`Sign in: ${demoCustomer.email} ${demoCustomer.password}`);
} catch (error) {
  const isBusy = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(
    isBusy ? `Port ${port} is in use. Choose another one: PORT=4200 npm run demo` : error,
  );
  process.exit(1);
}
