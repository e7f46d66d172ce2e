/*
 * Checks the addresses SiteUrlService builds for public, help and promotional sites. Each test
 * puts a Company on `window.company`, then builds the service around a stubbed user and
 * environment, and compares whole addresses. The company comes first because the service takes its
 * default host and brand from it, and it has to be set anew as `window` outlives a test's
 * injector.
 */
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { AppEnv } from '../config/api-config';
import { APP_CONFIG } from '../config/app-config.token';
import { UserService } from '../user/user.service';
import { PublicPageLinkService } from './public-page-link.service';
import { SiteUrlService } from './site-url.service';

const organization = { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' };

/**
 * Only the environment and the owner are stubbed; the rest of the injector is real. Call it once
 * per test and before any other `TestBed.inject`: the first injection closes the module to further
 * configuration.
 */
function createService(owner: object, app_env = AppEnv.Production): SiteUrlService {
  TestBed.configureTestingModule({
    providers: [
      { provide: APP_CONFIG, useValue: { app_env } },
      { provide: UserService, useValue: { masterOrSelf: () => owner } },
    ],
  });
  return TestBed.inject(SiteUrlService);
}

// The explicit tuple type lets `asked` be spread into the two optional parameters; an empty list
// leaves both at their defaults. The rows follow the precedence: the owner's domain wins, then the
// subdomain asked for ("oak" before "maple"), then the owner's own, then "listings" with the id.
it.each<[string, object, [string?, string?], string]>([
  ['neither name nor domain', { id: 42 }, [], 'https://listings42.keystead.test'],
  ['a subdomain', { id: 42, subdomain: 'maple' }, [], 'https://maple.keystead.test'],
  ['a subdomain, asked for that of another', { id: 42, subdomain: 'maple' }, ['dormly.test', 'oak'], 'https://oak.dormly.test'],
  ['a domain of their own', { id: 42, subdomain: 'maple', domain: 'maple-court.test' }, [], 'https://maple-court.test'],
])('gives the public site of an owner with %s', (_what, owner, asked, address) => {
  window.company = new Company('keystead', { keystead: organization });
  expect(createService(owner).getPublicUrl(...asked)).toBe(address);
});

it.each([
  [AppEnv.Production, 'https://support.dormly.test/faq'],
  [AppEnv.Local, location.origin.replace('localhost', 'www.dormly.test') + '/faq'],
])('gives the help pages of another brand, %s', (environment, address) => {
  // The page belongs to one brand and the call names the other, so the result shows that the
  // argument replaces the default `window.company`.
  const organizations = { keystead: organization, dormly: { ...organization, host: 'dormly.test' } };
  window.company = new Company('keystead', organizations);
  expect(createService({ id: 42 }, environment).getSupportUrl('/faq', new Company('dormly', organizations))).toBe(address);
});

it('names the site of a single page by its id', () => {
  window.company = new Company('keystead', { keystead: organization });
  // Called for the providers it registers; the link service below comes from the same injector.
  // The owner has a subdomain, yet the expected address carries the page's id in its place.
  createService({ id: 1, subdomain: 'maple' });
  expect(TestBed.inject(PublicPageLinkService).getLink(42)).toBe('https://tp42.keystead.test');
});

// The expected value relies on the tests being served from "localhost": on another host name
// `replace` changes nothing and the comparison fails.
it('stays on the scheme and port of the page on this machine', () => {
  window.company = new Company('keystead', { keystead: organization });
  expect(createService({ id: 42 }, AppEnv.Local).getPublicUrl()).toBe(location.origin.replace('localhost', 'listings42.keystead.test'));
});

// A slash at the end of the promotional address is dropped before the path is added, so "/" and
// "/blog" don't make "//blog". Without such an address the bare host is used.
it.each([
  [{ home_url: 'https://www.keystead.test/' }, 'https://www.keystead.test/blog'],
  [undefined, 'https://keystead.test/blog'],
])('leads to the promotional site %o', (promo, address) => {
  window.company = new Company('keystead', { keystead: { ...organization, promo } });
  expect(createService({}).getPromoUrl('/blog')).toBe(address);
});
