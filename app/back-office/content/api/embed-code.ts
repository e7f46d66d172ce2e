/** The address of the one frame that an embed code is made of. Nothing for any other markup, and for addresses that aren't safe. */
export function embedAddress(code: string): string | null {
  const [, attributes = ''] = /^\s*<iframe\b([^<>]*)>\s*<\/iframe>\s*$/i.exec(code) ?? [];
  if (/(?:^|[\s"'/])(?:on\w+|srcdoc)\s*=/i.test(attributes)) return null;
  const [, , address = ''] = /(?:^|\s)src\s*=\s*(["'])(https:\/\/[^\s"']+)\1/i.exec(attributes) ?? [];
  return URL.canParse(address) ? address : null;
}

/** The page of the host that frames it. Those of the application load nothing from elsewhere. */
export const playerPath = (code: string): string => `/admin/podcasts/player?code=${encodeURIComponent(code)}`;
