/*
 * Gets a reCAPTCHA token for an action, as fields that the caller merges into its request. The
 * settings are asked of the API host on first use, and the script is loaded only if they enable
 * it. Where they don't, the result is an empty object and the request goes out without proof.
 */
import type { CaptchaAction } from './captcha-action';
import { loadScript } from '@app/core/tracking/load-script';
import { websiteStore } from './website-store';

interface Settings {
  enabled?: boolean;
  key?: string;
  sdk_url?: string;
}

declare const grecaptcha: {
  ready(done: () => void): void;
  execute(key: string | undefined, options: { action: CaptchaAction }): PromiseLike<string>;
};

/**
 * Holds the promise and not its value, so two calls at the same moment share one request and one
 * script.
 */
let settings: Promise<Settings> | undefined;

async function askSettings(): Promise<Settings> {
  const answer = await fetch(`${websiteStore.get('appConfig').api_url}/config?keys[]=recaptcha`, { credentials: 'omit' });
  const found: Settings = (await answer.json()).data.recaptcha ?? {};
  if (found.enabled) await loadScript(`${found.sdk_url}?render=${found.key}`);
  return found;
}

/** Asked for with the first form that is sent: whoever only looks around needs none of it. */
export async function provenHuman(action: CaptchaAction): Promise<object> {
  const { enabled, key } = await (settings ??= askSettings());
  if (!enabled) return {};
  // The library may still be setting itself up after its script has loaded, and execute has to
  // wait for that.
  await new Promise<void>((done) => grecaptcha.ready(done));
  return { 'g-recaptcha-event': action, 'g-recaptcha-response': await grecaptcha.execute(key, { action }) };
}
