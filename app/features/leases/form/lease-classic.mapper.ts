/*
 * Turns the raw values of the one-page lease form, together with the lease they were opened from,
 * into the bodies that are sent. It keeps no state: each method works from its arguments alone.
 * Transactions fan out into rent, deposits and other charges, which take their shares and currency
 * from one common helper. The order of the spreads carries the rules: stored values lie at the
 * bottom, form values go over them, and what is worked out here comes last and wins.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { hasDueDay } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { LeaseInvoicingType, LeaseType } from '../api/lease';
import { LeaseSplitHelper } from '../api/lease-split.helper';
import type {
  LandlordLease,
  LeaseDeposit,
  LeaseNotificationBody,
  LeaseOtherCharge,
  LeaseRent,
  LeaseResidentBody,
  LeaseSplit,
  LeaseTransactions,
} from '../api/lease-write';
import type { LeaseSplitRow } from '../shared/lease-split.form';
import type { LeaseClassicDepositGroup } from './models/lease-classic-deposit.form';
import type { LeaseClassicLateFeeForm } from './models/lease-classic-late-fee.form';
import type { LeaseClassicOtherTransactionGroup } from './models/lease-classic-other-transaction.form';
import type { LeaseClassicPropertyForm } from './models/lease-classic-property.form';
import type { LeaseClassicTransactionForm } from './models/lease-classic-transaction.form';

type Raw<Form extends { formGroup: { getRawValue(): unknown } }> = ReturnType<Form['formGroup']['getRawValue']>;
type RawProperty = Raw<LeaseClassicPropertyForm>;
type RawShares = readonly ReturnType<LeaseSplitRow['getRawValue']>[];

/**
 * Lies under the stored rent, so a value that the lease already has replaces the one here. A lease
 * without a rent has null there, and spreading null adds nothing.
 */
const rentBase = {
  is_recurring: true,
  account_id: TransactionAccount.IncomeRent,
  is_system: true,
  can_remove: false,
  disable_recurring: false,
};

/** What the host gets of the one-page form. */
export class LeaseClassicMapper {
  /**
   * The raw value also holds disabled controls, so an end date left from a fixed term would still
   * be in it. That is why a lease from month to month gets null here.
   */
  static getPropertyTenantData(raw: RawProperty): LeaseResidentBody {
    return {
      ...raw,
      rent_to: raw.lease_type === LeaseType.MonthToMonth ? null : raw.rent_to,
      roommate_invoicing_type: LeaseClassicMapper.getInvoicingType(raw),
    } as LeaseResidentBody;
  }

  /** There is only a choice among several tenants. */
  static getInvoicingType({
    residents,
    additional_occupants,
    roommate_invoicing_type,
  }: Pick<RawProperty, 'residents' | 'additional_occupants' | 'roommate_invoicing_type'>): LeaseInvoicingType {
    // With one tenant the form's own value is ignored: one dependent makes it Separated, none
    // makes it Combined.
    if (residents.length > 1) return roommate_invoicing_type;
    return additional_occupants.length ? LeaseInvoicingType.Separated : LeaseInvoicingType.Combined;
  }

  static getTransactionData(lease: LandlordLease, raw: Raw<LeaseClassicTransactionForm>): LeaseTransactions {
    return {
      rent: LeaseClassicMapper.getRent(lease, raw.rent),
      deposits: LeaseClassicMapper.getTransactionDeposits(lease, raw.deposits),
      additional: LeaseClassicMapper.getOtherTransactions(lease, raw.additional),
    };
  }

  /** Posted ones come first, as they are. */
  static getTransactionDeposits(lease: LandlordLease, rows: Raw<{ formGroup: LeaseClassicDepositGroup }>[]): LeaseDeposit[] {
    // Posted deposits are read from the lease, as the form has rows only for the others. A stored
    // deposit that isn't posted and whose row was removed is therefore missing from the result.
    const posted = lease.lease_transactions.deposits.filter(({ is_posted }) => is_posted);
    return [...posted, ...rows.map((row) => ({ ...row, ...LeaseClassicMapper.getShared(lease, row) }) as LeaseDeposit)];
  }

  /**
   * Fields without a control, such as details, survive from the stored charge, matched by id. A
   * period of 0 means posted once, so the charge isn't recurring.
   */
  static getOtherTransactions(lease: LandlordLease, rows: Raw<{ formGroup: LeaseClassicOtherTransactionGroup }>[]): LeaseOtherCharge[] {
    return rows.map((row) => {
      // Without the check of id, two null ids would both become 0 and match. Number lets "8" find
      // 8.
      const stored = lease.lease_transactions.additional.find(({ id }) => id && Number(id) === Number(row.id));
      return {
        ...stored,
        ...row,
        ...LeaseClassicMapper.getShared(lease, row),
        day: hasDueDay(row.period) ? row.day : null,
        is_recurring: row.period !== 0,
        property_id: lease.property_id,
      } as LeaseOtherCharge;
    });
  }

  /** Stored shares go as they are, and new ones without an id. */
  static getTransactionSplit(split: RawShares): LeaseSplit[] {
    return split.map(({ id, amount, client_id }) => ({ ...(id && { id }), amount, client_id }) as LeaseSplit);
  }

  static getLateFeeData(value: LeaseClassicLateFeeForm['formGroup']['value'], lease_type: LeaseType): LeaseNotificationBody {
    const { from_first_rent, from_going_rent } = value.management_fee_settings ?? {};
    return {
      ...value,
      lease_type,
      management_fee_enabled: !!(from_first_rent?.activate || from_going_rent?.activate),
    } as LeaseNotificationBody;
  }

  /**
   * Keeps the stored id and other stored fields under what the form says.
   */
  private static getRent(lease: LandlordLease, raw: Raw<LeaseClassicTransactionForm>['rent']): LeaseRent {
    const stored = lease.lease_transactions.rent;
    // A rent that is switched off leaves before the form values are spread, so an empty amount or
    // stale shares in the form can't get into the body.
    if (raw.is_zero) return { ...rentBase, ...stored, period: RecurrenceFrequency.Frequency1month, amount: 0, is_zero: true };
    return {
      ...rentBase,
      ...stored,
      ...raw,
      ...LeaseClassicMapper.getShared(lease, raw),
      day: hasDueDay(raw.period) ? raw.day : null,
      property_id: lease.property_id,
    } as LeaseRent;
  }

  /**
   * Spread after the row, so its split replaces the raw one. Where the lease can't be split, the
   * list is empty even if the form still has shares.
   */
  private static getShared(lease: LandlordLease, { split }: { split: RawShares }) {
    return {
      split: LeaseSplitHelper.canSplit(lease) ? LeaseClassicMapper.getTransactionSplit(split) : [],
      currency: lease.property.currency,
    };
  }
}
