/** The address as logs may show it: without the token, and with no parameter if these are secret. */
export function loggedAddress(address: string, logRequestParams = true): string {
  const [, start = '', query, fragment = ''] = /^([^?#]*)(?:\?([^#]*))?(#.*)?$/.exec(address) ?? [];
  if (!query || !logRequestParams) return start + fragment;
  const shown = query.split('&').filter((parameter) => !/^token(=|$)/.test(parameter));
  return start + (shown.length > 0 ? `?${shown.join('&')}` : '') + fragment;
}
