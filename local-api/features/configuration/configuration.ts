import { AppEnv } from '@app/core/config/api-config';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { merge } from '../../core/merge';
import { apiAddress } from '../../core/own-host';
import { configuration } from './configuration.part';

const VERSION = '1.0.0';

/** What somebody without a password types to end their account. */
export const CONFIRMATION_PHRASE = 'DELETE MY ACCOUNT';

/** Of the report on the rents around a home, in US dollars, and for which kinds of units there is one. */
export const rentrange = { price: 5, allowed_units_types: [1, 2, 3, 4] };

/** Of an affiliate's balance, at a time. In US dollars. */
export const WITHDRAWAL = { min_withdraw_amount: 50, max_withdraw_amount: 100 };

/** What belongs to no feature, or to one that has yet to come here. */
export const generalConfiguration = configuration((call) => ({
  app_version: VERSION,
  app_env: AppEnv.Local,
  external_api_url: apiAddress(call),
  webpack_public_path: '/',
  services: { rentrange },
  payments: { allowed_currencies: ['USD', 'CAD', 'GBP'] },
  webhooks: { category: { create_enabled: true } },
  insurance_enable: true,
  affiliate: WITHDRAWAL,
  constants: { confirmation_phrase: CONFIRMATION_PHRASE },
}));

export const configurationRoutes = routes((api) => {
  /** The keys that are asked for, or all. */
  api.get('/config', { open: true }, (call) => {
    const config = call.registry
      .of(configuration)
      .map(({ make }) => make(call))
      .reduce(merge, {});
    const keys = [call.query['keys'] ?? Object.keys(config)].flat();
    return { data: Object.fromEntries(Object.entries(config).filter(([key]) => keys.includes(key))), version: VERSION };
  });

  /** Which campaign brought a visitor. Kept nowhere: the request log shows it. */
  api.post('/statistic/referer/track', { open: true }, (call) => void call.body({ referer: text(5000), url: text(5000) }));
});
