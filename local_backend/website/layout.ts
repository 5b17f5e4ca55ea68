import type { BackendResponse } from '../server/backend_response.ts';
import { escapeText } from '../shop/pictures/svg.ts';

const style = `
:root { color: #333; font: 16px/1.5 roboto, system-ui, sans-serif }
body { margin: 0 }
main { max-width: 640px; margin: auto; padding: 16px 24px 48px }
nav { display: flex; flex-wrap: wrap; gap: 8px 20px; padding: 16px 24px; border-bottom: 1px solid #eaeaea }
h1, h2 { color: #262626; line-height: 1.25 }
h2 { margin-top: 32px; font-size: 19px }
a { color: #0f70e8 }
.wine { display: flex; flex-wrap: wrap; align-items: center; gap: 8px 16px; padding: 16px 0; border-bottom: 1px solid #eaeaea }
.wine p { flex: 1 1 200px; margin: 0 }
.button { padding: 12px 16px; border-radius: 3px; background: #0f70e8; color: #fff; font-weight: bold; text-decoration: none }
`;

const links = { '/': 'Home', '/offers': 'Offers', '/help': 'Help', '/terms': 'Terms' };

/** Returns a page of the website. `content` is HTML. */
export function webPage(title: string, content: string, status = 200): BackendResponse {
  const menu = Object.entries(links)
    .map(([path, name]) => `<a href="${path}">${name}</a>`)
    .join('');
  const body = `<!doctype html>
<html lang="en-GB">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeText(title)} | Tavir Wines</title>
<style>${style}</style>
<nav>${menu}</nav>
<main><h1>${escapeText(title)}</h1>${content}</main>
</html>`;
  return {
    status,
    headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
    body,
  };
}

/** Returns HTML sections, each with a heading. An id lets URLs link to a section. */
export function sections(...parts: [heading: string, text: string, id?: string][]): string {
  return parts
    .map(([heading, text, id]) => {
      const idAttribute = id === undefined ? '' : ` id="${id}"`;
      return `<h2${idAttribute}>${escapeText(heading)}</h2><p>${escapeText(text)}</p>`;
    })
    .join('');
}
