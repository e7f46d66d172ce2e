import type { FraudStatus } from '@app/core/user/fraud-status';
import type { User } from '@app/core/user/user';

declare module '@app/core/user/user' {
  /** Staff alone learn this. */
  interface UserAttributes {
    fraud_status?: FraudStatus | null;
    is_vip?: boolean;
    age_range?: AgeRange | null;
    /** Their last sign-in of their own. */
    visited_at?: string | null;
    delete_started_at?: string | null;
    deleted_at?: string | null;
  }

  interface UserMeta {
    is_website_inited?: boolean;
    /** It opens to nobody, and can be restored until it has a `deleted_at`. */
    is_deleted?: boolean;
  }

  interface UserFilters {
    fraud_status?: FraudStatus;
    /** Of the sign-up. */
    social_network?: string;
    user_type?: UserType;
    timezone?: string;
    /** Whoever is connected with this user. */
    relation_id?: number;
    /** Whose screening it is. */
    credit_report_id?: number;
    /** Colleagues who can be given what this customer has asked for. */
    may_take_over_from?: number | string;
    search_engine?: string;
    has_active_on_boarding?: boolean;
    only_without_role?: boolean;
    with_trashed?: boolean;
  }
}

export enum AgeRange {
  Under25 = 'under_25',
  From25 = '25_34',
  From35 = '35_44',
  From45 = '45_54',
  From55 = '55_64',
  Over64 = 'over_64',
}

export enum UserType {
  Person = 'person',
  Company = 'company',
}

export type StaffUser = User<string>;
