/** Returns a URL that can be logged: without the token, or without the whole query if `logRequestParams` is false. */
export function redactUrl(url: string, logRequestParams = true): string {
  const [, base = '', query, fragment = ''] = /^([^?#]*)(?:\?([^#]*))?(#.*)?$/.exec(url) ?? [];
  if (!query || !logRequestParams) return base + fragment;
  const parameters = query.split('&').filter((parameter) => !/^token(=|$)/.test(parameter));
  return base + (parameters.length > 0 ? `?${parameters.join('&')}` : '') + fragment;
}

/**
 * Removes email addresses from an error text, so that the text can be logged. The expression only matches from the
 * start of a word: otherwise, a very long URL in the text would block the app for seconds.
 */
export const redactText = (text: string): string =>
  text.replace(/(?<![^\s"'<>(),;])[^\s"'<>(),;]*@[^\s"'<>(),;]*/g, '…');
