/*
 * Holds the table of white-label organizations, seeds three of them and adds their public settings
 * to "/config". Rows keep secrets beside public values, so settings are picked path by path by the
 * marks in `companyFields`. Host, home link and picture addresses are worked out on each request
 * from the origin that was called, which lets the same rows answer for any store's host.
 */
import { companyFields } from '@app/back-office/organizations/api/company-fields';
import { valueAt, withValue } from '@app/back-office/organizations/api/company-tree';
import type { MediaEntry } from '@app/back-office/organizations/api/company-configuration';
import { BlockedPaymentMethodPolicy } from '@app/features/payments/api/blocked-payment-policy';
import { CompanyId, type OrganizationConfig } from '@frontend/global/company/company';
import type { Frozen } from '../../core/declaration';
import { seeds } from '../../core/feature';
import type { Rows, Table } from '../../core/store';
import { type KnownOrganization, organizationTable } from '../../core/tables';
import { MEDIA } from './brand';
import { configuration } from './configuration.part';

/** The white-label organizations. */
export interface Organization extends KnownOrganization {
  /** All that staff have set, secrets included: visitors get what their pages read. */
  config: Frozen<Omit<OrganizationConfig, 'is_enabled' | 'media'>> & {
    /**
     * A missing entry and a null mean the same to `organizationConfiguration`: the drawn picture
     * of the brand is shown.
     */
    readonly media?: Readonly<Record<string, Pick<MediaEntry, 'file_id'> | null>>;
  };
}

/**
 * The same table as in the core, seen with the fuller row type. The cast checks nothing at run
 * time, so whatever is written to it must carry a `config`.
 */
export const organizations: Table<Organization> = organizationTable as Table<Organization>;

export const organizationNamed = (store: Rows, slug: string | undefined): Organization | undefined =>
  store.all(organizations).find(({ key }) => key === slug);

/** There is no application of ours in them yet. */
const STORES = { app_store: 'https://apps.apple.com', google_play: 'https://play.google.com/store/apps' };

const support = (host: string) => ({ emails: { support: `support@${host}` }, phones: { support: '+1 212 555 0100' } });

const provider = { client_id: 'local', client_secret: 'local-secret', enabled: true };

/** Of the two brands that have everything. */
const services = (blocked_payment_method: BlockedPaymentMethodPolicy) => ({
  facebook: provider,
  google: provider,
  'apple-id': { ...provider, mobile: { client_id: 'local' } },
  'apple-clients': [
    { app_name: 'Landlords', id: 'localhost.landlords', secret: 'landlords-secret' },
    { app_name: 'Tenants', id: 'localhost.tenants', secret: 'tenants-secret' },
  ],
  online_payments: { blocked_payment_method },
});

const fcm = { projects: [{ project_slug: 'phone-app', credentials: 'project-secret', http_client_options: { timeout: 30 } }] };

/**
 * The disabled one is still told to visitors, with `is_enabled: 0`. It has no `media`, so its
 * pictures come from the brand's own files.
 */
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
      services: services(BlockedPaymentMethodPolicy.Allowed),
      media: drawnMedia(100),
      fcm,
      // Nothing reads it any more, and no tab knows it.
      legacy: { beta_pages: false },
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
      services: services(BlockedPaymentMethodPolicy.AllowedForSafe),
      media: drawnMedia(200),
      fcm,
    },
  },
  {
    id: 3,
    key: 'harborlet',
    is_enabled: false,
    config: {
      host: 'harborlet.localhost',
      name: 'Harborlet',
      short_name: 'HL',
      general: { emails: { support: 'support@harborlet.localhost' } },
    },
  },
]);

/** The library of each begins with what is drawn for it. */
function drawnMedia(first: number): Record<string, { file_id: number }> {
  // Ids follow the order of the keys in `MEDIA`: from 200, the third key gets 202. A key put in
  // the middle shifts the ids behind it, and more than 100 keys would make the ranges from 100 and
  // 200 overlap.
  return Object.fromEntries(Object.keys(MEDIA).map((key, index) => [key, { file_id: first + index }]));
}

export const organizationConfiguration = configuration(({ origin, store }) => {
  // Sites below it belong to the same store.
  const [, ownStore = ''] = /\/\/api\.(.*?)[\w-]+\.localhost/.exec(origin) ?? [];
  const found = store.all(organizations).map(({ key, is_enabled, config }) => {
    // A setting gets out only if `companyFields` lists its path as public. Paths without a value
    // are skipped, so that they leave no undefined entries behind.
    const told = Object.entries(companyFields)
      .filter(([path, { isPublic }]) => isPublic && valueAt(config, path) !== undefined)
      .reduce<object>((all, [path]) => withValue(all, path, valueAt(config, path)), {}) as Partial<OrganizationConfig>;
    // Without a promotional site, its links lead to the plain pages here.
    const home_url = told.promo?.home_url ?? origin.replace(/\/\/api\.(.*?)[\w-]+\.localhost/, `//www.$1${config.host}`);
    // Goes by the names in `MEDIA`, not by those in the row, so each brand tells an address for
    // every picture, chosen or not.
    const media = Object.entries(MEDIA).map(([name, file]) => {
      const chosen = config.media?.[name]?.file_id;
      return [name, { file_url: chosen ? mediaAddress(origin, chosen) : `${origin}/brand/${key}/${file}` }];
    });
    // With `t1.` in front, Keystead becomes `t1.keystead.localhost`: every brand is told with its
    // host in the store that was asked.
    const host = `${ownStore}${config.host}`;
    // What is worked out comes after `told` and wins over it. `promo` is replaced whole, so
    // `home_url` is all that visitors get of it.
    return [key, { ...told, host, is_enabled: is_enabled ? 1 : 0, promo: { home_url }, media: Object.fromEntries(media) }];
  });
  return { organizations: Object.fromEntries(found) };
});

/** Open to everybody: a brand shows its pictures before anybody signs in. */
export const mediaAddress = (origin: string, id: number): string => `${origin}/brand/media/${id}`;
