/*
 * Checks the two services that answer questions about an account's gateways, with a store that
 * holds only UserState. The first table sets a user and expects the landlord's answers or the
 * thrown error. The second hands the payments over as an argument, so it sets no user.
 */
import { TestBed } from '@angular/core/testing';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { SetUser, UserState } from '@app/core/user/user.state';
import { Store, provideStore } from '@ngxs/store';
import { PaymentGateway } from './payment-gateway';
import { PaymentGatewayService } from './payment-gateway.service';
import { UserPaymentsService } from './user-payments.service';

const { Stripe, StripeConnect } = PaymentGateway;
/**
 * Only `stripe_connect` is in here, so the question about `Stripe` has to come back false.
 */
const master = { id: 1, role: UserRole.Landlord, payments: { gateway: { stripe_connect: { is_active: true, status: 'active' } } } };

it.each([
  ["a team member has the landlord's payments", { id: 2, role: UserRole.LandlordAdmin, master }, [true, false, 'active']],
  ['staff have none', { id: 3, role: UserRole.Support }, undefined],
])('%s', (_what, user, expected) => {
  TestBed.configureTestingModule({ providers: [provideStore([UserState])] });
  TestBed.inject(Store).dispatch(new SetUser(user as User));
  const payments = TestBed.inject(UserPaymentsService);
  // A function and not its result, because `toThrow` has to make the call itself.
  const ask = () => [
    payments.isPaymentsActive(StripeConnect),
    payments.isPaymentsEnabled(Stripe),
    payments.getPaymentsStatus(StripeConnect),
  ];
  if (expected) expect(ask()).toEqual(expected);
  else expect(ask).toThrow('You can not access payments because admin roles does not have them');
});

// With both active and only StripeConnect asked about, Stripe is left over: not the only one, and
// there are others. With none active, both answers are false.
it.each([
  [[StripeConnect], [StripeConnect], true, false],
  [[StripeConnect, Stripe], [StripeConnect], false, true],
  [[StripeConnect, Stripe], [StripeConnect, Stripe], true, false],
  [[], [Stripe], false, false],
])('of %j, %j are the only active ones: %s, and there are others: %s', (active, asked, isOnly, hasOthers) => {
  TestBed.configureTestingModule({ providers: [provideStore([UserState])] });
  const service = TestBed.inject(PaymentGatewayService);
  const payments = { gateway: Object.fromEntries(active.map((gateway) => [gateway, { is_active: true, currencies: ['USD'] }])) };
  expect([service.isActiveOnly(asked, payments), service.isActiveOtherThan(asked, payments)]).toEqual([isOnly, hasOthers]);
  expect([service.isCurrencyAvailable('USD', payments), service.isCurrencyAvailable('GBP', payments)]).toEqual([active.length > 0, false]);
});
