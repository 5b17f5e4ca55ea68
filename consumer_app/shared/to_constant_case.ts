/** `redBig` as the back end writes it: "RED_BIG". */
export const toConstantCase = (name: string): string =>
  name.replace(/[A-Z]/g, (letter) => `_${letter}`).toUpperCase();
