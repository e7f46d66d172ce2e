export class StaticUrlConfig {
  static readonly TERMS_URL = '/terms';
  static readonly PRIVACY_URL = '/privacy';
  static readonly MAINTENANCE_MODE = '/maintenance-mode';
  /** The map's style file, in the folder "config" beside the scripts. */
  static readonly MAP_CONFIG = 'mapbox-config.json';
}
