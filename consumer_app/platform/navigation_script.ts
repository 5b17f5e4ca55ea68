/** Returns a script that makes a web page open another URL, as a tap on one of its links would. */
export const navigationScript = (url: string): string =>
  `location.assign(${JSON.stringify(url)}); true;`;
