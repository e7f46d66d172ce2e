import { configuration } from '../configuration/configuration.part';

/** The map here asks for none, and its parts refuse to begin without one. */
export const mapConfiguration = configuration(() => ({ mapbox_token: 'local' }));
