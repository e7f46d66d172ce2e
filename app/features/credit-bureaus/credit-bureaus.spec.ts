/*
 * Tests rent reporting in three steps: the prices, the rules for past months with their grouping
 * by year, and one long run through the wizard as a tenant. The run mounts the real states next to
 * a small rental page defined here, lets a local host answer and replaces the card provider with a
 * fake. Its steps build on each other, from the first purchase to the cancellation, so their order
 * matters.
 */
import { HttpRequest } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { StripeSdkService } from '@app/features/payments/api/stripe-sdk.service';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { openScreen } from '@app/ui/testing/open-screen';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { type BackRentPeriod, CreditBureauWizardState as State } from './api/credit-bureau';
import { getHistory } from './api/credit-bureau-history';
import { getBackRentPeriods, hasBackRent, priceOf } from './api/credit-bureau-rules';
import { CreditBureauRentalQuery } from './api/credit-bureau-rental-query';
import { CreditBureauViewComponent } from './shared/credit-bureau-view.component';
import { creditBureauStates } from './shared/credit-bureau.states';

/** A rental's page, with this part alone. */
@Component({
  selector: 'rental-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CreditBureauViewComponent],
  template: `
    @if (page.record(); as rental) {
      <credit-bureau-view [rental]="rental" />
    }
  `,
})
class RentalPageComponent {
  private readonly leaseApi = inject(LeaseApi);
  /**
   * Loads the lease with the wizard's own query, so the view gets no more fields than that asks
   * for.
   */
  protected readonly page = new RecordPage({ load: (id) => this.leaseApi.getItem(id, new CreditBureauRentalQuery()) });
}

/**
 * The abstract state only lends its `/rentals` to the page below it, which makes the address
 * `/rentals/101/view`.
 */
const feature: Feature = {
  states: {
    tenant: [
      { name: 'rental', parent: 'app.root', url: '/rentals', abstract: true },
      { name: 'rental.view', url: '/{id:[0-9]+}/view', component: RentalPageComponent },
      ...creditBureauStates,
    ],
  },
};
const rent = (date: string): BackRentPeriod => ({ date, status: TransactionStatus.Paid, meta: { is_overdue: false, is_latefee: false } });

// Both cost 695 + 4995 = 5690 cents. With 15 percent off that is 4836.5, rounded down to 4836; 80
// percent off 4995 leaves 999. Taking 1000 from 695 would go below zero, so the price stops at 0.
it.each([
  [State.Both, null, 5690],
  [State.Both, { percent_off: 15, amount_off: null }, 4836],
  [State.BackRent, { percent_off: 80, amount_off: null }, 999],
  [State.Subscription, { percent_off: null, amount_off: 1000 }, 0],
])('%s costs with %j so many cents: %i', (state, coupon, cents) => {
  expect(priceOf(state, coupon && { id: 'X', ...coupon })).toBe(cents);
});

it('reports past months up to the last reporting day, and sells them once', () => {
  const periods = ['2026-02-22', '2026-02-23', '2026-03-22', '2026-03-23'].map(rent);
  // Reporting falls on the 22nd. On March 21 the last such day was February 22, so one period
  // counts. On March 22 it is that very day, and three count; March 23 is still ahead both times.
  expect(['2026-03-21', '2026-03-22'].map((today) => getBackRentPeriods(periods, today).length)).toEqual([1, 3]);
  const past = { past_periods: periods, active_periods: [] };
  // Periods of ended leases count whatever their day, so only the date of an earlier purchase
  // turns the answer to false.
  expect([null, '2026-01-01'].map((date) => hasBackRent(past, { back_rent_report_added_at: date }, '2026-03-21'))).toEqual([true, false]);
  // Given out of order on purpose: December comes last here but must follow November in the
  // result.
  const history = getHistory(['2023-11-05', '2024-01-05', '2023-12-05'].map(rent))!;
  expect(Object.entries(history).map(([year, months]) => [year, ...months.map(({ month }) => month)])).toEqual([
    ['2023', 'Nov', 'Dec'],
    ['2024', 'Jan'],
  ]);
});

it('sells both to a new subscriber, sends the very same when nobody has answered, and ends it for a reason', async () => {
  const features = ['accounting', 'agreements', 'contacts', 'credit-bureaus', 'leases', 'payment-provider', 'payments', 'properties'];
  const host = await localHost(features, 'tenant');
  const card = { key: 'pk_local_keystead', name: 'Ethan Brooks', last4: '4242', exp_month: 12, exp_year: 2098 };
  const provider = {
    // The card field only has to exist: `mount` and `on` do nothing, and no test types into it.
    getClient: async () => ({ elements: () => ({ create: () => ({ mount: () => undefined, on: () => undefined }) }) }),
    // The host creates the payment method itself, so the purchase can name one that it knows.
    createPaymentMethod: async () => ({
      paymentMethod: await host.answer(new HttpRequest('POST', 'http://api.test/dev/payments/methods', card)),
    }),
  };
  const purchase = 'POST /tenant/credit_bureaus';
  let tries = 0;
  // `tries++` is 0 the first time, so the first purchase gets a refusal with status 0, as when no
  // answer comes. Later ones reach the host.
  const answers = { [purchase]: (request: HttpRequest<unknown>) => (tries++ ? host.answer(request) : refusal(0)) } as Answers;
  const providers = [{ provide: StripeSdkService, useValue: provider }];
  const screen = await openScreen('/rentals/101/view/rent_reporting', { feature, host, answers, providers, width: 375 });
  const type = async (label: string, text: string) => (await screen.get(InputHarness.with({ label }))).setValue(text);

  await type('SSN', '123-45-6789');
  await (await screen.get(DatePickerHarness.with({ label: 'Date of birth' }))).setDate('02/14/1988');
  await screen.click('Continue');
  // The first "Continue" must not lead to the payment, because the consent isn't ticked yet.
  expect(await screen.texts('credit-bureau-wizard-payment')).toEqual([]);
  await (await screen.get(ControlCheckboxHarness.with({ label: /^I agree/ }))).toggle();
  await screen.click('Continue');
  await (await screen.get(ChoiceGroupHarness)).choose('Past & Ongoing reporting');
  expect((await screen.texts('[data-test=history-month]')).length).toBeGreaterThan(12);
  await screen.click('Continue');
  await (await screen.get(ChoiceGroupHarness)).choose('Enter a new card');
  await type('Coupon', 'RENT15');
  // The coupon is typed but not applied, so this click only settles the price, 4836 cents instead
  // of 5690. Paying takes another click.
  await screen.click('Pay and enable');
  // What is typed counts before anything is paid.
  expect([await screen.texts('[data-test=total]'), screen.sent(purchase).length]).toEqual([['$56.90 $48.36'], 0]);
  // Leaving the payment step and returning must keep the coupon; the new card is chosen again.
  await screen.click('Back');
  await screen.click('Continue');
  await (await screen.get(ChoiceGroupHarness)).choose('Enter a new card');
  expect(await screen.texts('[data-test=total]')).toEqual(['$56.90 $48.36']);
  await screen.click('Pay and enable');
  // The click before this one was refused, and the wizard has to stay open for another try.
  await screen.click('Pay and enable');
  expect(screen.url).toBe('/rentals/101/view');
  const [first, second] = screen.sent(purchase);
  // Without an answer nobody knows whether the purchase went through. The repeat therefore has to
  // be the same request, not one with, say, a second payment method.
  expect(second).toEqual(first);

  await screen.click('Back to lease');
  await screen.click('Cancel reporting');
  await screen.click('Confirm');
  // A reason is required, so confirming without one ends nothing and the form stays open.
  expect(await screen.texts('error-message, .pkl-error')).toEqual(['Required field']);
  await type('Description', 'I move out');
  await screen.click('Confirm');
  // The offer to enable is back, so the view no longer sees a subscription.
  expect(await screen.texts('[data-test=enable]')).toEqual(['Enable rent reporting']);
});
