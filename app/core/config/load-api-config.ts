import type { ApiConfig } from './api-config';
import { PATIENCE } from '../http/patience';
import { ApiConfigCache } from './api-config-cache';
import { apiHost } from './api-host';

const KEYS: Record<keyof ApiConfig, true> = {
  app_version: true,
  app_env: true,
  external_api_url: true,
  social_auth_host: true,
  organizations: true,
  webpack_public_path: true,
  services: true,
  recaptcha: true,
  socket: true,
  files: true,
  payments: true,
  webhooks: true,
  insurance_enable: true,
  screenings: true,
  listings: true,
  verification: true,
  team_management: true,
  affiliate: true,
  mapbox_token: true,
  constants: true,
};

/** Asks the API host for its configuration, or some keys of it: answered with `{data, version}`. */
export function fetchConfig(keys = Object.keys(KEYS) as (keyof ApiConfig)[]): Promise<Response> {
  const query = new URLSearchParams(keys.map((key) => ['keys[]', key]));
  return fetch(`${apiHost()}/config?${query}`, { signal: AbortSignal.timeout(PATIENCE.start) });
}

/** The configuration of the API host or, while that is down, the copy of an earlier visit. Rejects when there is neither. */
export async function loadApiConfig(): Promise<ApiConfig> {
  try {
    const answer = await (window.early?.config ?? fetchConfig());
    if (answer.status === 503) {
      location.replace('/maintenance-mode');
      // Nothing may start, or fail to, while the browser leaves.
      return await new Promise(() => undefined);
    }
    if (!answer.ok) throw new Error(`The configuration was answered with status ${answer.status}`);
    const { data, version } = await answer.json();
    if (!data) throw new Error('The answer holds no configuration');
    // A browser that stores nothing still starts.
    await ApiConfigCache.cache(data, version).catch(() => undefined);
    return data;
  } catch (error) {
    const stored = await ApiConfigCache.getApiConfig().catch(() => null);
    if (!stored) throw error;
    return stored;
  }
}
