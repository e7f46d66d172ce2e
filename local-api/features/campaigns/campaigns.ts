import { CacActivitySeries } from '@app/back-office/campaigns/campaign';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';

export interface CampaignRow extends Row {
  name: string;
  is_active: boolean;
  synced_at: string;
  started_at: string | null;
  /** Rows of its file that could not be used. */
  errors_file_id?: number;
}

/** A landlord who doesn't use the service, and what they let. */
export interface ContactRow extends Row {
  campaign_id: number;
  name: string;
  email: string;
  phone: string | null;
  address: string;
  rent: number | null;
}

/** What can happen after an e-mail, beside what its chart shows. */
export const CampaignStep = {
  ...CacActivitySeries,
  Invited: 'invited',
  Onboarded: 'onboarded',
  Answered: 'answered',
  Deleted: 'deleted',
} as const;
export type CampaignStep = (typeof CampaignStep)[keyof typeof CampaignStep];

/** All figures are counted from these rows. */
export interface HappeningRow extends Row {
  campaign_id: number;
  contact_id: number;
  step: CampaignStep;
  at: string;
  /** What they did with their first lead. */
  answer?: 'ignored' | 'invited';
}

export const campaigns = table<CampaignRow>('cac_campaign');
export const campaignContacts = table<ContactRow>('cac_contact');
export const happenings = table<HappeningRow>('cac_happening');
