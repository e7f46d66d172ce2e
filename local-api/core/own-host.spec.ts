import type { Call } from './call';
import { apiAddress, forward, prefixOf } from './own-host';

const WEBKIT = '(KHTML, like Gecko)';

it.each([
  ['Safari', `Macintosh AppleWebKit/605.1.15 ${WEBKIT} Version/18.3 Safari/605.1.15`, 'http://app.keystead.localhost:4200/api'],
  [
    'any browser of an iPhone',
    `iPhone AppleWebKit/605.1.15 ${WEBKIT} CriOS/143.0 Mobile/15E148 Safari/604.1`,
    'http://app.keystead.localhost:4200/api',
  ],
  ['Chrome', `Windows AppleWebKit/537.36 ${WEBKIT} Chrome/143.0 Safari/537.36`, 'http://api.keystead.localhost:4200'],
  ['Firefox', 'X11; Linux Gecko/20100101 Firefox/146.0', 'http://api.keystead.localhost:4200'],
])('%s finds the API where its cookies are kept', (_who, agent, address) => {
  const call = { origin: 'http://api.keystead.localhost:4200', asked: { headers: { 'user-agent': agent } } } as unknown as Call;
  expect(apiAddress(call)).toBe(address);
});

it('takes requests below "/api" of a page for the API, and leaves its pages alone', () => {
  const request = (url: string) => ({ url, headers: { host: 'app.keystead.localhost:4200' } }) as never as Parameters<typeof forward>[0];
  const page = request('/applications');
  expect([forward(page), prefixOf(page as never)]).toEqual([false, '']);
  const renewal = request('/api/auth/token');
  expect(forward(renewal)).toBe(true);
  expect([renewal.url, renewal.headers.host, prefixOf(renewal as never)]).toEqual(['/auth/token', 'api.keystead.localhost:4200', '/api']);
});
