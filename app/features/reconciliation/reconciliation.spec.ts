/*
 * Tests reconciliation from the screens down to single helpers. The screen tests go through open,
 * which starts a local host and a path on it, and they check texts, addresses and the requests
 * sent. The others speak directly to the store, the storage service and the helpers for banks and
 * balances. Several tests control time or the order of answers themselves, so the order of their
 * steps is part of what they check.
 */
import { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { storeWith } from '@app/core/store-with';
import { documentOf } from '@app/core/testing/played-host';
import { localHost } from '@app/core/testing/local-host';
import { FcaStatus } from '@app/features/payments/api/fca';
import { StripeApi } from '@app/features/payments/api/stripe.api';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ReconciliationBalanceHelper } from './api/reconciliation-balance.helper';
import { ReconciliationBankHelper } from './api/reconciliation-bank.helper';
import { ReconciliationStorageService } from './reconciliation-storage.service';
import { feature } from './reconciliation.lazy-states';
import { DeleteReconciliation, FetchReconciliation, ReconciliationState } from './reconciliation.state';

const features =
  'accounting contacts files leases maintenance merchant-accounts payment-provider payments properties reconciliation search team';

/**
 * The options are spread last, so a test can add providers and answers or replace the defaults
 * before them.
 */
async function open(path: string, options: Parameters<typeof openScreen>[1] = {}) {
  const host = await localHost(features.split(' '), 'pm');
  const screen = await openScreen(path, { feature, host, ...options });
  // Moves the clock of the host, not that of the browser, by one minute.
  const later = () => host.answer(new HttpRequest('POST', 'http://api.test/dev/clock', { minutes: 1 }));
  return { screen, later };
}

const bankNames = '[data-test=reconciliation-item] [data-test=bank-account]';

it('shows the reports of each entity, then its banks without one, and finds them on all pages', async () => {
  const { screen } = await open('/reconciliation');
  expect(await screen.texts('swimlane header')).toEqual(['Maple Holdings LLC( 1 Report )', 'Oak Trust( 2 Reports )']);
  const [operating, rents] = await screen.texts('[data-test=reconciliation-item]');
  // The first bank shows its statement balance, its ledger balance and their difference: 1,250.00
  // - 1,200.50 = 49.50. The second has no report yet, so it offers to start one.
  expect([operating, rents]).toEqual([
    expect.stringMatching(/6789 *\$1,250\.00 *\$1,200\.50 *\$49\.50 *View report/),
    expect.stringMatching(/1111 *Start report/),
  ]);
  expect(await screen.texts(bankNames)).toContain('Trust | •••• 4021 disconnected');
  // Digits of an account find that bank alone, still under its entity although this has no report.
  // The name of an entity, further down, finds all of its banks, whatever the case of the letters.
  await screen.goTo('/reconciliation?search=4022');
  expect([await screen.texts('swimlane header'), await screen.texts(bankNames)]).toEqual([
    ['Oak Trust( 0 Reports )'],
    ['Deposits | •••• 4022'],
  ]);
  await screen.goTo('/reconciliation?search=maple');
  expect(await screen.texts(bankNames)).toEqual(['Operating | •••• 6789', 'Rents | •••• 1111']);
});

it('begins the report of the bank that was pressed once, and waits for its statement although no news come', async () => {
  // Only intervals are faked, so the test decides when the next poll happens while timeouts still
  // run for real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  // Registered at once, so that real timers return even when an expectation fails; later tests
  // would otherwise inherit the fake ones.
  onTestFinished(() => void vi.useRealTimers());
  const { screen, later } = await open('/reconciliation');
  await screen.click('Start report');
  expect(await screen.texts('wizard-step-header-title')).toEqual(['New reconciliation report']);
  await screen.click('Next');
  await screen.click('Back');
  await (await screen.get(DatePickerHarness.with({ label: 'Start date' }))).setDate(`02/01/${new Date().getFullYear()}`);
  await screen.click('Next');
  // Going back, changing the date and going on again must not create a second report.
  expect(screen.sent('POST /reconciliation/reconciliations')).toHaveLength(1);

  await screen.click('Skip');
  expect(screen.url).toMatch(/^\/reconciliation\/report\/\d+\/statement$/);
  await vi.waitFor(async () => expect(await screen.texts('modal-title')).toEqual(['Loading transactions']));
  // Two clocks have to move: first the host's, so that the statement has come, then the faked
  // interval of the browser, so that the page asks again and finds it.
  await later();
  vi.advanceTimersByTime(10_000);
  expect([await screen.texts('modal-title'), await screen.texts('[data-test=not-matched-count]')]).toEqual([[], ['250 Not matched']]);

  await (await screen.get(MenuHarness.with({ ancestor: 'view-page' }))).choose('Remove report');
  await screen.click('Confirm');
  expect(screen.url).toBe('/reconciliation');
});

it('links further payments from the menu of a report, and returns to it', async () => {
  const { screen } = await open('/reconciliation/report/1/statement');
  await (await screen.get(MenuHarness.with({ ancestor: 'view-page' }))).choose('Link payments');
  expect([screen.url, await screen.texts('wizard-step-header-title')]).toEqual([
    expect.stringMatching(/wizard_associate.*id=1/),
    ['Which payments went through •••• 6789?'],
  ]);
  await (await screen.all(ControlCheckboxHarness))[1]!.toggle();
  await screen.click('Link payments');
  // Checks how many payments are sent, not which ones.
  expect(screen.sent('POST /reconciliation/bank_accounts/1/assign')).toMatchObject([{ payments: { length: 1 } }]);
  expect(screen.url).toBe('/reconciliation/report/1/statement');
});

it('waits for no report that is gone', async () => {
  // Stands for an earlier visit: user 2 was waiting for the statement of report 999 with bank 1.
  // The key must have the form that the storage service builds.
  await TestBed.inject(LocalStorageService).set('@2@reconciliation', [[999, 1]]);
  // Injecting has already instantiated the test module, and Angular does not let it be configured
  // after that.
  TestBed.resetTestingModule();
  const { screen } = await open('/reconciliation/report/999/statement');
  expect([await screen.texts('modal-title'), await screen.texts('record-failure')]).toEqual([[], [expect.anything()]]);
});

it('goes on with a bank once it hands out its statement', async () => {
  const connectBank = vi.fn().mockResolvedValue({ id: 'seti_1' });
  // The bank source as it looks after consent: an active addon with the right to read
  // transactions. The PUT below answers with it.
  const addons = [{ addon_type: 'fca', addon_id: 'fca_1', details: { status: 'active', permissions: ['transactions'] } }];
  const { screen } = await open('/reconciliation?search=4022', {
    providers: [{ provide: StripeApi, useValue: { connectBank } }],
    answers: { 'PUT /payments/stripe_connect/fca/203': { id: 203, addons } },
  });
  await screen.click('Start report');
  const title = () => screen.texts('wizard-step-header-title');
  const before = await title();
  await screen.click('Next');
  // The dialog may not be there right after the click, so the press is repeated until it succeeds.
  // Cancelling must leave the wizard on the step where it was.
  await vi.waitFor(() => screen.click('Cancel'));
  expect(await title()).toEqual(before);
  await screen.click('Next');
  await screen.click('Connect');
  // The fourth argument is the id of the bank source. The step for the new report comes after
  // those already shown.
  expect([connectBank.mock.lastCall![3], await title()]).toEqual([203, [...before, 'New reconciliation report']]);
});

it('shows the report that was asked for last, and keeps it in sight while it is read again', async () => {
  // Holds the resolver of each request by report id, so that the test decides when an answer comes
  // and in which order.
  const answers: Record<string, (report: object) => void> = {};
  const wait = (id: string) => () => new Promise((resolve) => (answers[id] = (report) => resolve(documentOf({ id, ...report }))));
  await openScreen('/', {
    answers: { 'GET /reconciliation/reconciliations/1': wait('1'), 'GET /reconciliation/reconciliations/2': wait('2') },
  });
  const store = TestBed.runInInjectionContext(() => storeWith(ReconciliationState));
  const shown = () => store.selectSnapshot(ReconciliationState.reconciliation);
  // Retries until the request has left its resolver, then lets a timeout pass so that the store
  // has taken in the answer.
  const answer = async (id: string, bank_id: number) => {
    await vi.waitFor(() => answers[id]!({ bank_id }));
    await new Promise((resolve) => setTimeout(resolve));
  };
  store.dispatch(new FetchReconciliation('1'));
  store.dispatch(new FetchReconciliation('2'));
  // The answers come in reverse: the one for report 1 is the last to arrive but belongs to the
  // older request, so it must not replace report 2.
  await answer('2', 5);
  await answer('1', 4);
  expect(shown()?.id).toBe('2');

  // During the second read the old value, 5, stays visible; it gives way to 6 only when the answer
  // is there.
  store.dispatch(new FetchReconciliation('2'));
  expect(shown()?.bank_id).toBe(5);
  await answer('2', 6);
  expect(shown()?.bank_id).toBe(6);

  // The report is deleted while a read is under way; the late answer must not bring it back.
  store.dispatch(new FetchReconciliation('2'));
  store.dispatch(new DeleteReconciliation());
  await answer('2', 7);
  expect(shown()).toBeUndefined();
});

it('remembers reports for the user who has begun them', async () => {
  const storage = TestBed.inject(LocalStorageService);
  await storage.set('@7@reconciliation', [
    [15, 3],
    [16, null],
  ]);
  const service = TestBed.inject(ReconciliationStorageService);
  await service.init(7);
  // Three different results: a bank id while the statement is awaited, null once it has come,
  // undefined for a report that was never noted.
  expect([15, 16, 17].map((id) => service.getValue(id))).toEqual([3, null, undefined]);
  // The change of user empties the entries. Otherwise saving report 20 would also write 15 and 16
  // under the key of user 8.
  await service.init(8);
  await service.setValue(20, 4);
  expect([await storage.get('@8@reconciliation'), service.getValue(15)]).toEqual([[[20, 4]], undefined]);
});

/**
 * Without a status the source has no addon at all, which stands for a bank that was never
 * connected. The cast to never lets the partial object pass for the full type.
 */
const source = (status?: FcaStatus) =>
  ({ last4: '6789', details: {}, addons: status ? [{ addon_type: 'fca', details: { status, permissions: [] } }] : [] }) as never;

// A null status means that there is nothing to report. A missing source counts as deactivated,
// while a source without an active connection counts as disconnected.
it.each([
  ['an active bank', source(FcaStatus.Active), null],
  ['a bank that has ended it', source(FcaStatus.Disconnected), 'disconnected'],
  ['a bank that was never connected', source(), 'disconnected'],
  ['a removed bank', null, 'deactivated'],
])('knows the connection to %s', (_name, bankSource, status) => {
  expect(ReconciliationBankHelper.getStatus({ source: bankSource, bank: {} as never })).toBe(status);
});

it('subtracts the balances to the cent', () => {
  // In floating point 0.3 - 0.1 gives 0.19999999999999998, so the expected 0.2 holds only if the
  // result is rounded. A missing balance counts as 0, hence 0 - 5 = -5.
  const differ = (statement_balance?: number, accounting_balance?: number) =>
    ReconciliationBalanceHelper.diffBalance({ meta: { statement_balance, accounting_balance } });
  expect([differ(1250, 1200.5), differ(0.3, 0.1), differ(undefined, 5), differ()]).toEqual([49.5, 0.2, -5, 0]);
});
