import type { User } from '@app/core/user/user';
import type { UserRole } from '@app/core/user/user-role';
import type { AffiliateAccountStatus } from '@app/features/affiliate/api/affiliate';
import type { RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import type { AssurantPaymentType } from '@app/features/insurance/api/insurance-quote';
import type { FeedbackRating } from '@app/features/support/api/ticket-terms';

export interface Connections {
  connected: number;
  not_connected: number;
}

/** One account in figures. What only some roles have is missing for all others. */
export interface UserStats {
  user_info: UserInfo;
  /** Whole months since the sign-up. */
  months_registered: number;
  messages: { sent: number; inbox: number };
  /** Of requests to the support. */
  feedbacks: number;
  /** How these were rated. */
  satisfaction: Record<FeedbackRating, number>;
  /** The ways in which they are paid online, and whether each works. */
  online_payments: { title: string; is_active: boolean }[];
  workorders?: Partial<Record<'not_assigned' | 'assigned_not_connected' | 'assigned_connected' | 'online' | 'offline' | 'total', number>>;
  tenants?: Connections;
  professionals?: Connections;
  owners?: Connections;
  listings?: number;
  applications?: { online: number; offline: number };
  screening?: { total_rentprep: number; total_smartmove: number; total_checkr: number };
  leases?: { signed_online: number; combined?: number; separate?: number; active?: number; past?: number };
  units?: number;
  properties?: number;
  equipments?: number;
  reminders?: number;
  templates?: { notices: number; agreements: { tenant: number; owner: number } };
  social_media?: SocialLinks;
  connected_landlords?: KnownUser[];
  /** The months of rent that the credit bureau is told of, and for how many leases that goes on. */
  credit_bureau?: { leases: number } & Record<RentReportingStatus, number>;
  assurants?: { payments?: AssurantPaymentType; created_at: string }[];
  /** Of whoever takes part in the affiliate programme, with how many qualify whom they have brought. */
  affiliate?: { id: number; status: AffiliateAccountStatus; balance: number; subscribed: number };
}

export interface UserInfo extends Omit<User, 'meta' | 'master'> {
  meta: { is_deleted: boolean };
  is_deleting_now: boolean;
  /** Of a landlord's open site. */
  website_url: string | null;
  /** Whether they can be signed in as from the organization of this page. */
  is_of_page: boolean;
  master: KnownUser | null;
  /** How they have come. */
  referer_visitor: { source: string } | null;
}

/** Somebody with a page of their own. */
export type KnownUser = Pick<User, 'id' | 'name' | 'email' | 'organization'> & { role: UserRole };

export const socialNetworks = { facebook: 'Facebook', instagram: 'Instagram', linkedin: 'LinkedIn', twitter: 'X', youtube: 'YouTube' };

export type SocialLinks = Partial<Record<keyof typeof socialNetworks, string>>;
