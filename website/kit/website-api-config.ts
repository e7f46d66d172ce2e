/** On the API host, but for the map. */
export class WebsiteApiConfig {
  /** Among the static files. */
  static readonly MAP = 'config/mapbox-config.json';
  static readonly CONTACT = '/listing_website/contact_us';
  static readonly REPORT = '/profiles/reports';
}
