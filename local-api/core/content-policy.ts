/** The application's pages hold this where the nonce of the answer belongs. */
export const NONCE = '__CSP_NONCE_KEY__';

/** Organizations come and go: each has a host of its own on this machine. */
const hosts = (scheme: string): string => `${scheme}://*.localhost:*`;

/** What a page may load: its own files and, on this machine, the hosts of the organizations. Those may frame one that is made for it. */
export const contentPolicy = (nonce: string, isFramed = false): string =>
  [
    `default-src 'self'`,
    `script-src 'self' 'nonce-${nonce}' ${hosts('http')}`,
    `connect-src 'self' data: blob: ${hosts('http')} ${hosts('ws')}`,
    `frame-src 'self' blob: ${hosts('http')}`,
    `img-src 'self' data: blob: https: ${hosts('http')}`,
    `media-src 'self' data: blob: ${hosts('http')}`,
    `font-src 'self' data:`,
    // Screens position and size things by style attributes.
    `style-src 'self' 'unsafe-inline'`,
    // Without it shared workers are blocked.
    `worker-src 'self' blob:`,
    `object-src 'none'`,
    `base-uri 'self'`,
    `form-action 'self'`,
    `frame-ancestors 'self'${isFramed ? ` ${hosts('http')}` : ''}`,
  ].join('; ');

/** The policy of a page that is nothing but the frame of one from elsewhere. */
export const framePolicy = `default-src 'none'; style-src 'unsafe-inline'; frame-src https:; frame-ancestors ${hosts('http')}`;
