/*
 * Answers the accounting settings about an account's connection to QuickBooks Online: connecting
 * it, choosing what is synchronised, starting and stopping. Apart from `read`, the handlers get
 * the connection through `connected` or the stricter `ready` and then change its row. The sending
 * is left to jobs, which look at `run`, `settings` and `real_time_enabled` in that row.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { hasSyncProblem, quickbookTypes } from '@app/features/accounting/quickbooks/api/quickbook';
import type { Call } from '../../core/call';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, date, list, maybe, optional, yesNo } from '../../core/fields';
import { demandOneself } from '../../core/personal';
import { hasFeature } from '../accounts/feature-flags';
import { type Connection, connect, connectionOf, connections, told } from './connections';
import { begin } from './synchronisation';

const PATH = '/landlord/quickbooks';
const view = { section: 'accounting_settings' } as const;
const edit = { ...view, action: 'edit' } as const;

/** What all but the first request work on. */
function connected(call: Call): Connection {
  const found = connectionOf(call);
  if (!found) throw notFound('QuickBooks Online is not connected.');
  return found;
}

/**
 * Asked for wherever sending begins. Stopping a run or real time needs no more than `connected`,
 * so it still works once the subscription has ended.
 */
function ready(call: Call): Connection {
  const found = connected(call);
  if (hasSyncProblem(found.company))
    throw invalid({}, 'QuickBooks Online takes nothing at the moment. Please look at your subscription there.');
  if (!found.settings) throw invalid({}, 'Choose first what is synchronised.');
  return found;
}

/**
 * Also the way back from QuickBooks Online: with a code and a realmId in the query it connects
 * first, then answers like a plain read.
 */
function read(call: Call): object {
  if (!hasFeature(call.store, call.me.accountId, FeatureFlagKey.QuickBook)) throw forbidden();
  const { code, realmId, state } = call.query;
  if (code && realmId) {
    // The route itself asks for the right to view, so the right to edit is demanded here, before
    // the code is used.
    call.demand(edit.section, edit.action);
    demandOneself(call, 'connection');
    connect(call, { code: String(code), state: String(state ?? '') });
  }
  return told(call);
}

function configure(call: Call): object {
  const { id, settings } = connected(call);
  const sent = call.body(
    { start_sync_from: date, end_sync_from: maybe(date), transaction_types: list(choice(quickbookTypes)) },
    settings ?? {},
  );
  // A missing end date is stored as null, which `isWanted` takes as no end.
  const { end_sync_from = null, start_sync_from, transaction_types } = sent;
  // Equal dates pass, so a single day can be synchronised.
  if (end_sync_from && end_sync_from < start_sync_from) throw invalid({ end_sync_from: 'Must not lie before the start date.' });
  if (!transaction_types.length) throw invalid({ transaction_types: 'Please, select at least one transaction type' });
  call.store.change(connections, id, { settings: { start_sync_from, end_sync_from, transaction_types } });
  return told(call);
}

export const quickbooksRoutes = routes((api) => {
  api.get(PATH, view, read);
  api.delete(PATH, edit, (call) => call.store.remove(connections, connected(call).id));
  api.put(`${PATH}/settings`, edit, configure);
  api.post(`${PATH}/sync`, edit, (call) =>
    begin(call, ready(call), call.body({ real_time_mode: optional(yesNo) }).real_time_mode ?? false),
  );
  // Clearing `run` is what stops it: the next turn of the job finds no run with its id and
  // returns. What was noted until then stays.
  api.delete(`${PATH}/sync`, edit, (call) => void call.store.change(connections, connected(call).id, { run: null }));
  api.post(`${PATH}/sync/real_time`, edit, (call) => void call.store.change(connections, ready(call).id, { real_time_enabled: true }));
  api.delete(
    `${PATH}/sync/real_time`,
    edit,
    (call) => void call.store.change(connections, connected(call).id, { real_time_enabled: false }),
  );
});
