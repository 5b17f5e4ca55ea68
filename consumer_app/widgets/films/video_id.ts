/** Returns the id of a film on the video site. Accepts the film's URL or the id itself. */
export function videoIdOf(url: string): string {
  const found =
    /[?&]v=([\w-]+)/.exec(url) ?? /^https?:\/\/[^/]+\/(?:(?:embed|shorts|v)\/)?([\w-]+)/.exec(url);
  return found?.[1] ?? url;
}
