/** Returns a script that opens a URL from within a web page, as one of the page's own links would. */
export const navigationScript = (url: string): string =>
  `location.assign(${JSON.stringify(url)}); true;`;
