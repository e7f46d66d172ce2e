/*
 * Seeds what paying needs in the local API: merchant settings, accounts for small charges, open
 * invoices, a tenant's contact with a second landlord, and a blocked way to pay. The rows refer to
 * each other, and to seeds of other features, by fixed ids, so an id must be changed everywhere at
 * once. Invoices spread `plainInvoice` first and set their own fields over it, and their dates are
 * counted in days from the seeding, so that what is overdue stays overdue.
 */
import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
  TransactionAccountType,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { FeeSettings } from '@app/features/payments/api/payment-fee';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { StripeConnectAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { seeds } from '../../core/feature';
import { accounts } from '../accounting/accounts';
import { plainInvoice } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { merchants, usualFees } from '../accounts/merchants';
import { clients } from '../contacts/clients';
import { clientOf } from '../contacts/seeded-client';
import { leases } from '../leases/leases';
import { publishableKey } from '../payment-provider/provider';
import { blockedPayments } from './blocked-payments';

/**
 * These are ids of users, and they also serve as `accountId` in the rows below.
 */
const PM = 2;
const PRO = 6;
/** Grace Whitfield. Henry Lowell, to whom the same home belongs, takes nothing online. */
const OWNER = 5;
/** Takes payments by an account of his own at the provider. */
const MERCHANT = 12;

/**
 * The usual fees, except that the receiver bears them for both kinds of payment.
 */
const borneByReceiver: FeeSettings = { ...usualFees, charge_responsible: 'receiver', ach_responsible: 'receiver' };

/**
 * User 12 has two rows, one for each gateway: his own Stripe account is active, while
 * StripeConnect is not allowed. The currency is the same for all, so `map` adds it at the end.
 */
export const merchantSeeds = seeds(merchants, () =>
  [
    { id: 1, userId: PM, fees: usualFees, gateway: PaymentGateway.StripeConnect, status: StripeConnectAccountStatus.Verified },
    { id: 2, userId: PRO, fees: borneByReceiver, gateway: PaymentGateway.StripeConnect, status: StripeConnectAccountStatus.Verified },
    { id: 5, userId: OWNER, fees: borneByReceiver, gateway: PaymentGateway.StripeConnect, status: StripeConnectAccountStatus.Verified },
    {
      id: 3,
      userId: MERCHANT,
      fees: usualFees,
      gateway: PaymentGateway.Stripe,
      status: PaymentGatewayStatus.Active,
      config: { country: 'US', pk: `${publishableKey('merchant')}_of_rafael_costa`, sk: 'sk_local_merchant_of_rafael_costa' },
    },
    { id: 4, userId: MERCHANT, fees: usualFees, gateway: PaymentGateway.StripeConnect, status: PaymentGatewayStatus.NotAllowed },
  ].map((row) => ({ ...row, currencies: ['USD'] })),
);

/**
 * The three people are ids of client rows, not of users: they go into `client_ids` and `clientId`.
 */
const DIEGO = 205;
const ETHAN = 211;
const NAOMI = 212;
/**
 * The id of a lease: `owedSeeds` looks it up in `leases` and takes the property and the unit from
 * there.
 */
const OAK_HOUSE = 10101;

/** Reed Property Management tells small charges apart. */
const PET_FEE = 90_100;
/**
 * The numbers must follow the order of the names in `chargeSeeds`, which counts up from PET_FEE:
 * 'Water' at index 1 gets 90100 + 1 = 90101. Names in another order would book charges to the
 * wrong accounts.
 */
const WATER = 90_101;
const PARKING = 90_102;
const TRASH = 90_103;

/**
 * The ids 90100 to 90199 are set apart for these accounts; four are in use.
 */
export const chargeSeeds = seeds(accounts, [PET_FEE, PET_FEE + 99], () =>
  ['Pet fee', 'Water', 'Parking', 'Trash'].map((name, index) => ({
    id: PET_FEE + index,
    name,
    type: TransactionAccountType.Income,
    sections: [Section.PropertyIncome],
    parent_id: Account.IncomeTenantChargesAndFees,
    accountId: PM,
    can_be_hidden: false,
  })),
);

/** What Ethan owes for Oak House beside his rent: amount, account, description, and in how many days it is due. */
const owed: readonly (readonly [amount: number, account: number, details: string, due: number])[] = [
  [100, Account.IncomeRent, 'Rent', -20],
  [25, Account.IncomeLatePaymentFee, 'Late fee', -20],
  [30, PET_FEE, 'Pet fee', -20],
  [0.3, WATER, 'Water', -20],
  [0.2, PARKING, 'Parking', -20],
  [0.21, TRASH, 'Trash', -20],
  [1200, Account.IncomeMaintenanceRepairs, 'Repairs', 20],
];

/**
 * Has to lie within the range of `payerSeeds`, 96000 to 96099.
 */
const ETHAN_AT_MERCHANT = 96_001;

/**
 * A second client row for Ethan, beside 211 at the manager. `payerContacts` searches by
 * `relation_id`, so account 4 finds this landlord among those whom it can pay.
 */
export const payerSeeds = seeds(clients, [96_000, 96_099], (seeded) => [
  clientOf(seeded)(ETHAN_AT_MERCHANT, MERCHANT, UserClientRole.Tenant, 'Ethan Brooks', {
    status: ContactStatus.Accepted,
    email: 'tenant@demo.test',
    relation_id: 4,
  }),
]);

/**
 * Three seeds share the table of transactions, each with a range of its own: 9800 to 9889, 9890 to
 * 9899 and 9900 to 9949. The pairs mix numbers and strings, so `Number` and `String` give each
 * field back its type.
 */
export const merchantInvoiceSeeds = seeds(transactions, [9900, 9949], (seeded) =>
  [
    [45, 'Storage room'],
    [60, 'Garage'],
  ].map(([amount, details], index) => ({
    ...plainInvoice,
    id: 9900 + index,
    accountId: MERCHANT,
    section: Section.GeneralIncome,
    category: TransactionCategory.Income,
    account_id: Account.IncomeGeneral,
    amount: Number(amount),
    details: String(details),
    date: seeded.day(5),
    created_at: seeded.time(-5),
    client_ids: [ETHAN_AT_MERCHANT],
    currency: 'USD',
    property_id: null,
    unit_id: null,
    lease_id: null,
  })),
);

/** Naomi pays by bank account alone. */
export const blockedSeeds = seeds(blockedPayments, () => [
  { id: 1, clientId: NAOMI, blocked: { [PaymentGateway.StripeConnect]: { card: true } } },
]);

/** What the manager owes Diego Moreno, who takes payments online. */
export const billSeeds = seeds(transactions, [9890, 9899], (seeded) => [
  {
    ...plainInvoice,
    id: 9890,
    accountId: PM,
    section: Section.GeneralExpense,
    category: TransactionCategory.Expense,
    account_id: Account.ExpenseGeneral,
    amount: 80,
    details: 'Advice on the boiler of the office',
    date: seeded.day(9),
    created_at: seeded.time(-4),
    client_ids: [DIEGO],
    currency: 'USD',
    property_id: null,
    unit_id: null,
    lease_id: null,
  },
]);

export const owedSeeds = seeds(transactions, [9800, 9889], (seeded) => {
  const lease = seeded.find(leases, OAK_HOUSE);
  // Property, unit and lease are all copied from the lease, so without it no invoice is seeded.
  if (!lease) return [];
  // The place in `owed` makes the id: rent is 9800, the pet fee 9802, and paying-owners.spec.ts
  // relies on both. New charges belong at the end. The six overdue ones come to 155.71, and the
  // repairs of 1200 are due later.
  return owed.map(([amount, account_id, details, due], index) => ({
    ...plainInvoice,
    id: 9800 + index,
    accountId: PM,
    section: Section.PropertyIncome,
    category: TransactionCategory.Income,
    account_id,
    amount,
    details,
    date: seeded.day(due),
    created_at: seeded.time(-25),
    client_ids: [ETHAN],
    currency: 'USD',
    property_id: lease.property_id,
    unit_id: lease.unit_id,
    lease_id: lease.id,
  }));
});
