import { CompanyId } from '@frontend/global/company/company';

export interface Host {
  /** Whether a page or the API is asked, a page of the phone apps, or a public one. */
  side?: 'app' | 'api' | 'phone' | 'public';
  /** "api.t42.keystead.localhost" works on the store "t42". */
  store: string;
  organization?: CompanyId;
  /** Of a public page: "www", or the name that a landlord has chosen. */
  site: string;
}

const HOST = new RegExp(`^([a-z0-9-]+)\\.(?:([a-z0-9-]+)\\.)?(${Object.values(CompanyId).join('|')})\\.localhost(?::\\d+)?$`);
const SIDES = ['app', 'api', 'phone'] as const;

export function readHost(host = ''): Host {
  const [, name = '', store = 'main', organization] = HOST.exec(host) ?? [];
  return { side: SIDES.find((side) => side === name) ?? (name ? 'public' : undefined), store, organization, site: name } as Host;
}
