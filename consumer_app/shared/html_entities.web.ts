/** Browsers know all names by themselves. In a template nothing is loaded or run. */
export function decodeEntities(text: string): string {
  if (!text.includes('&')) return text;
  const template = document.createElement('template');
  template.innerHTML = `<i title="${text.replaceAll('"', '&quot;')}"></i>`;
  return (template.content.firstElementChild as HTMLElement).title;
}
