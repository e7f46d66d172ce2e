/*
 * Checks which parameters are cut from an address, and that the API host is told only of visitors
 * with both a referrer and a campaign parameter.
 */
import { trackReferrer, withoutSecrets } from './track-referrer';

const page = 'https://app.keystead.test/signup';

// In the last case both secrets go, but the "&" before the first and the "#" before the second
// aren't part of a match and stay.
it.each([
  [`${page}?utm_source=mail&plan=2`, `${page}?utm_source=mail&plan=2`],
  [`${page}?access_token=a.b&invite_token=c&utm_source=mail`, `${page}?utm_source=mail`],
  [`${page}?utm_source=mail&application_invitation=x#refresh_token=y`, `${page}?utm_source=mail&#`],
])('reduces %s to %s', (address, reported) => {
  expect(withoutSecrets(address)).toBe(reported);
});

it.each([
  ['a visitor of a campaign', 'https://search.test/', `${page}?gclid=1`, 1],
  ['a visitor without a referrer', '', `${page}?gclid=1`, 0],
  ['any other visitor', 'https://search.test/', page, 0],
])('tells the API host about %s', (_case, referrer, address, times) => {
  const fetch = vi.fn(async () => new Response());
  vi.stubGlobal('fetch', fetch);
  trackReferrer(referrer, address);
  expect(fetch).toHaveBeenCalledTimes(times);
  vi.unstubAllGlobals();
});
