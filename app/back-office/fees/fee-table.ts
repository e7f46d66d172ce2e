import { inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Column, RowTable } from '@app/ui/patterns/table/column';
import { SupportPermission } from '../shell/api/staff-permissions';
import { UserProfileRoute } from '../users/api/user-profile-route';
import { type ServiceFee, ServiceFeeApi } from './fee.api';

const columns: readonly Column<ServiceFee>[] = [
  { title: $localize`Date`, key: 'date', day: ({ date }) => date },
  { title: $localize`Fee`, key: 'account', text: ({ account }) => account, width: '2fr' },
  { title: $localize`User`, key: 'payer', text: ({ payer }) => payer.name, width: '2fr' },
  { title: $localize`Status`, key: 'status', status: ({ status }) => status, options: extendedTransactionEStatus },
  { title: $localize`Amount`, key: 'amount', amount: ({ amount, currency }) => ({ amount, currency }) },
];

/** For a component's field. */
export function feeTable(): RowTable<ServiceFee> {
  const [confirmAction, feeApi, userService] = [inject(ConfirmActionService), inject(ServiceFeeApi), inject(UserService)];
  return {
    columns,
    link: ({ payer }) => UserProfileRoute.Stats(payer.role, payer.id),
    actions: ({ id, status }) => {
      if (!SupportPermission.manage(userService.user().role)) return [];
      const refusal = status === TransactionStatus.Unpaid ? null : $localize`Only "Open" invoices can be retried or deleted.`;
      const run = async (title: string, send: () => Promise<unknown>, success: string) =>
        !!(await confirmAction.run({ title, send, success }));
      return [
        {
          label: $localize`Retry`,
          icon: 'ri-restart-line',
          type: 'retry',
          refusal,
          run: () => run($localize`You're about to collect this fee`, () => feeApi.retry(id), $localize`The fee has been collected`),
        },
        {
          label: $localize`Delete`,
          icon: 'ri-delete-bin-line',
          type: 'delete',
          isDanger: true,
          refusal,
          run: () => run($localize`You're about to delete this fee`, () => feeApi.delete(id), $localize`The fee has been deleted`),
        },
      ];
    },
  };
}
