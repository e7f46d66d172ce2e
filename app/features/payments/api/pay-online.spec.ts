/*
 * Runs `canPayOnline` against a real user state, with an empty object in place of the checkout,
 * since no case starts a payment. Each row holds a title, the arguments for `rulesFor`, the
 * invoices and the expected outcome: true, a code without its prefix, or null for hidden.
 */
import { TestBed } from '@angular/core/testing';
import type { Transaction } from '@app/features/accounting/transaction/api/transaction';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { AuthData, User, UserPayments } from '@app/core/user/user';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { SetAuthData, SetUser, UserState } from '@app/core/user/user.state';
import { Store, provideStore } from '@ngxs/store';
import { CheckoutService } from './checkout.service';
import { PayOnlineService } from './pay-online.service';

/**
 * Idle and active accounts differ in `is_active` alone. Both are allowed and take USD, so an idle
 * landlord still has a candidate gateway and gets a reason instead of a hidden action.
 */
const entry = { gateway: 'stripe_connect', is_allowed: true, currencies: ['USD'] };
const active: UserPayments = { gateway: { stripe_connect: { ...entry, is_active: true } } };
const idle: UserPayments = { gateway: { stripe_connect: { ...entry, is_active: false } } };

/**
 * By default 100 USD, unpaid, owed to account 2, which takes payments. Overrides replace whole
 * top-level fields, so a new `user` must bring its own payments.
 */
const rent = (more: object = {}) =>
  ({
    id: '1',
    balance: 100,
    currency: 'USD',
    status: TransactionStatus.Unpaid,
    category: TransactionCategory.Income,
    user_id: 2,
    user: { meta: { payments: active } },
    ...more,
  }) as unknown as Transaction;

/**
 * The receiver's payments sit under `real_user` here, the other place where the service looks for
 * them. The role isn't a tenant's, because a landlord's bill to a tenant is hidden.
 */
const bill = (payments: UserPayments, role = UserClientRole.Professional) =>
  rent({ category: TransactionCategory.Expense, client: { role, real_user: { meta: { payments } } } });

/**
 * `payments` are those of the current user, with id 1. The single contact, id 2, is always active,
 * and only its blocked methods vary; an invoice with another `user_id` therefore finds no contact.
 */
function rulesFor(role: UserRole, payments = idle, blocked: object | null = null): PayOnlineService {
  TestBed.configureTestingModule({ providers: [provideStore([UserState]), { provide: CheckoutService, useValue: {} }] });
  const contacts = [{ user_id: 2, user: { id: 2, name: 'Marcus' }, payments: active, blocked_payments: blocked }] as AuthData['contacts'];
  // Nothing awaits the dispatch: the cases count on the state being set by the time it returns.
  TestBed.inject(Store).dispatch([new SetUser({ id: 1, role, payments } as User), new SetAuthData({ contacts })]);
  return TestBed.inject(PayOnlineService);
}

/**
 * Both methods must be blocked to close the gateway; with the card alone blocked, the rent can
 * still be paid.
 */
const both = { stripe_connect: { card: true, bank_account: true } };

it.each<[string, Parameters<typeof rulesFor>, Transaction[], boolean | string | null]>([
  ['a tenant pays the rent', [UserRole.Tenant], [rent()], true],
  ['nothing is left to pay', [UserRole.Tenant], [rent({ balance: 0, status: TransactionStatus.Paid })], null],
  ['the landlord takes none', [UserRole.Tenant], [rent({ user: { meta: { payments: idle } } })], 'receiver_no_available_payments'],
  ['the landlord blocks all methods', [UserRole.Tenant, idle, both], [rent()], 'blocked_payment'],
  ['the landlord blocks one', [UserRole.Tenant, idle, { stripe_connect: { card: true } }], [rent()], true],
  ['a stranger is owed', [UserRole.Tenant], [rent({ user_id: 3 })], null],
  ['half a dollar is too little', [UserRole.Tenant], [rent({ balance: 0.3 }), rent({ balance: 0.2 })], 'min_amount'],
  ['a cent more is enough', [UserRole.Tenant], [rent({ balance: 0.3 }), rent({ balance: 0.21 })], true],
  ['what is paid hinders nothing', [UserRole.Tenant], [rent({ balance: 0 }), rent()], true],
  ['a landlord sees the rent', [UserRole.Landlord, active], [rent()], null],
  ['a landlord pays a bill', [UserRole.Landlord, active], [bill(active)], true],
  ['a landlord without an account of their own', [UserRole.Landlord, idle], [bill(active)], 'payer_no_available_payments'],
  ['a landlord returns a deposit', [UserRole.Landlord, active], [bill(active, UserClientRole.Tenant)], null],
])('%s', (_what, who, transactions, expected) => {
  const { allowed, code } = rulesFor(...who).canPayOnline(transactions);
  expect(allowed || (code?.replace('can_pay_online:', '') ?? null)).toBe(expected);
});
