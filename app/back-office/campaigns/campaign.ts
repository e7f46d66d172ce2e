import { BaseRoute } from '@app/core/links/base-route';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import type { ChartRow, ChartTimeUnit } from '@app/ui/display/chart/chart-data';

export class CacToolRoute extends BaseRoute {
  static readonly Main = '/cac-tool';
  static readonly List = CacToolRoute.Main;
  static readonly View = (id: number | string) => BaseRoute.buildURL(CacToolRoute.Main, id);
}

export class CacStatsRoute extends BaseRoute {
  static readonly Main = '/cac_stats';
  static readonly View = CacStatsRoute.Main;
}

export const CacToolConfig = { MAX_RECORDS: 5000 };

/** E-mails to landlords who don't use the service yet. */
export interface Campaign {
  id: number;
  name: string;
  is_active: boolean;
  /** Its file has been taken over. */
  synced_at: string | null;
  started_at: string | null;
  /** Rows of the file that can't be used, with what is wrong with them. */
  errors_file_url: string | null;
  meta: Partial<Record<'contacts_count' | 'matches_count' | 'sent_emails_count' | 'sign_ups_count', number>>;
}

/** Writes by itself whenever a renter suits somebody's home. */
const AUTOMATIC = 1;

export class CacStatsHelper {
  static readonly isCACMachine = (id: number | string | null | undefined): boolean => id != null && Number(id) === AUTOMATIC;
}

export enum CacActivitySeries {
  EmailsSent = 'emails_sent',
  ViewedProfile = 'viewed_profile',
  Registered = 'registered',
}

const { EmailsSent, Registered, ViewedProfile } = CacActivitySeries;

/** In the order in which the host counts them. */
export const cacActivityI18n: Readonly<Record<CacActivitySeries, string>> = {
  [EmailsSent]: $localize`Emails sent`,
  [ViewedProfile]: $localize`Viewed public renter profile`,
  [Registered]: $localize`Signed up`,
};

export const cacActivityColors = {
  [cacActivityI18n[EmailsSent]]: ChartColor.AdminGreen,
  [cacActivityI18n[ViewedProfile]]: ChartColor.Purple,
  [cacActivityI18n[Registered]]: ChartColor.ChartOrange,
};

/** One series, with a number for each point. */
export interface CampaignActivity {
  titles: readonly string[];
  axisPoints: ChartRow;
  diffType: ChartTimeUnit;
  data: { cac?: readonly number[] };
}
