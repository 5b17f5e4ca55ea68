import type { BackendResponse } from '../server/backend_response.ts';
import { escapeText } from '../shop/pictures/svg.ts';

const style = `
:root { color: #333; font: 16px/1.4 roboto, system-ui, sans-serif }
body { margin: 0; padding: 4px }
h1 { font-size: 18px; color: #262626 }
label { display: flex; align-items: center; gap: 12px; min-height: 44px }
button { display: block; width: 100%; min-height: 44px; margin: 8px 0; border: 1px solid #999; border-radius: 3px; background: #fff; color: #333; font: inherit }
button.main { border: 0; background: #0f70e8; color: #fff; font-weight: bold }
`;

/**
 * Returns a page that simulates the payment provider's form. It has a button for each possible outcome: `endings`
 * contains the buttons' texts.
 */
export function paymentPage(
  title: string,
  action: string,
  key: string,
  choices: { name: string; values: string[] } | undefined,
  endings: Record<string, string>,
): BackendResponse {
  const radios = (choices?.values ?? [])
    .map((value, index) => {
      const checked = index === 0 ? ' checked' : '';
      const input = `<input type="radio" name="${choices?.name}" value="${escapeText(value)}"${checked}>`;
      return `<label>${input}${escapeText(value)}</label>`;
    })
    .join('');
  const buttons = Object.entries(endings)
    .map(([ending, label], index) => {
      const classAttribute = index === 0 ? ' class="main"' : '';
      return `<button${classAttribute} name="ending" value="${ending}">${escapeText(label)}</button>`;
    })
    .join('');
  const body = `<!doctype html>
<html lang="en-GB">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeText(title)}</title>
<style>${style}</style>
<h1>${escapeText(title)}</h1>
<form method="post" action="/${action}"><input type="hidden" name="key" value="${key}">${radios}${buttons}</form>
</html>`;
  return {
    status: 200,
    headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
    body,
  };
}

/**
 * Returns the response to the payment form: a redirect to a URL that contains the outcome. The app parses this URL, and
 * never shows the page behind it.
 */
export const redirectToEnding = (
  marker: string,
  ending: string,
  values: Record<string, string>,
): BackendResponse => ({
  status: 303,
  headers: { location: `/${marker}/${ending}?${new URLSearchParams(values).toString()}` },
  body: '',
});
