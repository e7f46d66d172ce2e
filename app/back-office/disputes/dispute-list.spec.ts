/*
 * Runs the dispute list against a local host and checks the texts that staff read, in the rows and
 * in the dialog opened from them. Lazily loaded components are imported up front, so the dynamic
 * imports during a test find them already loaded. The tests pick rows by position, so they depend
 * on the order of the host's data.
 */
import { localHost } from '@app/core/testing/local-host';
import { UserRole } from '@app/core/user/user-role';
import { openScreen } from '@app/ui/testing/open-screen';
import './list/dispute-list.component';
import './dialogs/charge-source-modal.component';
import './dialogs/dispute-money-modal.component';
import { disputeStates } from './disputes.states';

const features = ['disputes', 'fees', 'payments', 'payment-provider', 'accounting', 'staff-users', 'merchant-accounts', 'timeline'];
/**
 * Opens a fresh screen and host for each test, so that nothing carries over between them.
 */
const open = async (role = UserRole.Support) =>
  openScreen('/security/disputes', {
    feature: { states: { staff: disputeStates.states } },
    host: await localHost(features, 'staff', { role }),
  });

it('shows where the money of each disputed payment is, and opens its steps', async () => {
  const screen = await open();
  expect((await screen.texts('tbody [data-test=transfer-status]')).slice(0, 3)).toEqual(['Paid', 'Paid', 'Partially refunded']);
  document.querySelector<HTMLElement>('tbody tr:nth-child(3) [data-test=payout-status] button')!.click();
  // Two headings, because the third dispute has two payouts and each gets its own section.
  expect(await screen.texts('modal h3')).toHaveLength(2);
});

it('tells which payout went back with a part of a transfer', async () => {
  const screen = await open();
  document.querySelector<HTMLElement>('tbody tr:nth-child(3) [data-test=transfer-status] button')!.click();
  // The id and the note under it are read as one text without a space, so the month follows
  // po_1003 directly. The date is matched by its form and not by its value.
  expect(await screen.texts('modal tbody tr')).toEqual([expect.stringMatching(/po_1003\w{3} \d\d, \d{4} · \$30\.00/)]);
});

it('names both roles where they are the same, and the service where it was paid itself', async () => {
  const screen = await open();
  expect(await screen.texts('tbody tr:nth-child(10) [data-test=receiver-name] small')).toEqual(['Landlord']);
  expect(await screen.texts('tbody tr:nth-child(15) :is([data-test=receiver-name], [data-test=payout-status])')).toEqual([
    'S System',
    'System',
  ]);
});

it('says in cards what the heads of its columns would say, where they have no room', async () => {
  // Calls back as soon as something is observed, so the component measures its width without a
  // real layout.
  const observer = class {
    constructor(private readonly resize: () => void) {}
    observe = (): void => this.resize();
    disconnect(): void {}
  };
  vi.stubGlobal('ResizeObserver', observer);
  vi.spyOn(Element.prototype, 'clientWidth', 'get').mockReturnValue(736);
  // Registered before the screen opens, so the globals are restored even if the test fails.
  onTestFinished(() => void vi.unstubAllGlobals());
  onTestFinished(() => void vi.restoreAllMocks());
  const screen = await open();
  // The status now carries its column title, as in Payouts Canceled.
  expect(await screen.texts('tbody tr:first-child :is([data-test=receiver-name] small, [data-test=payout-status])')).toEqual([
    'Landlord',
    'Payouts Canceled',
  ]);
});
