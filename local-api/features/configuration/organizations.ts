import { CompanyId, type OrganizationConfig } from '@frontend/global/company/company';
import { seeds } from '../../core/feature';
import type { Table } from '../../core/store';
import { type KnownOrganization, organizationTable } from '../../core/tables';
import { MEDIA } from './brand';
import { configuration } from './configuration.part';

/** The white-label organizations. */
export interface Organization extends KnownOrganization {
  key: CompanyId;
  config: Omit<OrganizationConfig, 'is_enabled' | 'media' | 'promo'>;
}

export const organizations: Table<Organization> = organizationTable as Table<Organization>;

/** There is no application of ours in them yet. */
const STORES = { app_store: 'https://apps.apple.com', google_play: 'https://play.google.com/store/apps' };

const support = (host: string) => ({ emails: { support: `support@${host}` }, phones: { support: '+1 212 555 0100' } });

export const organizationSeeds = seeds(organizations, () => [
  {
    id: 1,
    key: CompanyId.Keystead,
    is_enabled: true,
    config: {
      host: 'keystead.localhost',
      name: 'Keystead',
      short_name: 'KS',
      mobile: { deep_link: { name: 'keystead' }, native_app: STORES },
      general: { ...support('keystead.localhost'), social: { tags: '#keystead' }, urls: STORES },
      syndication: { dormly: { enabled: true } },
    },
  },
  {
    id: 2,
    key: CompanyId.Dormly,
    is_enabled: true,
    config: {
      host: 'dormly.localhost',
      name: 'Dormly',
      short_name: 'DL',
      mobile: { deep_link: { name: 'dormly' } },
      general: { ...support('dormly.localhost'), social: { tags: '#dormly' } },
      syndication: { dormly: { enabled: false } },
    },
  },
]);

export const organizationConfiguration = configuration(({ origin, store }) => {
  const media = (key: CompanyId) =>
    Object.fromEntries(Object.entries(MEDIA).map(([name, file]) => [name, { file_url: `${origin}/brand/${key}/${file}` }]));
  // Nobody has a promotional site here: its links lead to the application.
  const promo = (key: CompanyId) => ({ home_url: origin.replace(/\/\/api\.(.*?)\w+\.localhost/, `//app.$1${key}.localhost`) });
  // Sites below it belong to the same store.
  const [, ownStore = ''] = /\/\/api\.(.*?)\w+\.localhost/.exec(origin) ?? [];
  const found = store.all(organizations).map(({ key, is_enabled, config }) => {
    const host = `${ownStore}${config.host}`;
    return [key, { ...config, host, is_enabled: is_enabled ? 1 : 0, promo: promo(key), media: media(key) }];
  });
  return { organizations: Object.fromEntries(found) };
});
