import type { Model } from '@app/core/http/api-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { ListingRecord } from '@app/features/listings/api/listing';
import type { LeadCallResult, LeadCategory, LeadSource, LeadStatus, LeadType } from './lead-terms';

/** As much as the page of a lead tells of what they have submitted. */
export interface LeadApplicationRecord {
  type: 'lead_application';
  attributes: { home: string; submitted_at: string | null };
}

/** By the number of its listing. */
export interface LeadHomeRecord {
  type: 'lead_home';
  attributes: { name: string };
}

/** Somebody who has asked about a home, or whom the landlord has met. */
export interface LeadRecord {
  type: 'lead';
  section: 'leads';
  attributes: {
    name: string | null;
    email: string | null;
    /** Digits that begin with the calling code of the country. */
    phone: string | null;
    status: LeadStatus;
    type: LeadType;
    category: LeadCategory;
    source: LeadSource;
    /** Since something has last come from them. */
    is_read: boolean;
    last_action_at: string;
    created_at: string;
    /** What a renter tells every landlord, while that is public. */
    profile_url?: string | null;
  };
  relations: {
    /** What they have asked about. */
    listings: ListingRecord[];
    homes: LeadHomeRecord[];
    applications: LeadApplicationRecord[];
  };
  filters: {
    search: string;
    statuses: LeadStatus[];
    type: LeadType;
    sources: LeadSource[];
    listing_ids: number[];
    category: LeadCategory;
  };
  sorts: 'last_action_at';
}

/** A call that somebody has noted. */
export interface LeadCallRecord {
  type: 'lead_call';
  section: 'leads';
  attributes: { lead_id: number; result: LeadCallResult; details: string | null; call_at: string };
  relations: { files: StoredFileRecord[] };
}

export interface LeadMeetingRecord {
  type: 'lead_meeting';
  section: 'leads';
  attributes: { lead_id: number; details: string | null; meet_at: string };
  relations: { files: StoredFileRecord[] };
}

export type Lead = Model<LeadRecord, number>;
export type LeadCall = Model<LeadCallRecord, number>;
export type LeadMeeting = Model<LeadMeetingRecord, number>;
