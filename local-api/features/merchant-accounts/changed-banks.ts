import { BankEvent } from '@app/features/payments/api/bank-event';
import { beforeLanding } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { userTable } from '../../core/user';
import { customerSources } from '../payments/customer-sources';
import { accountBanks } from './bank-rows';

/** The open lists of the account, in other tabs too. What has changed each asks for by itself. */
export const toldBanks = beforeLanding((work) => {
  const owners = new Set([
    ...work.changed(customerSources).map(({ userId }) => userId),
    ...work.changed(accountBanks).map(({ accountId }) => accountId),
  ]);
  if (!owners.size) return;
  for (const id of listeners(work.data)) {
    if (owners.has(work.store.find(userTable, id)?.accountId ?? 0)) work.emit(userChannel(id), BankEvent.Changed);
  }
});
