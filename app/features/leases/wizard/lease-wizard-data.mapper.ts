/*
 * Turns the wizard's form into the request bodies for the tenants, transactions and late fee
 * categories. The public methods take the lease terms from one shared place, so dates and lease
 * type can't differ between bodies. Rent and deposits are built separately, but both get their
 * shares per tenant from the same split. It keeps no state and leaves the form unchanged.
 */
import { type LeaseDateService } from '@app/features/accounting/recurring/api/lease-date.service';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { LeaseInvoicingType, LeaseType } from '../api/lease';
import type {
  LeaseDeposit,
  LeaseNotificationBody,
  LeaseRent,
  LeaseResidentBody,
  LeaseSplit,
  LeaseTransactionBody,
} from '../api/lease-write';
import type { LeaseWizardForm } from './lease-wizard.form';

/** What the host gets of the wizard, part by part. */
export class LeaseWizardDataMapper {
  static getPropertyTenantData(form: LeaseWizardForm): LeaseResidentBody {
    return {
      ...LeaseWizardDataMapper.getTerms(form),
      ...form.home.getRawValue(),
      residents: form.residents.formGroup.getRawValue().residents,
    } as LeaseResidentBody;
  }

  /**
   * convert_type_after_end goes out as 1 or 0. It is 1 only for a fixed lease with isConverted
   * set; month-to-month gives 0 even if isConverted is still true from before.
   */
  static getTransactionData(form: LeaseWizardForm, leaseDateService: LeaseDateService): LeaseTransactionBody {
    return {
      ...LeaseWizardDataMapper.getTerms(form),
      convert_type_after_end: Number(!form.rent.value.is_month_to_month && !!form.isConverted.value),
      lease_transactions: {
        rent: LeaseWizardDataMapper.getRent(form, leaseDateService),
        deposits: LeaseWizardDataMapper.getDeposits(form),
      },
    };
  }

  /**
   * Takes only the lease type from the terms; the dates and the invoicing type stay out of this
   * body.
   */
  static getLateFeeData(form: LeaseWizardForm): LeaseNotificationBody {
    const { late_fee_settings, late_fee_grace_period } = form.lateFee.formGroup.value;
    return { lease_type: LeaseWizardDataMapper.getTerms(form).lease_type, late_fee_settings, late_fee_grace_period };
  }

  /**
   * A month-to-month lease sends null as its end, even when the form still holds an end date that
   * was entered before the switch was turned on.
   */
  private static getTerms({ rent, isSeparated }: LeaseWizardForm) {
    const { is_month_to_month, rent_from, rent_to } = rent.getRawValue();
    return {
      rent_from: rent_from!,
      rent_to: is_month_to_month ? null : rent_to,
      lease_type: is_month_to_month ? LeaseType.MonthToMonth : LeaseType.Fixed,
      roommate_invoicing_type: isSeparated ? LeaseInvoicingType.Separated : LeaseInvoicingType.Combined,
    };
  }

  /**
   * Without rent the body is just is_zero, whatever amount the form still holds. Otherwise the
   * first invoice falls on the lease start, and the due day is worked out from that same date and
   * the period.
   */
  private static getRent(form: LeaseWizardForm, leaseDateService: LeaseDateService): LeaseRent {
    if (!form.hasRent.value) return { is_zero: true };
    const { amount, period, rent_from } = form.rent.getRawValue();
    return {
      is_zero: false,
      is_system: true,
      is_recurring: true,
      can_remove: false,
      disable_recurring: false,
      account_id: TransactionAccount.IncomeRent,
      amount: amount!,
      period,
      invoice_date: rent_from,
      day: leaseDateService.getDueDay(period, rent_from),
      split: LeaseWizardDataMapper.getSplit(form, form.rentShares),
    };
  }

  /**
   * account_temp_id belongs to the account picker and is taken out of what is sent. The deposit
   * from the form comes first, and furtherDeposits follow unchanged.
   */
  private static getDeposits(form: LeaseWizardForm): LeaseDeposit[] {
    if (!form.hasDeposit.value) return [];
    const { account_temp_id: _chosen, ...deposit } = form.deposit.getRawValue();
    const first = { ...deposit, split: LeaseWizardDataMapper.getSplit(form, form.depositShares) } as LeaseDeposit;
    return [first, ...form.furtherDeposits];
  }

  /**
   * Combined invoicing gives an empty list. Separated invoicing gives one entry per row, so rows
   * of 600 and 400 become two entries, each with its client_id.
   */
  private static getSplit({ isSeparated }: LeaseWizardForm, shares: LeaseWizardForm['rentShares']): LeaseSplit[] {
    return isSeparated ? shares.getRawValue().split.map(({ amount, client_id }) => ({ amount: amount!, client_id })) : [];
  }
}
