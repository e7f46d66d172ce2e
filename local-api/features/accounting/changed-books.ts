import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { beforeLanding } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { mayDo, userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { discountTable, paymentTable, transactionTable } from './rows';

/** Both sides of an invoice may have it on the screen when somebody changes or pays it. What has changed each asks for by itself. */
export const toldBooks = beforeLanding((work) => {
  const { data, store } = work;
  const invoices = [
    ...work.changed(transactionTable),
    ...[...work.changed(paymentTable), ...work.changed(discountTable)].flatMap(
      ({ transaction_id }) => store.find(transactionTable, transaction_id) ?? [],
    ),
  ];
  if (!invoices.length) return;
  const sides = new Set(
    invoices.flatMap(({ accountId, billed_by, client_ids }) => [
      accountId,
      billed_by,
      ...client_ids.map((id) => store.find(clients, id)?.relation_id),
    ]),
  );
  for (const id of listeners(data)) {
    const user = store.find(userTable, id);
    if (user && sides.has(user.accountId) && mayDo(user, 'accounting', 'view')) work.emit(userChannel(id), TransactionEvent.Changed);
  }
});
