/** The id of a film on the video site, out of its address. A text that is no address is the id itself. */
export function videoIdOf(address: string): string {
  const found =
    /[?&]v=([\w-]+)/.exec(address) ??
    /^https?:\/\/[^/]+\/(?:(?:embed|shorts|v)\/)?([\w-]+)/.exec(address);
  return found?.[1] ?? address;
}
