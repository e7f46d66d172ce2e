/*
 * Runs loadApiConfig against a stubbed fetch through its different ends: a fresh answer, a stored
 * copy, a rejection, or a wait without end during maintenance. The outcome depends on the stubs,
 * the globals of the page and what ApiConfigCache holds. The clean-up therefore empties
 * localStorage too, or a copy left by one test would rescue a failure that the next one expects.
 */
import type { ApiConfig } from './api-config';
import { ApiConfigCache } from './api-config-cache';
import { loadApiConfig } from './load-api-config';

const config = { app_version: '7.1' };
const offline = async () => {
  throw new TypeError('offline');
};
const answer = (status: number, body: unknown) => new Response(JSON.stringify(body), { status });

afterEach(() => {
  vi.unstubAllGlobals();
  localStorage.clear();
  delete window.isApp;
  delete window.mobile;
});

it('asks once for all keys, and keeps the answer for the day when the host is down', async () => {
  // Only the first call succeeds, so the second load has to come from the stored copy.
  const fetch = vi
    .fn()
    .mockResolvedValueOnce(answer(200, { data: config, version: '12' }))
    .mockImplementation(offline);
  vi.stubGlobal('fetch', fetch);

  expect(await loadApiConfig()).toEqual(config);
  expect(await ApiConfigCache.getVersion()).toBe('12');
  // The key is repeated in the query, once for each part of the configuration, hence getAll.
  const asked = new URL(fetch.mock.calls[0]![0]).searchParams.getAll('keys[]');
  expect(asked).toEqual(expect.arrayContaining(['organizations', 'external_api_url', 'socket']));
  expect(fetch).toHaveBeenCalledTimes(1);

  expect(await loadApiConfig()).toEqual(config);
});

it('takes what the page has asked for already', async () => {
  vi.stubGlobal('fetch', offline);
  // With fetch failing and nothing stored, only the early answer can supply the configuration.
  vi.stubGlobal('early', { config: Promise.resolve(answer(200, { data: config, version: '12' })) });
  expect(await loadApiConfig()).toEqual(config);
});

it('keeps the good copy when the host answers without a configuration', async () => {
  await ApiConfigCache.cache(config as ApiConfig, '12');
  // Status 200 without data is treated as a failure before anything is cached, which is why the
  // copy survives.
  vi.stubGlobal('fetch', async () => answer(200, { message: 'Deploying' }));
  expect(await loadApiConfig()).toEqual(config);
  expect(await ApiConfigCache.getApiConfig()).toEqual(config);
});

it.each([
  ['the host fails', async () => answer(500, {}), null],
  ['the host is down and the copy is damaged', offline, '{"app_ver'],
])('rejects when %s and nothing usable is stored', async (_case, fetch, stored) => {
  vi.stubGlobal('fetch', fetch);
  // JSON that breaks off halfway must count as no copy at all.
  if (stored) localStorage.setItem(ApiConfigCache.STORAGE_API_CONFIG_KEY, stored);
  await expect(loadApiConfig()).rejects.toThrow();
});

it('starts nothing during a maintenance, whose page comes instead', async () => {
  const replace = vi.fn();
  vi.stubGlobal('location', { origin: 'https://app.keystead.test', replace });
  vi.stubGlobal('fetch', async () => answer(503, {}));
  // One spy takes both outcomes, because the promise may neither resolve nor reject.
  const settled = vi.fn();
  loadApiConfig().then(settled, settled);
  await vi.waitFor(() => expect(replace).toHaveBeenCalledWith('/maintenance-mode'));
  // Promise callbacks run before the next timer, so a promise that did settle would have called
  // the spy by now.
  await new Promise((resolve) => setTimeout(resolve));
  expect(settled).not.toHaveBeenCalled();
});

it("falls back to the phone shell's copy inside the phone apps", async () => {
  vi.stubGlobal('fetch', offline);
  Object.assign(window, { isApp: true, mobile: { storage: { get: async (key: string) => (key === 'api_config' ? config : null) } } });
  expect(await loadApiConfig()).toEqual(config);
});
