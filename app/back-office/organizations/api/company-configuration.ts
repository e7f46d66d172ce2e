/*
 * Holds the routes and the shapes of data for the configuration of organizations. The tab names
 * serve both as part of the form's URL and as the place of each block of fields.
 */
import { BaseRoute } from '@app/core/links/base-route';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';

export enum CompanyConfigurationTab {
  General = 'general',
  Auth = 'auth',
  Mobile = 'mobile',
  Partners = 'partners',
  Media = 'media',
  Listings = 'listings',
  PushNotification = 'push_notification',
  Stripe = 'stripe',
  Other = 'other',
}

export class CompanyConfigurationRoute extends BaseRoute {
  static readonly Main = '/configuration';
  /**
   * Static fields are set in order, so Main must stay above this line.
   */
  static readonly List = CompanyConfigurationRoute.Main;
  /**
   * Without a tab the form opens on General: Form('acme') builds its URL from /configuration, acme
   * and general.
   */
  static readonly Form = (slug: string, tab = CompanyConfigurationTab.General) =>
    BaseRoute.buildURL(CompanyConfigurationRoute.Main, slug, tab);
}

interface CompanyRulesRecord {
  type: 'organization_rules';
  attributes: { can_run_commands: ActionRuleResult; can_delete: ActionRuleResult };
}

export interface CompanyRecord {
  type: 'organization';
  /**
   * The host tells is_enabled as 0 or 1, so comparing it with true would never match.
   */
  attributes: { slug: string; name: string; short_name: string; host: { value: string }; is_enabled: 0 | 1 };
  relations: { rules: CompanyRulesRecord };
  filters: { search: string };
}

/** One value of an organization, as the host lists it. */
export interface ConfigurationEntry {
  key: string;
  value: unknown;
  meta: { validations: readonly string[] };
}

/**
 * Entries keyed by their path, with the validations lifted out of meta to stand beside the value.
 */
export type ConfigurationMap = Readonly<Record<string, Pick<ConfigurationEntry, 'value'> & { validations: readonly string[] }>>;

/** A picture of the brand. */
export interface MediaEntry {
  file_id: number;
  file_url: string;
}

export interface CompanyMediaFile extends MediaEntry {
  id: number;
  name: string;
  size: number;
  /** An SVG. */
  is_drawing: boolean;
}

export enum HealthCheckStatus {
  Valid = 'valid',
  InvalidConfig = 'invalid_config',
  Invalid = 'invalid',
}
