export interface Format<T> {
  format(value: T): string;
}

/**
 * Formats numbers without `Intl`, whose results depend on the device's locale data. Rounds as on paper: 1.005 becomes
 * "1.01", while `toFixed` would return "1.00".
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

/** Formats 1234.5 as "1,234.5". Shows up to three decimals. */
export const formatDecimal = (value: number): string => fixed(value, 3).replace(/\.?0+$/, '');

/** Formats 0.57 as "57%". */
export const formatPercent = (fraction: number): string => `${fixed(fraction * 100, 0)}%`;
