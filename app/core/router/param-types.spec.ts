/*
 * Checks, without a running router, how e-mail addresses and records are read from and written
 * into an address, and how a link is made to load the page again.
 */
import { email, urlObject } from './param-types';
import { RouterUrlUtil } from './router-url.util';

it.each([
  ['ann%2Btest%40demo.test', 'ann+test@demo.test'],
  ['josé@demo.test', 'josé@demo.test'],
  ['jos%C3%A9@demo.test', 'josé@demo.test'],
  ['ł%40demo.test', 'ł@demo.test'],
  ['50%off@demo.test', '50%off@demo.test'],
  ['a%4', 'a%4'],
  // Not a letter in any encoding that we know.
  ['a%E9@demo.test', 'a%E9@demo.test'],
])('reads the e-mail address %s as %s', (text, address) => {
  expect(email.decode!(text)).toBe(address);
});

it('carries a record in one parameter', () => {
  // The "&" within the value is escaped, so it can't be taken for the start of another parameter.
  const text = urlObject.encode!({ gte: '2026-01-01', errors: { email: 'a&b' } });
  expect(text).toBe('gte=2026-01-01&errors%5Bemail%5D=a%26b');
  expect(urlObject.decode!('?gte=2026-01-01&lte=')).toEqual({ gte: '2026-01-01', lte: '' });
  // Records are compared by their text, and both of these write "gte=1".
  expect(urlObject.equals!({ gte: 1 }, { gte: '1' })).toBe(true);
});

it('changes something before the "#" of an address that loads the page again', () => {
  const location = { html5Mode: () => false, baseHref: () => '/', hashPrefix: () => '!' };
  // The number may differ from call to call, so only its form is checked.
  expect(RouterUrlUtil.routerHref(location, '/tenants')).toMatch(/^\?rn=\d{1,7}\/#!\/tenants$/);
  expect(RouterUrlUtil.routerHref({ ...location, html5Mode: () => true }, '/tenants')).toBe('/tenants');
});
