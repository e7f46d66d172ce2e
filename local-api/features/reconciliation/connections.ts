/*
 * Serves two requests on a bank connection of the signed-in account: renewing it after a new
 * sign-in, and asking for fresh lines of its statement. Both look up the source first. The second
 * goes on from the source to its bank and report, and leaves the reading itself to the import job.
 */
import { FcaPermission } from '@app/features/payments/api/fca';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, list, text } from '../../core/fields';
import { bankOfSetup } from '../payment-provider/provider-banks';
import { tellBank } from '../payments/bank-sources';
import { type BankSourceRow, customerSources, isBank } from '../payments/customer-sources';
import { edit, offered } from './access';
import { demandConnected } from './banks';
import { startImport } from './imports';
import { type BankRow, bankTable, reportOf } from './rows';

function sourceIn({ id, me, store }: Call): BankSourceRow {
  // A source of another account, or one that is no bank, is answered like one that does not exist.
  const source = store.find(customerSources, id);
  if (source?.userId !== me.accountId || !isBank(source)) throw notFound();
  return source;
}

const bankOf = ({ id }: BankSourceRow, { store }: Call): BankRow | undefined => store.by(bankTable, 'customer_source_id', id)[0];

/** The owner has signed in at the bank, in the provider's window: that knows what was granted. */
function renew(call: Call) {
  const source = sourceIn(call);
  const { setup_intent_id } = call.body({ setup_intent_id: text(100) });
  const { method } = bankOfSetup(call, call.me.id, setup_intent_id);
  // The setup may have been finished with a different bank account, so its token has to equal the
  // one this source already has.
  if (method.token !== source.method) throw invalid({}, 'This is another bank account.');
  return tellBank(call, source);
}

function refresh(call: Call): void {
  const bank = bankOf(sourceIn(call), call);
  call.body({ features: list(choice([FcaPermission.Transactions])) });
  const report = reportOf(bank?.id, call.store);
  if (!bank || !report) throw notFound();
  // Comes before the job is queued, so a bank whose connection has ended starts no import.
  demandConnected(bank, call.store);
  startImport(call, report.id);
}

export const connectionRoutes = routes((api) => {
  const path = '/payments/stripe_connect/fca/:id';
  api.put(path, edit, offered(renew));
  api.post(`${path}/refresh_data`, edit, offered(refresh));
});
