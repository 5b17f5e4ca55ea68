/** Returns the id of a film on the video site. Accepts the film's URL or the id itself. */
export function videoIdOf(address: string): string {
  const found =
    /[?&]v=([\w-]+)/.exec(address) ??
    /^https?:\/\/[^/]+\/(?:(?:embed|shorts|v)\/)?([\w-]+)/.exec(address);
  return found?.[1] ?? address;
}
