import type { FraudStatus } from '@app/core/user/fraud-status';
import type { UserLandlordMode, UserRole } from '@app/core/user/user-role';

/** What staff look at when they suspect fraud. */
export interface UserAccount {
  id: number;
  role: UserRole;
  mode?: UserLandlordMode;
  name: string;
  email: string;
  phone: string;
  created_at: string;
  fraud_status: FraudStatus | null;
  is_suspended: boolean;
  is_deleted: boolean;
  /** Of landlords: they can't change who bears the fees. */
  forbidden_edit_settings: boolean | null;
}

export interface FraudDecision {
  id: number;
  /** What was decided, as an `FraudStatus`. */
  category: FraudStatus;
  /** Who has decided. */
  source: string;
  time: string;
  description: string;
}

export interface FraudScore {
  status: FraudStatus | null;
  /** From 0, safe, to 100. */
  score: number;
  label: string;
  /** The latest first. */
  latest_decisions: FraudDecision[];
}
