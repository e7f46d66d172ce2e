/*
 * Answers questions about accounts from their status and main flag alone, so that any object with
 * these two will do. The functions have no state and do not change the lists they get.
 */
import { SectionVisibility } from './section-visibility';
import type { StripeConnectAccount } from './stripe-connect-account';
import { StripeConnectAccountStatus, isActiveAccountStatus } from './stripe-connect-account-status';

type Account = Pick<StripeConnectAccount, 'status' | 'is_main'>;

export class StripeConnectAccountHelper {
  /**
   * Where no account is flagged as main, the first one stands in. Only an empty list gives
   * undefined.
   */
  static readonly getMainAccount = <Of extends Account>(accounts: readonly Of[]): Of | undefined =>
    accounts.find(StripeConnectAccountHelper.isMainAccount) ?? accounts[0];

  static readonly isMainAccount = ({ is_main }: Account) => is_main;
  static readonly isAccountActive = ({ status }: Account) => isActiveAccountStatus(status);
  static readonly isAccountVerified = ({ status }: Account) => status === StripeConnectAccountStatus.Verified;
  static readonly isAccountUnverified = ({ status }: Account) => status === StripeConnectAccountStatus.Unverified;
  static readonly isAccountEnabled = ({ status }: Account) => status === StripeConnectAccountStatus.Enabled;

  /** The first account decides, for the others build upon it. */
  static canAddNewEntity({ list: [first] }: { list: readonly Account[] }, mayEditPayments: boolean): SectionVisibility {
    // An empty list ends here as well. Standing is checked before permission, so a member who may
    // not edit payments still gets NotVerified while the first account is pending.
    if (!first || !StripeConnectAccountHelper.isAccountActive(first)) return SectionVisibility.NotVerified;
    return mayEditPayments ? SectionVisibility.Shown : SectionVisibility.NoPermission;
  }
}
