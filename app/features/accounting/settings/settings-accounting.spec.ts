/*
 * Opens the invoice settings as a whole screen and works it through harnesses, then checks the
 * requests that went out and what the reader sees. Covered are saving section by section, late
 * fees sent as a whole, a member who may just view, and the limits on partial payments.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { localHost } from '@app/core/testing/local-host';
import { UserRole } from '@app/core/user/user-role';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../accounting.lazy-states';

const features = ['accounting', 'contacts', 'files', 'leases', 'properties', 'team'];
/**
 * Method and path in one string: the key by which sent requests are looked up and a prepared
 * answer is given.
 */
const PATCH = 'PATCH /landlord/settings/accounting';

/**
 * The buttons are found once, on opening, while areOff asks them anew at each call. Their order is
 * that of the sections on the page.
 */
async function open(name: string, changes = {}) {
  const screen = await openScreen('/settings/accounting/invoices', { feature, host: await localHost(features, name, changes) });
  const updates = await screen.all(ButtonHarness.with({ name: 'Update' }));
  const areOff = () => Promise.all(updates.map((update) => update.isDisabled()));
  return { screen, updates, areOff };
}

// Choosing 5 turns on the first button alone, and going back to None turns it off, so a form is
// compared with its stored value and not with whether it was touched. After saving, 5 is the
// stored value and the button is off again.
it('saves each subject by itself, and offers nothing to save once the old value is back', async () => {
  const { screen, updates, areOff } = await open('pm');
  const days = await screen.get(SelectHarness.with({ label: 'Days' }));
  // Three buttons and not four: this account is not offered partial payments.
  expect(await areOff()).toEqual([true, true, true]);
  await days.choose('5');
  expect(await areOff()).toEqual([false, true, true]);
  await days.choose('None');
  expect(await areOff()).toEqual([true, true, true]);
  await days.choose('5');
  await updates[0]!.click();
  expect(await areOff()).toEqual([true, true, true]);
  expect([screen.sent(PATCH), await screen.notices()]).toEqual([
    [{ accounting: { recurring_notify_period: 5 } }],
    [expect.stringContaining('Changes have been saved')],
  ]);
});

// Starts from a stored one-time fee of 25 and ends with neither kind chosen. The amount must then
// be missing from the request, while both types are sent as null.
it('sends late fees whole, without what is no longer chosen', async () => {
  const onetime = { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: 25 };
  const { screen, updates } = await open('pm', { settings: { accounting: { late_fee_settings: onetime } } });
  const [once, daily] = await screen.all(SwitchHarness);
  expect(await (await screen.get(InputHarness.with({ label: 'Amount' }))).value()).toBe('$25.00');
  await once!.toggle();
  await daily!.toggle();
  // The daily fee is on but has no type yet, so the form is invalid: an error shows and nothing is
  // sent.
  await updates[1]!.click();
  // A fee without a kind is none.
  expect([screen.sent(PATCH), await screen.texts('.pkl-error')]).toEqual([[], ['Required field']]);
  await daily!.toggle();
  await updates[1]!.click();
  // There is no type_onetime_amount_fixed here, though 25 was stored.
  const none = { type_onetime: false, type_onetime_type: null, type_daily: false, type_daily_type: null };
  expect(screen.sent(PATCH)).toEqual([{ accounting: { late_fee_settings: none, hide_late_fee_transaction_from_owner: false } }]);
});

// The select still takes a new value, but the button to save it stays off.
it('lets members look who may not save', async () => {
  const permissions = [{ section: PermissionSection.AccountingSettings, actions: { view: true } }];
  const { screen, areOff } = await open('member', { permissions });
  await (await screen.get(SelectHarness.with({ label: 'Days' }))).choose('5');
  expect(await areOff()).toEqual([true, true, true]);
});

// The account has an active gateway, which brings up the section. One limit is stored as true;
// after off and on again the request must hold false for both, which shows that hiding them also
// cleared them.
it('offers partial payments to accounts that are paid online, and lifts both limits together with them, for good', async () => {
  const partial_payments = { partial_payments: true, no_partial_payments_for_late_fees: true };
  const user = {
    role: UserRole.Landlord,
    payments: { gateway: { stripe_connect: { is_active: true } } },
    settings: { accounting: partial_payments },
  };
  const answers = { [PATCH]: { accounting: {} } };
  const screen = await openScreen('/settings/accounting/invoices', { feature, user, answers });
  // The switch for partial payments is the last on the page, since its section comes last.
  const allowed = (await screen.all(SwitchHarness)).at(-1)!;
  const limits = () => screen.texts('settings-accounting-partial-payments control-checkbox');
  expect(await limits()).toHaveLength(2);
  await allowed.toggle();
  expect(await limits()).toEqual([]);
  await allowed.toggle();
  await (await screen.all(ButtonHarness.with({ name: 'Update' }))).at(-1)!.click();
  expect(screen.sent(PATCH)).toEqual([
    { accounting: { ...partial_payments, no_partial_payments_for_late_fees: false, no_partial_payments_after_grace_period: false } },
  ]);
});
