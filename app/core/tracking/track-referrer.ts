import { apiHost } from '../config/api-host';

const CAMPAIGN = /utm_|gclid|google_ads|SearchB_|wbraid|gbraid|ks_/;
const SECRETS = /(?<=[?&#])[^=&?#]*(?:token|code|password|secret|signature|invitation)[^=&?#]*=[^&#]*&?/gi;

/** The address without the parameters that would open something to whoever reads them. */
export function withoutSecrets(address: string): string {
  return address.replace(SECRETS, '');
}

/** Tells the API host which campaign brought the visitor. Nothing waits for it. */
export function trackReferrer(referrer = document.referrer, address = location.href): void {
  if (!referrer || !CAMPAIGN.test(address)) return;
  fetch(`${apiHost()}/statistic/referer/track`, {
    method: 'POST',
    headers: { 'X-Requested-With': 'XMLHttpRequest', 'Content-Type': 'application/json', Accept: 'application/json, text/plain, */*' },
    body: JSON.stringify({ referer: withoutSecrets(referrer), url: withoutSecrets(address) }),
  }).catch(() => undefined);
}
