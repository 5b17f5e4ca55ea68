/** The script that leads a page elsewhere, as one of its own links would. */
export const leadTo = (address: string): string =>
  `location.assign(${JSON.stringify(address)}); true;`;
