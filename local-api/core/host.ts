import { CompanyId } from '@frontend/global/company/company';

export interface Host {
  /** Whether a page or the API is asked, or a page of the phone apps. */
  side?: 'app' | 'api' | 'phone';
  /** "api.t42.keystead.localhost" works on the store "t42". */
  store: string;
  organization?: CompanyId;
}

const HOST = new RegExp(`^(app|api|phone)\\.(?:([a-z0-9-]+)\\.)?(${Object.values(CompanyId).join('|')})\\.localhost(?::\\d+)?$`);

export function readHost(host = ''): Host {
  const [, side, store = 'main', organization] = HOST.exec(host) ?? [];
  return { side, store, organization } as Host;
}
