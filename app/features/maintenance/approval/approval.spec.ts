/*
 * Checks the form's choice of an owner directly, then plays both sides of an approval on opened
 * screens: a landlord who asks and cancels, and an owner who approves a quote. Each screen test
 * opens a screen of its own for a named user and depends on the ids and texts that its host
 * supplies. Requests are read back through `screen.sent`, and states that arrive later are polled.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';
import { MaintenanceApprovalForm } from './maintenance-approval.form';

const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar', 'counters', 'timeline', 'on-boarding'],
];
const open = async (who: string, path: string) => openScreen(path, { feature, host: await localHost(features, who) });
type Screen = Awaited<ReturnType<typeof open>>;

/**
 * Only the card's status bears this `data-test`, not the badge in the panel's summary, so a single
 * text is expected.
 */
const shown = (screen: Screen) => screen.texts('maintenance-view-approval [data-test=status]');

it.each([
  ['chooses the only owner there is', [{ key: 5, value: 'Grace' }], 5, true],
  [
    'leaves the choice between several',
    [
      { key: 5, value: 'Grace' },
      { key: 6, value: 'Henry' },
    ],
    null,
    false,
  ],
])('%s', (_what, owners, owner_id, isDisabled) => {
  const { formGroup } = new MaintenanceApprovalForm(owners);
  // The raw value also holds disabled controls; `value` would lack `owner_id` in the first case.
  // The two empty objects match any rows, so they check only that there are two.
  expect(formGroup.getRawValue()).toMatchObject({ owner_id, bids: [{}, {}] });
  expect(formGroup.controls.owner_id.disabled).toBe(isDisabled);
});

it('a landlord asks an owner, with two quotes at least, and takes it back', async () => {
  const screen = await open('pm', '/maintenance/1206/view');
  await screen.click('Request approval');
  const amounts = await screen.all(InputHarness.with({ label: 'Amount' }));
  // Zero lies below the minimum of 0.01, so the first Send must post nothing although the second
  // amount is fine.
  await amounts[0]!.setValue('0');
  await amounts[1]!.setValue('80');
  // Two quotes are the fewest allowed, so neither of the starting rows may go.
  expect(await (await screen.get(ButtonHarness.with({ name: 'Remove' }))).isDisabled()).toBe(true);
  await screen.click('Send');
  expect(screen.sent('POST /maintenance_requests/owner_approvals')).toEqual([]);
  await amounts[0]!.setValue('120');
  await screen.click('Send');
  await expect.poll(() => shown(screen)).toEqual(['Pending']);
  expect(await screen.texts('maintenance-view-approval li b')).toEqual(['$120.00', '$80.00']);

  await (await screen.get(MenuHarness.with({ ancestor: '[data-test=actions]' }))).choose('Cancel approval');
  await (await screen.get(ConfirmHarness)).confirm();
  // A canceled approval is shown as if none had been requested.
  await expect.poll(() => screen.texts('maintenance-approval-card')).toEqual(['Not requested']);
});

it('an owner approves a quote from the list of requests, and is not asked again', async () => {
  const screen = await open('owner', '/maintenance?approval_status=pending');
  await screen.click('Kitchen tap drips');
  await expect.poll(() => shown(screen)).toEqual(['Pending']);
  await screen.click('Review quotes');
  await screen.click('Approve');
  // No quote is chosen yet, and the required choice has to hold the request back.
  expect(screen.sent('PUT /maintenance_requests/owner_approvals/1201')).toEqual([]);
  await (await screen.get(ChoiceGroupHarness)).choose('$355.50');
  await (await screen.get(InputHarness.with({ label: 'Comment' }))).setValue('Soon, please');
  await screen.click('Approve');
  await expect.poll(() => shown(screen)).toEqual(['Approved']);
  // The texts follow the page, not the selector, so the comment comes first. Just one amount is
  // left because an approved quote hides the others.
  expect(await screen.texts('maintenance-view-approval li b, [data-test=approval-comment]')).toEqual(['Soon, please', '$355.50']);
  expect(await screen.all(ButtonHarness.with({ name: 'Review quotes' }))).toEqual([]);
  expect(await screen.notices()).toEqual([expect.stringContaining('has been accepted')]);
});
