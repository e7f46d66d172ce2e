/*
 * Gathers rent, deposits and other charges of a lease in one form group and keeps their payers in
 * step. The rent has a form of its own, while the other two are lists whose rows come from the
 * factories below. These read the payers and start dates at the moment they run, so setFromLease
 * sets both before it fills the lists.
 */
import { FormGroup, Validators } from '@angular/forms';
import type { LeaseDateService } from '@app/features/accounting/recurring/api/lease-date.service';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormRows } from '@app/ui/forms/model/form-rows';
import type { DateTime } from '@app/ui/services/dates/date-time';
import { LeaseStatusHelper } from '../../api/lease';
import { LeaseConfig } from '../../api/lease-config';
import { LeaseSplitHelper } from '../../api/lease-split.helper';
import type { LandlordLease, LeaseDeposit, LeaseOtherCharge, LeaseTenant } from '../../api/lease-write';
import { setPayers } from './charge';
import { LeaseClassicDepositForm, type LeaseClassicDepositGroup } from './lease-classic-deposit.form';
import { LeaseClassicOtherTransactionForm, type LeaseClassicOtherTransactionGroup } from './lease-classic-other-transaction.form';
import { LeaseClassicRentForm } from './lease-classic-rent.form';

/** What the tenants pay. Posted deposits aren't in it: nothing can be changed about them. */
export class LeaseClassicTransactionForm extends FormModel {
  readonly rentForm;
  override readonly formGroup;
  /** Those who are invoiced alone. */
  private payers: readonly LeaseTenant[] = [];
  /**
   * Where a new deposit starts, and another charge too if the rent gives no date.
   */
  private firstDate: string | null = null;

  constructor(
    private readonly leaseDateService: LeaseDateService,
    private readonly today: DateTime,
  ) {
    super();
    this.rentForm = new LeaseClassicRentForm(leaseDateService);
    // Field initialisers run right after super(), so both factories exist here although they stand
    // further down.
    this.formGroup = new FormGroup({
      rent: this.rentForm.formGroup,
      deposits: new FormRows(this.newDeposit),
      additional: new FormRows(this.newOther, [], Validators.maxLength(LeaseConfig.TRANSACTIONS_LIMIT)),
    });
  }

  /**
   * The default is worked out at the time of the call, so it follows the latest setClients.
   */
  readonly newDeposit = (deposit: Partial<LeaseDeposit> = { invoice_date: this.firstDate }): LeaseClassicDepositGroup =>
    this.withPayers(new LeaseClassicDepositForm(deposit).formGroup);

  readonly newOther = (charge: Partial<LeaseOtherCharge> = { invoice_date: this.chargedFrom }): LeaseClassicOtherTransactionGroup =>
    this.withPayers(new LeaseClassicOtherTransactionForm(this.leaseDateService, charge).formGroup);

  setFromLease(lease: LandlordLease, clients: readonly LeaseTenant[]): void {
    const { deposits, additional } = this.formGroup.controls;
    // The rent goes first, as chargedFrom reads its id and date.
    this.rentForm.setFromLease(lease);
    this.setClients(lease, clients);
    deposits.fill(lease.lease_transactions.deposits.filter(({ is_posted }) => !is_posted));
    additional.fill(lease.lease_transactions.additional);
  }

  /** What is entered stays. */
  setClients(lease: LandlordLease, clients: readonly LeaseTenant[]): void {
    const { rent, deposits, additional } = this.formGroup.controls;
    // An empty list where the lease can't be split, which also takes earlier payers off the
    // charges.
    this.payers = LeaseSplitHelper.canSplit(lease) ? clients : [];
    // Nobody expects invoices for the months behind from a charge that comes later.
    const isRunning = !LeaseStatusHelper.isDraft(lease.lease_status) && this.today.isAfter(lease.rent_from);
    // With rent from 1 January and today 10 March, a lease that isn't a draft gives 10 March, a
    // draft 1 January.
    this.firstDate = isRunning ? this.today.format() : lease.rent_from;
    for (const charge of [rent, ...deposits.controls, ...additional.controls]) setPayers(charge, this.payers);
  }

  /** Whoever begins a running lease's rent later wants no invoices for the years behind from other charges either. */
  private get chargedFrom(): string | null {
    // The raw value also holds what is disabled, as the rent is while is_zero is on.
    const { id, is_zero, invoice_date } = this.formGroup.controls.rent.getRawValue();
    return (!id && !is_zero && invoice_date) || this.firstDate;
  }

  private withPayers<Group extends LeaseClassicDepositGroup | LeaseClassicOtherTransactionGroup>(charge: Group): Group {
    setPayers(charge, this.payers);
    return charge;
  }
}
