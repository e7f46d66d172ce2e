import type { PermissionSections } from '@app/features/team/api/team-member';
import type { Organizations } from '@frontend/global/company/company';

export enum AppEnv {
  Local = 'local',
  Pipeline = 'pipeline',
  Production = 'production',
}

/** What the API host hands out at "/config": the keys that this application reads. */
export interface ApiConfig {
  app_version: string;
  app_env: AppEnv;
  external_api_url: string;
  social_auth_host?: string;
  organizations: Organizations;
  webpack_public_path?: string;
  services?: {
    sentry?: { dsn?: string };
    rentrange?: { price?: number; allowed_units_types?: number[] };
    facebook?: Record<string, unknown>;
    google?: Record<string, unknown>;
    stripe?: { publishable?: string };
    /** Where the listing partner takes applications. */
    dwelio?: { apply_url?: string };
    /** Quotes of moving companies. */
    '123movers'?: { enabled?: boolean };
  };
  recaptcha?: { enabled: boolean; key?: string };
  socket?: { settings: SocketSettings };
  files?: {
    /** In megabytes. */
    upload_max_size?: number;
    /** What may be uploaded, by type of file, such as an `ImageType`. */
    rules?: Record<string, { type?: string; maxCount?: number; cannot_remove?: boolean }>;
    /** The extensions that may be uploaded, by the `type` of a rule. */
    types?: Record<string, readonly string[]>;
    dir?: Record<string, string>;
  };
  payments?: {
    allowed_currencies?: string[];
    /** What a bounced bank payment costs, in US dollars. */
    nsf_fee?: number;
    /** Where staff look up payments at the provider. */
    dashboard_url?: string;
  };
  webhooks?: { category?: { create_enabled?: boolean } };
  insurance_enable?: boolean;
  screenings?: {
    /** What screenings cost in US dollars, by `ScreeningPackageType`. */
    packages?: Record<string, { price?: number } | undefined>;
    /** Where applicants answer the bureau. */
    portal_url?: string;
  };
  listings?: { syndication?: Record<string, { price?: number } | undefined> };
  verification?: { stripe?: { session?: { live_link?: string; test_link?: string } } };
  team_management?: { permissions?: { sections?: PermissionSections } };
  affiliate?: { min_withdraw_amount?: number; max_withdraw_amount?: number };
  mapbox_token?: string;
  constants?: { confirmation_phrase?: string };
}

export interface SocketSettings {
  key: string;
  url: string;
  port?: number;
}
