/**
 * For addresses that come from outside (a link's parameter, the storage, an answer) and are then followed.
 * Gives the path within this site, or nothing when the address leads elsewhere or runs a script.
 */
export function safePath(address: unknown): string | undefined {
  if (typeof address !== 'string' || !address.startsWith('/') || !URL.canParse(address, location.origin)) return undefined;
  // Browsers read "/\host" and "/<tab>/host" as another site too: the parsed address tells.
  const { origin, pathname, search, hash } = new URL(address, location.origin);
  return origin === location.origin && !pathname.startsWith('//') ? pathname + search + hash : undefined;
}

/** Like `safePath`, and lets through whole http and https addresses of any site besides. */
export function safeAddress(address: unknown): string | undefined {
  return typeof address === 'string' && /^https?:\/\//i.test(address) && URL.canParse(address) ? address : safePath(address);
}
