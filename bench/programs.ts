import { chromium } from '@playwright/test';
import type { BrowserContextOptions, Page } from '@playwright/test';
import { skipTour } from '../journeys/skip_tour.ts';
import { appOrigin, webRoot } from '../journeys/web_build.ts';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';

export interface Program {
  readonly name: 'control' | 'app';
  readonly page: Page;
}

export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
};

const control = {
  name: 'control' as const,
  origin: 'http://control.localhost:4190',
  outputDir: 'dist/control',
  entry: 'bench/control/shop.tsx',
};
const app = { name: 'app' as const, origin: appOrigin, outputDir: webRoot, entry: undefined };

/** Builds only the minimal app in `control/`. For `npm test`, which has already built our app. */
export const buildControl = (): Promise<void> => buildWeb(control);
export async function buildPrograms(): Promise<void> {
  console.log('Building the app and its control …');
  await buildWeb(app);
  await buildControl();
}

/**
 * Data to add to the local back end before the two apps open. Each key is a command: the data of `shelf` is sent to
 * `_control/shelf`.
 */
interface TestData {
  shelf?: { wines: number };
  orders?: { orders: number };
  basket?: { emailAddress: string; items: Record<string, number> };
}

/**
 * Opens our app and the minimal app in `control/`, each with a local back end of its own. Closes both apps once
 * `measure` has ended.
 */
export async function withPrograms<T>(
  testData: TestData,
  measure: (programs: Program[]) => Promise<T>,
  browserArguments: readonly string[] = [],
): Promise<T> {
  const served = await Promise.all(
    [control, app].map(async (build) => {
      const server = await serve({ port: 0, webRoot: build.outputDir });
      return { ...build, server };
    }),
  );
  const hosts = served.map(
    ({ origin, server }) => `MAP ${new URL(origin).hostname} 127.0.0.1:${server.port}`,
  );
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: [
      '--disable-background-networking',
      `--host-resolver-rules=${hosts.join(',')}`,
      ...browserArguments,
    ],
  });
  try {
    const programs: Program[] = [];
    for (const { name, origin, server, entry } of served) {
      for (const [command, data] of Object.entries(testData)) {
        await fetch(`http://127.0.0.1:${server.port}/_control/${command}`, {
          method: 'POST',
          body: JSON.stringify(data),
        });
      }
      const context = await browser.newContext(phone);
      await skipTour(context);
      const page = await context.newPage();
      await page.goto(origin);
      if (!entry) {
        await signIn(page);
        // Close the error dialogs that appear when requests time out on a busy machine. They would cover the page.
        const dismiss = page.getByRole('button', { name: 'Cancel', exact: true });
        await page.addLocatorHandler(dismiss, () => dismiss.click());
      }
      programs.push({ name, page });
    }
    return await measure(programs);
  } finally {
    await browser.close();
    await Promise.all(served.map(({ server }) => server.close()));
  }
}

async function signIn(page: Page): Promise<void> {
  await page.getByPlaceholder('Email').fill(demoCustomer.email);
  await page.getByPlaceholder('Password').fill(demoCustomer.password);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('tab').first().waitFor();
}
