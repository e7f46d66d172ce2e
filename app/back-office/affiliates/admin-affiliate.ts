import type { UserRole } from '@app/core/user/user-role';
import type { AffiliateAccountStatus } from '@app/features/affiliate/api/affiliate';

/** Somebody who takes part, with the numbers of people that they have brought. */
export interface AdminAffiliate {
  id: number;
  user_id: number;
  user: { id: number; role: UserRole; name: string; email: string };
  status: AffiliateAccountStatus;
  balance: number;
  invited: number;
  signed: number;
  subscribed: number;
}
