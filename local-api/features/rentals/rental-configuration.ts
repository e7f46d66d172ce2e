import { configuration } from '../configuration/configuration.part';

/** The map here asks for none, and its parts refuse to begin without one. */
export const mapConfiguration = configuration(() => ({ mapbox_token: 'local' }));

/** The page that stands in for the partner. */
export const partnerConfiguration = configuration(({ origin }) => ({ services: { dwelio: { apply_url: `${origin}/dev/partner` } } }));
