/*
 * Holds the answers of the wizard and the rules between them. Subscriptions made in the
 * constructor pass an answer on to what depends on it: they disable fields that no longer apply,
 * fill in a date or clear late fees. Chosen tenants enter through `setClients`, which also gives
 * the shares their rows. `setFromLease` restores a draft through the same controls, so it relies
 * on those subscriptions, and its order of calls matters.
 */
import { signal } from '@angular/core';
import { type AbstractControl, FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { type DateTime } from '@app/ui/services/dates/date-time';
import { LateFeeHelper } from '../api/late-fee';
import { LeaseInvoicingType, LeaseType } from '../api/lease';
import type { LandlordLease, LeaseDeposit, LeaseSplit, LeaseTenant } from '../api/lease-write';
import { amountControl, followAmount, setPayers } from '../form/models/charge';
import { LeaseWizardLateFeeForm } from '../shared/late-fee.form';
import { LeaseResidentsForm } from '../shared/lease-residents.form';
import { type LeaseSplitRow, splitValidator } from '../shared/lease-split.form';
import { LeasesWizardLateFeeType } from './lease-wizard-step';

/**
 * Null means not answered yet, which step conditions distinguish from a no.
 */
const choice = () => new FormControl<boolean | null>(null);

/** A lease that comes from the one-page form may have both. */
export type LateFeeChoice = LeasesWizardLateFeeType | 'both';

/**
 * Disabled controls don't count for the validity of their group and are missing from its `value`,
 * though `getRawValue` still has them. No events are emitted, so toggling a field doesn't look
 * like an answer.
 */
function setEnabled(controls: readonly AbstractControl[], isEnabled: boolean): void {
  for (const control of controls) {
    if (isEnabled) control.enable({ emitEvent: false });
    else control.disable({ emitEvent: false });
  }
}

/** Shares stand in a step of their own. Their amount is that of an earlier one. */
function sharesOf(amount: FormControl<number | null>) {
  const shares = new FormGroup({ amount: new FormControl(amount.value), split: new FormArray<LeaseSplitRow>([]) }, splitValidator);
  followAmount(shares);
  // Runs one way, from the step where the amount is entered to the shares. Both controls belong to
  // the same form, so the subscription needs no end of its own.
  amount.valueChanges.subscribe((value) => shares.controls.amount.setValue(value));
  return shares;
}

type Shares = ReturnType<typeof sharesOf>;

/**
 * Patches rows that exist already, so `setClients` has to come first. A stored share of somebody
 * who isn't among the payers is skipped, and without stored shares nothing changes.
 */
function setShares({ controls: { split } }: Shares, stored: readonly LeaseSplit[] | null | undefined): void {
  for (const { client_id, amount } of stored ?? []) {
    split.controls.find(({ value }) => value.client_id === Number(client_id))?.patchValue({ amount });
  }
}

/** All that the wizard asks. Each of its steps has one of these as its control. */
export class LeaseWizardForm {
  readonly home = new FormGroup({
    property_id: new FormControl<number | null>(null, Validators.required),
    unit_id: new FormControl<number | null>(null, Validators.required),
  });
  /**
   * The full records behind `tenantIds`. Their number decides whether splitting is asked at all.
   */
  readonly clients = signal<readonly LeaseTenant[]>([]);
  /** What is chosen becomes known a moment later. */
  readonly tenantIds = new FormControl<number[]>([], {
    nonNullable: true,
    validators: [Validators.required, ({ value }) => (value.length === this.clients().length ? null : { unknown: true })],
  });
  readonly residents = new LeaseResidentsForm();

  readonly hasRent = choice();
  /** Without recurring rent, it only says how long the lease lasts. */
  readonly rent = new FormGroup({
    amount: amountControl(),
    period: new FormControl(RecurrenceFrequency.Frequency1month, { nonNullable: true, validators: Validators.required }),
    rent_from: new FormControl<string | null>(this.today.format(), Validators.required),
    rent_to: new FormControl<string | null>(this.today.addYears(1).format(), Validators.required),
    is_month_to_month: new FormControl(false, { nonNullable: true }),
  });
  readonly isRentSplit = choice();
  /**
   * Has to stand below `rent`, whose amount control it reads while the fields are initialized.
   */
  readonly rentShares = sharesOf(this.rent.controls.amount);

  readonly hasDeposit = choice();
  readonly deposit = new FormGroup({
    account_id: new FormControl<number | null>(TransactionAccount.LiabilityDeposit),
    account_sub_id: new FormControl<number | null>(null),
    /** The chosen one of both. */
    account_temp_id: new FormControl<number | null>(TransactionAccount.LiabilityDeposit, Validators.required),
    amount: amountControl(),
    invoice_date: new FormControl<string | null>(null, Validators.required),
  });
  /** The wizard asks for one. A draft from the one-page form may have more, and keeps them. */
  furtherDeposits: readonly LeaseDeposit[] = [];
  /**
   * Counts just for a lease without rent. With rent, `isSeparated` goes by `isRentSplit`.
   */
  readonly isDepositSplit = choice();
  readonly depositShares = sharesOf(this.deposit.controls.amount);
  readonly isConverted = choice();

  readonly hasLateFee = choice();
  readonly lateFeeType = new FormControl<LateFeeChoice | null>(null);
  readonly lateFee;
  readonly isInsured = choice();

  constructor(
    private readonly today: DateTime,
    gracePeriod?: number,
  ) {
    this.lateFee = new LeaseWizardLateFeeForm(gracePeriod);
    const { amount, period, is_month_to_month, rent_to } = this.rent.controls;
    // The duration step uses the same group without showing an amount or a period, so these must
    // not hold it up.
    this.hasRent.valueChanges.subscribe((hasRent) => setEnabled([amount, period], !!hasRent));
    // A month-to-month lease has no last day. The control keeps its date for the case that the
    // user switches back.
    is_month_to_month.valueChanges.subscribe((isEndless) => setEnabled([rent_to], !isEndless));
    // Suggests the start of the lease as the due date, but leaves a date that is there already.
    this.hasDeposit.valueChanges.subscribe(() => {
      const { invoice_date } = this.deposit.controls;
      if (!invoice_date.value) invoice_date.setValue(this.rent.getRawValue().rent_from);
    });
    // A no clears the type, which in turn runs `chooseLateFee` with null and resets both fees. The
    // grace period is shared by both, so it is reset here.
    this.hasLateFee.valueChanges.subscribe((hasLateFee) => {
      if (hasLateFee) return;
      this.lateFeeType.setValue(null);
      this.lateFee.formGroup.controls.late_fee_grace_period.reset();
    });
    this.lateFeeType.valueChanges.subscribe((type) => this.chooseLateFee(type));
  }

  /** Each gets invoices of their own. */
  get isSeparated(): boolean {
    // One answer counts for rent and deposit. With rent, it is the rent's, even if the deposit's
    // differs. A single tenant is never separated, whatever an earlier answer says.
    const isSplit = this.hasRent.value ? this.isRentSplit.value : this.hasDeposit.value && this.isDepositSplit.value;
    return this.hasSeveralTenants && !!isSplit;
  }

  get hasSeveralTenants(): boolean {
    return this.clients().length > 1;
  }

  setClients(clients: readonly LeaseTenant[]): void {
    // Comes before the validation below, since the validator compares the ids with these records
    // and a signal doesn't trigger it. Ids [1, 2] are invalid with no clients and valid once two
    // are set.
    this.clients.set(clients);
    this.tenantIds.updateValueAndValidity();
    this.residents.setClients(clients);
    for (const shares of [this.rentShares, this.depositShares]) setPayers(shares, clients);
  }

  /** Goes on from a draft. Questions of parts that aren't complete stay open. */
  setFromLease(lease: LandlordLease): void {
    // Comes first, because it creates the rows of tenants into which `setCharges` writes the
    // stored shares.
    this.setTenancy(lease);
    if (lease.step_info.transactions) this.setCharges(lease);
    if (lease.step_info.notification) this.setLateFee(lease);
    // A new answer is for all tenants, and this one is as it is stored.
    if (lease.step_info.insurance) this.isInsured.setValue(lease.is_insurance_required, { emitEvent: false });
  }

  private setTenancy({ residents, property_id, unit_id }: LandlordLease): void {
    this.home.setValue({ property_id, unit_id });
    // Invalid for the moment, until `setClients` below stores as many records and validates again.
    this.tenantIds.setValue(residents.map(({ user_client_id }) => Number(user_client_id)));
    this.residents.setFormByResident(residents);
    this.setClients(residents.map(({ user_client }) => user_client));
  }

  private setCharges({ lease_transactions: { rent, deposits }, ...lease }: LandlordLease): void {
    // The first deposit is the one the wizard edits, and the rest is kept aside.
    const [deposit, ...furtherDeposits] = deposits;
    this.furtherDeposits = furtherDeposits;
    const isSplit = lease.roommate_invoicing_type === LeaseInvoicingType.Separated;
    // A rent marked as zero is read as a no. This has to precede the patch below, which takes
    // amount and period from the stored rent if the answer is yes.
    this.hasRent.setValue(!!rent && !rent.meta.is_zero);
    this.rent.patchValue({
      rent_from: lease.rent_from,
      rent_to: lease.rent_to,
      is_month_to_month: lease.lease_type === LeaseType.MonthToMonth,
      ...(this.hasRent.value && { amount: rent!.amount, period: rent!.period || undefined }),
    });
    // The lease stores a single invoicing type, so both split questions get the same answer.
    this.isRentSplit.setValue(isSplit);
    // Fills an empty due date from `rent_from`, which is set by now. The stored deposit then
    // replaces it.
    this.hasDeposit.setValue(!!deposit);
    // The sub-account wins if there is one, otherwise the account itself is the chosen one.
    if (deposit) this.deposit.patchValue({ ...deposit, account_temp_id: deposit.account_sub_id ?? deposit.account_id });
    this.isDepositSplit.setValue(isSplit);
    this.isConverted.setValue(!!lease.convert_type_after_end);
    // Stored shares go in last, because setting the amounts above passes them on to the shares,
    // which would otherwise replace what was stored.
    setShares(this.rentShares, rent?.split);
    setShares(this.depositShares, deposit?.split);
  }

  private setLateFee(lease: LandlordLease): void {
    const { Onetime, Daily } = LeasesWizardLateFeeType;
    const hasOnetime = LateFeeHelper.isOnetimeActive(lease.late_fee_settings);
    const hasDaily = LateFeeHelper.isDailyActive(lease.late_fee_settings);
    // Set before the type, as a no sets the type to null and resets the grace period.
    this.hasLateFee.setValue(hasOnetime || hasDaily);
    this.lateFeeType.setValue(hasOnetime && hasDaily ? 'both' : hasOnetime ? Onetime : hasDaily ? Daily : null);
    // Follows the type, whose change resets the fee that isn't chosen, so the stored values are
    // what remains.
    this.lateFee.setFromLease(lease);
  }

  /**
   * Clears the fee that doesn't apply before setting the flags. One-time resets the daily part and
   * gives true and false, 'both' resets nothing, and null resets both parts and turns both flags
   * off.
   */
  private chooseLateFee(type: LateFeeChoice | null): void {
    const { Onetime, Daily } = LeasesWizardLateFeeType;
    if (type !== Onetime && type !== 'both') this.lateFee.resetOnetimeForm();
    if (type !== Daily && type !== 'both') this.lateFee.resetDailyForm();
    this.lateFee.formGroup.controls.late_fee_settings.patchValue({
      type_onetime: type === Onetime || type === 'both',
      type_daily: type === Daily || type === 'both',
    });
  }
}
