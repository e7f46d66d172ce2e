/*
 * Puts the late fees and management fees of a lease into labelled facts. Two methods collect the
 * fees that are switched on, and smaller ones word their amounts as money or as a percentage.
 * `fees` holds the fees alone and gives the panel its count, while `facts` adds the grace period
 * for display.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { lateFeeGracePeriodOptions } from '../../api/late-fee-labels';
import type { Lease } from '../../api/lease';
import type { LeaseManagementFee } from '../../api/management-fee';
import { LeaseExtraFeeHelper as Fees } from './lease-extra-fee.helper';
import { LeasePanelComponent } from './lease-panel.component';

/**
 * Only these fields are needed, so a caller can pass less than a whole lease.
 */
export type FeesOfLease = Pick<Lease, 'late_fee_settings' | 'late_fee_grace_period' | 'management_fee_settings'>;

/** What comes on top of the rent when it is late, and what a property manager charges. */
@Component({
  selector: 'lease-view-extra-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, LeasePanelComponent],
  template: `
    <lease-panel empty="No extra fees added" heading="Extra fees" i18n-empty i18n-heading icon="ri-percent-line" [count]="fees().length">
      <facts [facts]="facts()" />
    </lease-panel>
  `,
  styles: `
    :host {
      --fact-columns: 1fr 1fr;
    }
  `,
})
export class LeaseViewExtraFeeComponent {
  readonly lease = input.required<FeesOfLease>();
  readonly currency = input<string>();

  private readonly currencyService = inject(CurrencyService);

  protected readonly fees = computed((): Fact[] => [...this.getLateFees(), ...this.getManagementFees()]);
  protected readonly facts = computed((): Fact[] => {
    // An unset period falls back to entry 0, and one without an entry gives undefined.
    const grace = lateFeeGracePeriodOptions[this.lease().late_fee_grace_period ?? 0]?.value;
    // The grace period belongs to late fees, so with management fees alone it is marked as not
    // shown. It is kept out of `fees`, as it would otherwise count as a fee.
    return [...this.fees(), { label: $localize`Grace period`, value: grace, isShown: !!this.getLateFees().length, test: 'grace-period' }];
  });

  private getLateFees(): Fact[] {
    const fees = this.lease().late_fee_settings;
    // The values are worded before the filter drops what is switched off, so `getOneTime` and
    // `getDaily` also run without any settings and must cope with that.
    return [
      { label: $localize`One-time late fee`, value: this.getOneTime(), isShown: Fees.isOneTimeLateFee(fees), test: 'one-time-late-fee' },
      { label: $localize`Daily late fee`, value: this.getDaily(), isShown: Fees.isDailyLateFee(fees), test: 'daily-late-fee' },
    ].filter(({ isShown }) => isShown);
  }

  private getManagementFees(): Fact[] {
    const fees = this.lease().management_fee_settings;
    // An active fee on the first rent does not imply one on later rents; each is kept or dropped
    // by its own flag.
    return [
      {
        label: $localize`Management fee, first rent`,
        value: this.getManagement(fees?.from_first_rent),
        isShown: Fees.isFromFirstRentManagementFee(fees),
        test: 'first-management-fee',
      },
      {
        label: $localize`Management fee, later rents`,
        value: this.getManagement(fees?.from_going_rent),
        isShown: Fees.isFromGoingRentManagementFee(fees),
        test: 'going-management-fee',
      },
    ].filter(({ isShown }) => isShown);
  }

  private getOneTime(): string {
    const fees = this.lease().late_fee_settings;
    if (Fees.isFixedOneTimeLateFee(fees)) return this.show(fees?.type_onetime_amount_fixed);
    if (Fees.isOutstandingOneTimeLateFee(fees)) return $localize`${fees?.type_onetime_amount_outstanding}:percent:% of outstanding charges`;
    // An unknown or missing kind gives an empty text.
    return Fees.isRecurringOneTimeLateFee(fees) ? $localize`${fees?.type_onetime_amount_recurring}:percent:% of recurring charges` : '';
  }

  private getDaily(): string {
    const fees = this.lease().late_fee_settings;
    const limit = this.show(fees?.type_daily_limit_amount);
    // Whatever is not fixed is worded as a percentage of the outstanding charges. The limit is
    // money in both cases.
    return Fees.isFixedDailyLateFee(fees)
      ? $localize`${this.show(fees?.type_daily_amount_fixed)}:amount: a day, up to ${limit}:limit:`
      : $localize`${fees?.type_daily_amount_outstanding}:percent:% of outstanding charges a day, up to ${limit}:limit:`;
  }

  private getManagement(fee: LeaseManagementFee | null | undefined): string {
    // An amount of 8 on the rent reads "8% of the rent"; with another kind, or none, the same 8 is
    // shown as money.
    return Fees.isRentManagementFee(fee?.amount_type) ? $localize`${fee?.amount}:percent:% of the rent` : this.show(fee?.amount);
  }

  private show(amount: number | null | undefined): string {
    // A missing amount is shown as zero.
    return this.currencyService.getAmount(amount ?? 0, this.currency());
  }
}
