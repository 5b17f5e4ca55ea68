/** The address as logs may show it: without the token, and with no parameter if these are secret. */
export function redactUrl(address: string, logRequestParams = true): string {
  const [, start = '', query, fragment = ''] = /^([^?#]*)(?:\?([^#]*))?(#.*)?$/.exec(address) ?? [];
  if (!query || !logRequestParams) return start + fragment;
  const shown = query.split('&').filter((parameter) => !/^token(=|$)/.test(parameter));
  return start + (shown.length > 0 ? `?${shown.join('&')}` : '') + fragment;
}

/**
 * A failure's words as logs may show them: the back end can name the person that a request was about. It can also repeat
 * an address that a stranger made very long, so each word is looked at from its beginning alone.
 */
export const redactText = (text: string): string =>
  text.replace(/(?<![^\s"'<>(),;])[^\s"'<>(),;]*@[^\s"'<>(),;]*/g, '…');
