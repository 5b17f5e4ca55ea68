/** Converts a field's name to the back end's key: "redBig" becomes "RED_BIG". */
export const toConstantCase = (name: string): string =>
  name.replace(/[A-Z]/g, (letter) => `_${letter}`).toUpperCase();
