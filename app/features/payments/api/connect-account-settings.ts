import type { UserClientRole } from '@app/core/user/user-role';
import type { FeeSettings } from './payment-fee';

/** Who pays for online payments, and with what. */
export interface ConnectAccountSettings {
  fee_settings: FeeSettings;
  /** Who bears the fees of a method is not for this account to say. */
  forbidden_edit_settings: { card: boolean; ach: boolean };
  /** In which somebody has settings of their own. */
  adjusted_roles: UserClientRole[];
}
