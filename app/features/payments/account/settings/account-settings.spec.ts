/*
 * Plays the payment settings pages against a local host and checks what they show and send, then
 * tests the form for bounced payments and two rules without a page. `open` brings up a screen, and
 * `sent` gives the bodies of the requests that went out for a method and path, in their order.
 * Most page tests compare several results in one `expect`, so a failure shows them side by side.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { FraudStatus } from '@app/core/user/fraud-status';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { BlockedPaymentMethodPolicy, isEditForbidden } from '../../api/blocked-payment-policy';
import { FasterPaymentCode, FasterPaymentStatus } from '../../api/faster-payment-status';
import { FasterPaymentHelper } from '../../api/faster-payment.helper';
import type { NsfSettings } from '../../api/nsf-settings';
import { PaymentGateway } from '../../api/payment-gateway';
import { StripeConnectAccountRoute } from '../../api/stripe-connect-account-route';
import { feature } from '../../payments.lazy-states';
import { PaymentSettingsActionService } from '../../shared/payment-settings-action.service';
import { NsfSettingsForm } from './nsf-settings.form';

const SETTINGS = '/payments/stripe_connect/settings';
const PATCH = 'PATCH /landlord/settings/accounting';
/**
 * Tests pass `answers` keyed by method and path, such as `GET` with the settings path, to decide
 * what the host replies. Without arguments the settings page opens with the host's own replies.
 */
const open = async (answers = {}, path = StripeConnectAccountRoute.Settings) =>
  openScreen(path, {
    feature,
    host: await localHost(['payments', 'merchant-accounts', 'payment-settings', 'accounting', 'contacts'], 'pm'),
    answers,
  });

it('asks whom a change of the payment methods reaches, and goes back when the landlord thinks better of it', async () => {
  const screen = await open();
  const box = (label: string) => screen.get(ControlCheckboxHarness.with({ label }));
  const [tenants, owners] = [await box('Tenants can pay by card'), await box('Owners can pay by bank transfer')];
  await tenants.toggle();
  await screen.click('Cancel');
  // Cancelling has to leave the box checked and send nothing, hence the empty list.
  expect([await tenants.isChecked(), screen.sent(PATCH)]).toEqual([true, []]);
  await tenants.toggle();
  // Confirms without touching the choices, so the preselected group goes out: `all`.
  await screen.click('Confirm');
  // Nobody of the owners has settings of their own.
  await owners.toggle();
  // This question has no groups to choose from. The request still names one, `unset`.
  await (await screen.get(ConfirmHarness)).confirm();
  // The body says the opposite of the box: an unchecked box means blocked, so switching cards off
  // sends `card: true` under `blocked_payments`. Each body carries just the method that was
  // changed, under the role it was changed for.
  expect([await tenants.isChecked(), await owners.isChecked(), screen.sent(PATCH)]).toEqual([
    false,
    false,
    [
      { accounting: { blocked_payments: { tenant: { stripe_connect: { card: true } } } }, group: 'all' },
      { accounting: { blocked_payments: { owner: { stripe_connect: { bank_account: true } } } }, group: 'unset' },
    ],
  ]);
});

it('opens a way to pay for one contact, whatever holds for the others', async () => {
  const screen = await open();
  const blocked_payments = { [PaymentGateway.StripeConnect]: { card: true } };
  // Kept as a promise and awaited at the end: it settles once the dialog is done with, and the
  // test has to work in that dialog first.
  const edited = TestBed.inject(PaymentSettingsActionService).edit({ id: 212, role: UserClientRole.Tenant, blocked_payments });
  const card = await screen.get(SwitchHarness.with({ label: 'Card payments' }));
  const save = document.querySelector<HTMLButtonElement>('[role=dialog] [data-test=confirm]')!;
  // The first entry is the state before any toggle, when there is nothing to save.
  const states = [save.disabled];
  for (let time = 0; time < 3; time++) {
    await card.toggle();
    states.push(save.disabled);
  }
  // The card starts as blocked. One toggle opens it, which can be saved; the second returns to the
  // start, so the button is disabled again; the third opens it once more. That gives true, false,
  // true, false for `disabled`.
  expect(states).toEqual([true, false, true, false]);
  await screen.click('Save');
  // After three toggles the card is open, hence `card: false`. `bank_account` was not given at the
  // start and still goes out as false, so this request carries both methods.
  expect([await edited, screen.sent('PUT /landlord/contacts/212/payment_settings')]).toEqual([
    true,
    [{ blocked_payments: { stripe_connect: { card: false, bank_account: false } } }],
  ]);
});

it('saves who bears a fee, and nothing else', async () => {
  const screen = await open();
  // The label contains the computed fee, so the test also breaks if the rates played by the host
  // or the wording of the fee change.
  await (await screen.get(SelectHarness.with({ label: 'Card payments, 2.9% + 30¢ fee' }))).choose('You');
  await screen.click('Update');
  // The form has a second select for bank transfers. It was not touched, and must not appear in
  // the body.
  expect(screen.sent(`PATCH ${SETTINGS}`)).toEqual([{ charge_responsible: 'receiver' }]);
});

it('offers nothing to save where the fees could not be loaded', async () => {
  const failed = await open({ [`GET ${SETTINGS}`]: refusal(500) });
  // The selector matches the form as well as the failure title, so a single text in the list
  // proves that the form is absent.
  expect(await failed.texts('form[data-test=fee-settings], failure-placeholder placeholder-title')).toEqual([
    'Payment methods and fees could not be loaded',
  ]);
});

it('turns faster payments on once all terms are accepted, and leads back', async () => {
  const FASTER = '/payments/stripe_connect/next_day_ach';
  const pending = { status: FasterPaymentStatus.Pending, meta: { rules: { enable: { allowed: true }, request: {} } } };
  const answers = { [`GET ${FASTER}`]: pending, [`POST ${FASTER}`]: { status: FasterPaymentStatus.Enabled } };
  const screen = await open(answers, StripeConnectAccountRoute.FasterPayments);
  await screen.click('Accept and turn on');
  const boxes = await screen.all(ControlCheckboxHarness);
  const errors = await Promise.all(boxes.map((box) => box.getError()));
  // The first attempt is made with nothing accepted: no request may go out, and each of the three
  // boxes has to show its error.
  expect([screen.sent(`POST ${FASTER}`), errors]).toEqual([[], Array(3).fill('Must be accepted')]);
  for (const box of boxes) await box.toggle();
  await screen.click('Accept and turn on');
  expect(screen.sent(`POST ${FASTER}`)).toEqual([{ terms: true, auto_draft: true, charge_credit_card: true }]);
  // Turning it on successfully ends on the settings page, not on the terms.
  expect(screen.url).toBe(StripeConnectAccountRoute.Settings);
});

it('keeps what belongs to the one who bears the fee of a bounced payment', () => {
  // The amount and the gateway are null on purpose, so that the defaults become visible once the
  // landlord bears the fee.
  const saved: NsfSettings = {
    responsible: UserRole.Landlord,
    create_invoice_for_tenant: true,
    tenant_invoice_amount: null,
    card_id: 'pm_1',
    card_gateway: null,
  };
  // The form's constructor calls `takeUntilDestroyed()` without an argument, which throws outside
  // an injection context.
  const { formGroup } = TestBed.runInInjectionContext(() => new NsfSettingsForm(() => saved));
  formGroup.controls.responsible.setValue(UserRole.Landlord);
  // What was saved, with its two gaps filled by defaults: 25 for the amount and Stripe for the
  // gateway. The saved card is taken over as it is.
  const borne = { ...saved, tenant_invoice_amount: 25, card_gateway: PaymentGateway.Stripe };
  expect(formGroup.getRawValue()).toEqual(borne);
  formGroup.controls.tenant_invoice_amount.setValue(null);
  // While an invoice is to be created, the amount is required, so emptying it makes the form
  // invalid.
  expect(formGroup.valid).toBe(false);
  formGroup.controls.responsible.setValue(UserRole.Tenant);
  // With the tenant as bearer everything else is cleared. The amount is null here too, but no
  // longer required, so the form is valid again.
  const none = { create_invoice_for_tenant: false, tenant_invoice_amount: null, card_id: null, card_gateway: null };
  expect([formGroup.getRawValue(), formGroup.valid]).toEqual([{ responsible: UserRole.Tenant, ...none }, true]);
});

// Each row gives the policy, the fraud status and whether editing is locked. The status tips the
// balance under `AllowedForSafe`, where `NotSure` locks and `Safe` does not; `Safe` does not lift
// `Forbidden`, and a policy the code does not know counts as locked.
it.each([
  [BlockedPaymentMethodPolicy.Allowed, undefined, false],
  [BlockedPaymentMethodPolicy.AllowedForSafe, FraudStatus.NotSure, true],
  [BlockedPaymentMethodPolicy.AllowedForSafe, FraudStatus.Safe, false],
  [BlockedPaymentMethodPolicy.Forbidden, FraudStatus.Safe, true],
  ['unknown', undefined, true],
])('with the policy "%s" and the status %s, the bearer of fees is locked: %s', (policy, status, isForbidden) => {
  expect(isEditForbidden(policy, status)).toBe(isForbidden);
});

// Each row gives the words for the test's name, the rules and whether the offer is shown. A user
// who is not trusted yet does get the offer, unlike one without payouts or without an account that
// takes payments.
it.each([
  ['nothing is known', undefined, false],
  ['nothing has been paid out', { request: { code: FasterPaymentCode.UserWithoutPayouts } }, false],
  ['no account takes payments', { enable: { code: FasterPaymentCode.NoActivePayments } }, false],
  ['the user is not trusted yet', { enable: { code: FasterPaymentCode.UserNotSafe } }, true],
])('where %s, faster payments are offered: %s', (_what, rules, isOffered) => {
  // In the first row `rules` is undefined, and `&&` passes that on, so the helper is tested
  // without any payment and not with one whose rules are empty.
  expect(FasterPaymentHelper.isOffered(rules && { status: FasterPaymentStatus.Disabled, meta: { rules } })).toBe(isOffered);
});
