/*
 * Builds the table of fees that the NSF page and the outstanding fee page share. The columns are a
 * constant without state, while the row actions need a service and are therefore made anew on each
 * call.
 */
import { inject } from '@angular/core';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import type { Column, RowTable } from '@app/ui/patterns/table/column';
import { UserProfileRoute } from '../users/api/user-profile-route';
import type { ServiceFee } from './api/fee.api';
import { FeeActionService } from './shared/fee-action.service';

const columns: readonly Column<ServiceFee>[] = [
  { title: $localize`Date`, key: 'date', day: ({ date }) => date },
  { title: $localize`Fee`, key: 'account', text: ({ account }) => account, width: '2fr' },
  {
    title: $localize`User`,
    key: 'payer',
    // The profile address depends on the role as well as the id, so the payer has to bring both.
    link: ({ payer }) => ({ text: payer.name, to: UserProfileRoute.Stats(payer.role, payer.id) }),
    width: '2fr',
  },
  { title: $localize`Status`, key: 'status', status: ({ status }) => status, options: extendedTransactionEStatus },
  { title: $localize`Amount`, key: 'amount', amount: ({ amount, currency }) => ({ amount, currency }) },
];

/** For a component's field. */
export function feeTable(): RowTable<ServiceFee> {
  // Because of inject, feeTable has to be called while a component or service is being built, such
  // as in a field initialiser. The actions below run later and use the service that was captured
  // here.
  const feeAction = inject(FeeActionService);
  return {
    columns,
    // Fee ids are numbers and the table takes text, so 17 becomes '17'.
    key: ({ id }) => String(id),
    actions: (fee) => [feeAction.details(fee), feeAction.retry(fee), feeAction.delete(fee)],
  };
}
