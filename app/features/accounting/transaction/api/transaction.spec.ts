/*
 * Checks the marks of statuses, the way from tabs to categories and back, the sort and fields of
 * queries, and how one invoice reads for viewers of different roles. The first groups call helpers
 * and queries directly. The last one provides a plain object as `UserService`, so that the two
 * services under test run their own code for each role in the table.
 */
import { TestBed } from '@angular/core/testing';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import type { Transaction } from './transaction';
import { TransactionExtendedStatusHelper, TransactionStatus } from './transaction-status';
import { TransactionItemQuery, TransactionListQuery } from './transaction-queries';
import { TransactionTab, TransactionTabHelper } from './transaction-tab';
import { TransactionUserAgentService } from './transaction-user-agent.service';
import { TransactionService } from './transaction.service';

const { Unpaid, Paid, Partial: Part, Pending, Void } = TransactionStatus;

// The "waive" row sets both flags to show that `is_overdue` doesn't get in the way of a void late
// fee.
it.each([
  [Part, { is_overdue: true }, 'overdue'],
  [Pending, { is_overdue: true }, Pending],
  [Paid, { is_overdue: true }, Paid],
  [Void, { is_latefee: true, is_overdue: true }, 'waive'],
  [Void, { is_overdue: true }, Void],
  [Unpaid, null, Unpaid],
])('shows status %s with %o as %s', (status, meta, shown) => {
  expect(TransactionExtendedStatusHelper.getExtendedStatus(status, meta)).toBe(shown);
});

it('leads from each tab to its categories and back', () => {
  // Taking the methods off the class works only as long as neither of them uses `this`.
  const { getTabByCategories, getCategoriesByTab } = TransactionTabHelper;
  // The tab for all makes the trip through undefined; an empty array would come back as the
  // expense tab.
  for (const tab of Object.values(TransactionTab)) expect(getTabByCategories(getCategoriesByTab(tab))).toBe(tab);
});

// The number is the last key, so rows that are equal in the first one still have a fixed order.
// Asking for "id" doesn't send it twice.
it.each([
  [undefined, ['-id']],
  ['id', ['-id']],
  ['-amount', ['-amount', '-id']],
] as const)('sorts by %s and then by number', (sort, sent) => {
  expect(new TransactionListQuery({ sort }).sort).toEqual(sent);
});

// Fields are replaced per type: `property` shrinks to the currency while `units` keeps its
// default. Includes are added at the end instead.
it('asks for one invoice without a sort, and lets given fields replace those of their type', () => {
  const query = new TransactionItemQuery({ fields: { property: ['currency'] }, include: ['clients'] });
  expect([query.sort, query.fields.property, query.fields.units, query.include.at(-1)]).toEqual([
    undefined,
    ['currency'],
    ['name'],
    'clients',
  ]);
});

/**
 * The viewer below has id 5 and is thus the payer. Neither `user_id` nor an id of `user` is given,
 * so the invoice isn't the viewer's own.
 */
const invoice = {
  category: 'income',
  user_payer_id: 5,
  status: Unpaid,
  account: { name: 'Rent' },
  client: { name: 'Ethan', real_user: { name: 'Ethan B.' } },
  user: { name: 'Olivia', role: 'admin' },
} as unknown as Transaction;

// The columns are role, stored category, category as read, name and side. For a tenant's refund,
// "received" and "own" are both false and therefore equal, which makes Olivia the payer, and the
// category turns into income.
it.each([
  [UserRole.Landlord, 'income', 'income', 'Ethan', 'payer'],
  [UserRole.LandlordAdmin, 'refund', 'refund', 'Ethan', 'payee'],
  [UserRole.Tenant, 'income', 'expense', 'Olivia', 'payee'],
  [UserRole.Tenant, 'refund', 'income', 'Olivia', 'payer'],
  [UserRole.Owner, 'expense', 'expense', 'Olivia', 'payer'],
  [UserRole.Professional, 'credits', 'credits', 'Olivia', 'payee'],
])('%s reads %s as %s, with %s as %s', (role, category, shown, name, type) => {
  const user = { id: 5, role };
  // The default is needed because the services ask both with a viewer and without one.
  const isLandlord = (viewer: { role?: string } = user) => [UserRole.Landlord, UserRole.LandlordAdmin].includes(viewer.role as UserRole);
  const userService = { user: () => user, isLandlordStack: isLandlord, isAdmin: () => false, masterOrSelf: () => user };
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: userService }] });
  const transaction = { ...invoice, category } as Transaction;
  const service = TestBed.inject(TransactionService);
  expect(service.getCategoryByUser(transaction)).toBe(shown);
  expect(service.getClientByUser(transaction)).toMatchObject({ name });
  expect(TestBed.inject(TransactionUserAgentService).getCounterparty(transaction)).toMatchObject({ name, type });
  // The category as read decides, not the stored one: a refund is "Deposit return" for the
  // landlord's side but stays "Rent" for a tenant, who reads it as income.
  expect(service.getAccountName(transaction)).toBe(shown === 'refund' ? 'Deposit return' : 'Rent');
  // Service pros keep the invoices for jobs of their own.
  const own = { ...transaction, user_id: 5, user: { id: '5' } } as Transaction;
  // Ids are compared as strings, so "5" matches the viewer's 5. The stored category then stays,
  // and the other side is the client, whatever the role.
  expect([service.getCategoryByUser(own), service.getClientByUser(own)]).toMatchObject([category, { name: 'Ethan' }]);
  // With payer 6 an expense is no longer the viewer's to pay, so the owner reads it as income. The
  // other rows don't depend on the payer.
  const someoneElse = service.getCategoryByUser({ ...transaction, user_payer_id: 6 });
  expect(someoneElse).toBe(category === 'expense' ? 'income' : shown);
});
