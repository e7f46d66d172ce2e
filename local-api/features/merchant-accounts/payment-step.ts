import { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import { setupStep } from '../account-setup/setup-step.part';
import { paymentsOf } from '../accounts/merchants';

/** Passed with the application: what becomes of it is up to the provider. */
export const paymentStep = setupStep(OnBoardingStatisticEntryName.OnlinePayments, ({ me, store }) =>
  Object.values(paymentsOf(me.accountId, store).gateway ?? {}).some((gateway) => gateway?.enabled),
);
