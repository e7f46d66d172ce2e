import { type ApiConfig, AppEnv } from '@app/core/config/api-config';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { SOCKET_KEY } from '../../core/realtime';
import { captchaConfig } from '../accounts/captcha';
import { socialStandIn } from '../social-providers/social-stand-in';
import { organizationsFor } from './organizations';

/** Only what the client reads: no secret of an organization or of an outside service belongs here. */
function configuration({ asked, store }: Call): ApiConfig {
  const { hostname, port, origin } = new URL(`http://${asked.host}`);
  return {
    app_version: '1.0.0',
    app_env: AppEnv.Local,
    external_api_url: origin,
    organizations: organizationsFor(store, origin),
    webpack_public_path: '/',
    services: {
      rentrange: { price: 5, allowed_units_types: [1, 2, 3, 4] },
      facebook: socialStandIn(origin, 'facebook'),
      google: socialStandIn(origin, 'google'),
    },
    recaptcha: captchaConfig({ store }, origin),
    socket: { settings: { key: SOCKET_KEY, url: hostname, port: Number(port || 80) } },
    files: { upload_max_size: 50 * 1024 * 1024 },
    payments: { allowed_currencies: ['USD', 'CAD', 'GBP'] },
    webhooks: { category: { create_enabled: true } },
    insurance_enable: true,
    affiliate: { max_withdraw_amount: 500 },
    constants: { confirmation_phrase: 'DELETE MY ACCOUNT' },
  };
}

export const configurationRoutes = routes((api) => {
  /** The keys that are asked for, or all. */
  api.get('/config', { open: true }, (call) => {
    const config = configuration(call);
    const keys = [call.query['keys'] ?? Object.keys(config)].flat();
    const data = Object.fromEntries(Object.entries(config).filter(([key]) => keys.includes(key)));
    return { data, version: config.app_version };
  });

  /** Which campaign brought a visitor. Kept nowhere: the request log shows it. */
  api.post('/statistic/referer/track', { open: true }, (call) => void call.body({ referer: text(5000), url: text(5000) }));
});
