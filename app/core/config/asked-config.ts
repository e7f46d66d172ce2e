import { loadApiConfig } from './load-api-config';

/** Asked for as soon as this file runs, while the browser still reads the frameworks. */
export const askedConfig = loadApiConfig();
// Whoever waits for it says what has failed.
askedConfig.catch(() => undefined);
