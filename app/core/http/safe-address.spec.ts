/*
 * Runs one table of addresses through both functions: the second column is what `safePath` gives,
 * the third what `safeAddress` gives. They part only at the whole https address.
 */
import { safeAddress, safePath } from './safe-address';

// `/.//partner.test` keeps this site's origin when parsed, but its path becomes `//partner.test`,
// so the origin alone wouldn't rule it out.
it.each([
  ['/leads/5/view?tab=notes#top', '/leads/5/view?tab=notes#top', '/leads/5/view?tab=notes#top'],
  ['https://partner.test/x', undefined, 'https://partner.test/x'],
  ['//partner.test', undefined, undefined],
  ['/\\partner.test', undefined, undefined],
  ['/\t/partner.test', undefined, undefined],
  ['/.//partner.test', undefined, undefined],
  ['//[', undefined, undefined],
  ['https://[', undefined, undefined],
  ['javascript:alert(1)', undefined, undefined],
  [' javascript:alert(1)', undefined, undefined],
  ['data:text/html,x', undefined, undefined],
  ['', undefined, undefined],
  [['/x'], undefined, undefined],
  [null, undefined, undefined],
])('follows %j as path %j, as address %j', (address, path, anywhere) => {
  expect(safePath(address)).toBe(path);
  expect(safeAddress(address)).toBe(anywhere);
});
