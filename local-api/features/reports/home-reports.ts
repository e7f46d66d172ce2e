/*
 * Defines the reports about units, leases and held deposits, together with columns that other
 * reports can share. Row functions put ids and amounts on plain lines, and columns turn those into
 * text or money later through the call they are given. Lease lines come from toLine, and helpers
 * such as rentOf and owedOf work out their figures from the lease when a column asks. The row
 * functions here ignore the form's values; filtering by them is left to whoever asks for the rows.
 */
import { sum } from '@app/core/model/money';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { LeaseType } from '@app/features/leases/api/lease';
import { leaseStatusI18n, leaseTypeI18n } from '@app/features/leases/api/lease-labels';
import { bathroomsOf, bedroomsOf } from '@app/features/properties/shared/unit-texts';
import { ReportGenerateOptionalColumn as Optional } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import { MeasurementConverter } from '@app/ui/forms/controls/measurement-converter';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { squareSymbol } from '@app/ui/services/text/square-symbol';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { accounts } from '../accounting/accounts';
import { figuresOf } from '../accounting/figures';
import { heldIn, isDeposit } from '../accounting/held';
import { type TransactionRow, recurringTable } from '../accounting/rows';
import { isOwed } from '../accounting/statistics';
import { transactions } from '../accounting/transactions';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { phoneText } from '../contacts/phone-text';
import { endOf, isRunning, statusOf } from '../leases/lease-status';
import { type LeaseRow, leases, withRenewed } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { ownerships } from '../properties/ownership';
import { fullAddress, properties, units } from '../properties/properties';
import { type GeneratedColumn, type GeneratedRow, generatedReport } from './generated.part';

/**
 * A client that this call may not see is left out without a sign, so texts built on this can name
 * fewer people than client_ids holds.
 */
const peopleOf = ({ client_ids }: GeneratedRow, call: Call) => client_ids.flatMap((id) => call.seen(clients, id) ?? []);
export const tenants = (row: GeneratedRow, call: Call): string => peopleOf(row, call).map(nameOf).join(', ');
export const property: GeneratedColumn<GeneratedRow> = {
  title: 'Property',
  value: ({ property_id }, call) => call.seen(properties, property_id)?.name,
};
export const unit: GeneratedColumn<GeneratedRow> = { title: 'Unit', value: ({ unit_id }, call) => call.seen(units, unit_id)?.name };

/**
 * Typed on the general row, so that reports with different lines can spread these into their
 * optional columns.
 */
export const contacts = {
  [Optional.TenantEmail]: {
    value: (row: GeneratedRow, call: Call) =>
      peopleOf(row, call)
        .flatMap(({ email }) => email ?? [])
        .join(', '),
  },
  [Optional.PropertyAddress]: {
    value: ({ property_id }: GeneratedRow, call: Call) => {
      const home = call.seen(properties, property_id);
      return home && fullAddress(home);
    },
  },
};

interface LeaseLine extends GeneratedRow {
  /**
   * Missing for a vacant unit, so columns must cope without it.
   */
  readonly lease?: LeaseRow;
}

/**
 * The property has to exist, since the currency comes from it. It is read from the store directly,
 * so the line doesn't depend on whether the viewer may see the property.
 */
const toLine = (lease: LeaseRow, call: Call): LeaseLine => ({
  lease,
  lease_id: lease.id,
  property_id: lease.property_id,
  unit_id: lease.unit_id,
  client_ids: tenantsOf(lease, call.store),
  currency: call.store.find(properties, lease.property_id)!.currency,
});

/**
 * Takes the first recurring rent of the lease that is neither switched off nor ended. Undefined
 * for a vacant unit or a lease without such a rent, which leaves the cell empty.
 */
const rentOf = ({ lease }: LeaseLine, { store }: Call) =>
  lease && store.by(recurringTable, 'lease_id', lease.id).find(({ ended_on, is_off, is_rent }) => is_rent && !is_off && !ended_on);

/** Debts from before a renewal are still owed. */
const invoicesOf = ({ lease }: LeaseLine, call: Call) =>
  lease ? withRenewed(lease, call.store).flatMap(({ id }) => call.rowsBy(transactions, 'lease_id', id)) : [];
/**
 * Null for a vacant unit, so that it shows no amount. Deposits taken under leases before a renewal
 * count as well, because invoicesOf follows the chain of renewals.
 */
const depositOf = (line: LeaseLine, call: Call): number | null =>
  line.lease ? sum(heldIn(invoicesOf(line, call).filter(isDeposit), call.store).map(({ balance }) => balance)) : null;
/**
 * Adds up what is still open on each owed invoice, taken from its current figures and not from its
 * original amount.
 */
const owedOf = (line: LeaseLine, call: Call): number | null =>
  line.lease
    ? sum(
        invoicesOf(line, call)
          .filter(isOwed)
          .map((invoice) => figuresOf(invoice, call.store).balance),
      )
    : null;

const start: GeneratedColumn<LeaseLine> = { title: 'Start', kind: 'day', value: ({ lease }) => lease?.rent_from };
const end: GeneratedColumn<LeaseLine> = { title: 'End', kind: 'day', value: ({ lease }) => lease && endOf(lease) };
/**
 * Columns made here are added up in totals. A report that doesn't want that has to switch isSummed
 * off, as the lease statement does for the rent.
 */
const money = (title: string, value: GeneratedColumn<LeaseLine>['value']): GeneratedColumn<LeaseLine> => ({
  title,
  value,
  kind: 'money',
  isSummed: true,
});
const rent = money('Rent', (line, call) => rentOf(line, call)?.amount);

const leaseColumns = {
  [Optional.LeaseNumber]: { value: ({ lease }: LeaseLine) => lease?.name },
  [Optional.LeaseType]: { value: ({ lease }: LeaseLine) => lease && leaseTypeI18n[lease.lease_type] },
};

/** "12 months". */
function durationOf({ lease }: LeaseLine): string | undefined {
  if (!lease) return undefined;
  const last = endOf(lease);
  // The missing end decides this, not the lease's own type: a lease without a last day is called
  // month to month.
  if (!last) return leaseTypeI18n[LeaseType.MonthToMonth];
  // The last day belongs to the lease, so it is counted up to the day after. From January 1 to
  // December 31 gives 12 months; without the added day it would be 11 months and some days, shown
  // as "11 months".
  const { months, days } = DateTime.fromISO(addDays(last, 1)).diff(DateTime.fromISO(lease.rent_from), ['months', 'days']);
  // Days appear only when there isn't one full month. 12 months and 10 days become "12 months",
  // while 20 days stay "20 days".
  return months
    ? `${months} ${pluralForm(months, { single: 'month', plural: 'months' })}`
    : `${days} ${pluralForm(days, { single: 'day', plural: 'days' })}`;
}

const homeColumns = {
  [Optional.Rooms]: {
    value: ({ unit_id }: LeaseLine, call: Call) => {
      const home = call.seen(units, unit_id);
      // Without a visible unit both stay undefined, the filter below drops them and the text is
      // empty. The same filter leaves out one that is missing while the other is shown.
      const [beds, baths] = home ? [bedroomsOf(home), bathroomsOf(home)] : [];
      return [beds && `Bedrooms: ${beds}`, baths && `Bathrooms: ${baths}`].filter(Boolean).join(', ');
    },
  },
  [Optional.Size]: {
    value: ({ unit_id }: LeaseLine, call: Call) => {
      // The viewer's measurement is given to both the converter and the symbol, so the number and
      // its unit agree. No area gives no symbol either.
      const area = MeasurementConverter.metersToFeet(call.seen(units, unit_id)?.size, call.me.measurement);
      return area && `${area} ${squareSymbol(call.me.measurement)}`;
    },
  },
  [Optional.Owner]: {
    // Collects the owners from all ownership records of the property and leaves out those the
    // viewer may not see.
    value: ({ property_id }: LeaseLine, call: Call) =>
      call.store
        .by(ownerships, 'property_id', property_id!)
        .flatMap(({ owners }) => owners.flatMap(({ owner_id }) => call.seen(clients, owner_id) ?? []))
        .map(nameOf)
        .join(', '),
  },
};

/** Each unit once, whether somebody lives there or not. */
export const rentRoll = generatedReport<LeaseLine>(ReportType.RentRoll, {
  values: ['property_id', 'unit_id', 'owner_id'],
  rows: (_values, call) =>
    call.rows(units).flatMap((home): LeaseLine[] => {
      // Units of an archived property, or of one that this call can't see, give no line at all,
      // not even a vacant one.
      const house = call.seen(properties, home.property_id);
      if (!house || house.archived_at) return [];
      // Ended and future leases don't make a unit let unless isRunning says so. Each running lease
      // gives a line of its own.
      const found = call.rowsBy(leases, 'unit_id', home.id).filter((lease) => isRunning(lease, call));
      // Carries the property's currency although there is no money on it, so it has the same basic
      // fields as a let line.
      const vacant = { property_id: house.id, unit_id: home.id, client_ids: [], currency: house.currency };
      return found.length ? found.map((lease) => toLine(lease, call)) : [vacant];
    }),
  columns: [
    property,
    unit,
    { title: 'Tenant', value: (line, call) => (line.lease ? tenants(line, call) : 'Vacant') },
    start,
    end,
    { title: 'Charged', value: (line, call) => recurrenceFrequencyLabels[rentOf(line, call)?.period as RecurrenceFrequency] },
    rent,
    money('Deposit', depositOf),
    money('Balance', owedOf),
  ],
  optional: {
    ...leaseColumns,
    [Optional.LeaseDuration]: { value: durationOf },
    ...homeColumns,
    ...contacts,
    [Optional.TenantPhone]: {
      // The empty text that may come back for a phone is dropped along with undefined, which keeps
      // stray commas out of the list.
      value: (line, call) =>
        peopleOf(line, call)
          .flatMap(({ phone }) => phoneText(phone) || [])
          .join(', '),
    },
  },
  // Counts lines, not units: lines with a lease against all lines. Three let and one vacant give
  // "3 of 4".
  tell: (rows) => ({ 'Units let': `${rows.filter(({ lease }) => lease).length} of ${rows.length}` }),
  each: 'property_id',
});

export const leaseStatement = generatedReport<LeaseLine>(ReportType.LeaseStatement, {
  values: ['active_leases', 'property_id', 'unit_id'],
  // Holds the account's leases whatever their status. Ended ones are taken out later, if
  // active_leases is set.
  rows: (_values, call) =>
    call
      .rows(leases)
      .filter(({ accountId }) => accountId === call.me.accountId)
      .map((lease) => toLine(lease, call)),
  columns: [
    { title: 'Lease', value: ({ lease }) => lease?.name },
    property,
    unit,
    { title: 'Tenant', value: tenants },
    { title: 'Status', value: ({ lease }, call) => lease && leaseStatusI18n[statusOf(lease, call)] },
    start,
    end,
    { ...rent, isSummed: false },
  ],
  optional: { [Optional.LeaseType]: leaseColumns[Optional.LeaseType], ...contacts },
  group: ({ property_id }, call) => call.seen(properties, property_id)?.name,
});

interface HeldLine extends GeneratedRow {
  /**
   * The last invoice merged into the line, not the sole source of its balance.
   */
  readonly invoice: TransactionRow;
  readonly account_id: number;
  /**
   * The sum over all entries that share the line's key.
   */
  readonly balance: number;
}

/** What is held for each tenant now, by account. */
export const depositDetails = generatedReport<HeldLine>(ReportType.DepositDetails, {
  values: ['tenant_id', 'category_id', 'sub_category_id'],
  rows: (_values, call) => {
    // Void invoices are dropped before heldIn sees them, so they can't add to what is held.
    const invoices = call.rows(transactions).filter(({ accountId, is_void }) => accountId === call.me.accountId && !is_void);
    const lines = new Map<string, HeldLine>();
    for (const { balance, client_id, invoice } of heldIn(invoices, call.store)) {
      const { account_id, currency, property_id, unit_id } = invoice;
      // Entries that agree in all of these become one line. Currency is part of the key because
      // amounts in different currencies must not be added, and entries without a unit share an
      // empty place in it.
      const key = [client_id, account_id, currency, unit_id, invoice.is_public].join();
      // Zero for the first entry of a key. Entries of 500 and then 300 under one key end as a
      // single line of 800.
      const former = lines.get(key)?.balance ?? 0;
      // Replacing an entry keeps its first place in the Map, so lines stay in the order in which
      // their keys first appeared.
      lines.set(key, { invoice, account_id, currency, property_id, unit_id, client_ids: [client_id], balance: sum([former, balance]) });
    }
    return [...lines.values()];
  },
  columns: [
    { title: 'Tenant', value: tenants },
    { title: 'Account', value: ({ account_id }, { store }) => store.find(accounts, account_id)?.name },
    property,
    unit,
    { title: 'Held', kind: 'money', isSummed: true, value: ({ balance }) => balance },
  ],
  optional: contacts,
  group: ({ account_id }, { store }) => store.find(accounts, account_id)?.name,
});
