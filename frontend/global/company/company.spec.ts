import { Company, CompanyConfig, CompanyId, type Organizations } from './company';

const organization = (host: string, more = {}) => ({ host, name: `${host} Inc.`, short_name: host, is_enabled: 1 as const, ...more });
const organizations: Organizations = {
  [CompanyId.Keystead]: organization('keystead.localhost', { promo: { home_url: 'https://keystead.test' } }),
  empty: organization(''),
  longer: organization('homes.keystead.localhost'),
  [CompanyId.Dormly]: organization('dormly.localhost', { is_enabled: 0 }),
};

it.each([
  ['app.keystead.localhost:4200', CompanyId.Keystead],
  ['app.dormly.localhost', CompanyId.Dormly],
  // The order of the configuration decides where one host holds another.
  ['app.homes.keystead.localhost', CompanyId.Keystead],
  ['elsewhere.test', undefined],
  ['', undefined],
])('serves %s for organization %s', (host, id) => {
  expect(Company.getIdByHost(host, organizations)).toBe(id);
});

it('takes an organization without a home site, store links or social tags', () => {
  const config = new CompanyConfig(organizations);
  expect(config.promos[CompanyId.Dormly]).toBeUndefined();
  expect(config.mobileApps[CompanyId.Dormly]).toEqual({ ios: undefined, android: undefined });
  expect(config.disabled).toEqual({ [CompanyId.Keystead]: false, empty: false, longer: false, [CompanyId.Dormly]: true });
});

it('falls back to the first company of the page for a user of an unknown organization', () => {
  const first = new Company(CompanyId.Dormly, organizations);
  new Company(CompanyId.Keystead, organizations);
  expect(Company.initialCompany).toBe(first);
  expect(Company.getIdFromUserOrDefault({ organization: 'gone' })).toBe(CompanyId.Dormly);
  expect(Company.getIdFromUserOrDefault({ organization: 'longer' })).toBe('longer');
});
