/**
 * Decodes HTML entities, such as "&amp;", with the browser's own parser. Inside a template, the browser loads no images
 * and runs no scripts.
 */
export function decodeEntities(text: string): string {
  if (!text.includes('&')) return text;
  const template = document.createElement('template');
  template.innerHTML = `<i title="${text.replaceAll('"', '&quot;')}"></i>`;
  return (template.content.firstElementChild as HTMLElement).title;
}
