export interface Host {
  /** Whether a page or the API is asked, a page of the phone apps, or a public one. */
  side?: 'app' | 'api' | 'phone' | 'public';
  /** "api.t42.keystead.localhost" works on the store "t42". */
  store: string;
  /** The brand by its slug, whether or not there is one. */
  organization?: string;
  /** Whose public page it is: "www" for the product's own, or the name that a landlord has chosen. */
  site: string;
}

const HOST = /^([a-z0-9-]{1,63})\.(?:([a-z0-9-]{1,63})\.)?([a-z0-9-]{1,63})\.localhost(?::\d+)?$/;
const SIDES = ['app', 'api', 'phone'] as const;

/** The same address with another brand. */
export const atBrand = (address: string, brand: string): string => address.replace(/[\w-]+(?=\.localhost)/, brand);

export function readHost(host = ''): Host {
  const [, name = '', store = 'main', organization] = HOST.exec(host) ?? [];
  return { side: SIDES.find((side) => side === name) ?? (name ? 'public' : undefined), store, organization, site: name };
}
