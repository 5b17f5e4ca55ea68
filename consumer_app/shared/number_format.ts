export interface Format<T> {
  format(value: T): string;
}

/**
 * Written out rather than left to Intl, whose results depend on the engine's locale data. Halves are
 * rounded away from zero as they read in decimal: 1.005, which is stored as slightly less, gives 1.01.
 */
function fixed(value: number, decimals: number, symbol = ''): string {
  const units = Math.round(Number((Math.abs(value) * 10 ** decimals).toPrecision(15)));
  const digits = String(units).padStart(decimals + 1, '0');
  const whole = digits.slice(0, digits.length - decimals).replace(/\B(?=(\d{3})+$)/g, ',');
  const fraction = decimals > 0 ? `.${digits.slice(-decimals)}` : '';
  return `${value < 0 && units > 0 ? '-' : ''}${symbol}${whole}${fraction}`;
}

export const moneyFormat = (symbol: string, decimals: number): Format<number> => ({
  format: (value) => fixed(value, decimals, symbol),
});

/** Grouped by thousands, with up to three decimals. */
export const formatDecimal = (value: number): string => fixed(value, 3).replace(/\.?0+$/, '');

/** A fraction as a whole percentage: 0.57 gives 57%. */
export const formatPercent = (fraction: number): string => `${fixed(fraction * 100, 0)}%`;
