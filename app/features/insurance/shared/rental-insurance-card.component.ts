/*
 * Shows a policy of a rental with its status, facts and files. What appears is computed from the
 * `policy` input; the card sends no requests and emits nothing. Buttons or menus are put into its
 * header by the parent, which also has to handle them.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { safeAddress } from '@app/core/http/safe-address';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { insuranceEStatus } from '@app/ui/display/status/insurance-e-status';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { InsuranceHelper } from '../api/insurance.helper';
import type { RentalInsurance } from '../api/rental-insurance';

/** A policy of the tenant, with what can be done about it as its content. */
@Component({
  selector: 'rental-insurance-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, FactsComponent, FilesComponent],
  template: `
    <header>
      <h3>{{ title() }}</h3>
      @if (status(); as known) {
        <e-status [options]="statuses" [status]="known" />
      }
      <ng-content />
    </header>
    <facts [facts]="facts()" />
    @if (policy().files.length) {
      <files [files]="policy().files" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface);
    }

    header {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-3);
      align-items: center;
    }

    h3 {
      font-size: var(--text-md);
      overflow-wrap: anywhere;
    }
  `,
  host: { 'data-test': 'insurance' },
})
export class RentalInsuranceCardComponent {
  readonly policy = input.required<RentalInsurance>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  /**
   * The options that `e-status` needs to show the status, exposed for the template.
   */
  protected readonly statuses = insuranceEStatus;
  /** None before it begins. */
  protected readonly status = computed(() => {
    const { effective_date, expiration_date } = this.policy();
    // A policy without an effective date counts as begun. If today is March 1, one that starts on
    // April 1 is still to come and gets no status, while one that started on January 1 gets the
    // status of its expiration date.
    const isToCome = !!effective_date && toDateTime().isBefore(effective_date);
    // Without an expiration date there is nothing to judge by, so the result is null here as well,
    // and the template leaves the status out.
    return expiration_date && !isToCome ? InsuranceHelper.getStatus(expiration_date) : null;
  });
  /**
   * Falls back on the general title when there is no name, that is for null or undefined.
   */
  protected readonly title = computed(() => this.policy().company_name ?? $localize`Renters insurance`);
  /**
   * Builds all entries in the order of display and leaves it to `isShown` to hide those without
   * data.
   */
  protected readonly facts = computed((): Fact[] => {
    // `assurant` is a part of the policy itself here, with amounts named like `coverageLiability`.
    // The policies that a landlord notes have it under `meta`, with names like
    // `coverage_liability`, so the two lists of facts can't simply be exchanged.
    const { assurant, company_website, details, effective_date, expiration_date, next_payment, policy_number } = this.policy();
    // A null date is returned as it is; the entries for the dates are then hidden.
    const day = (date: string | null) => date && this.dateFormatService.format(date, 'date');
    // The insurer works in the USA alone.
    const money = (amount?: number) => this.currencyService.getAmount(amount, Currency.USA);
    // The amounts are worked out even without `assurant`, from undefined, but are hidden then. The
    // website is shown only for policies without `assurant`. For the next payment, `&&` stops
    // before `amount` and `on` are read when there is none; otherwise both are joined into one
    // text that can be translated as a whole.
    return [
      { label: $localize`Policy number`, value: policy_number },
      { label: $localize`Effective date`, value: day(effective_date), isShown: !!effective_date },
      { label: $localize`Expiration date`, value: day(expiration_date), isShown: !!expiration_date },
      { label: $localize`Website`, value: company_website, href: safeAddress(company_website), isShown: !!company_website && !assurant },
      { label: $localize`Details`, value: details, isShown: !!details, isWide: true },
      { label: $localize`Personal property`, value: money(assurant?.coveragePersonalProperty), isShown: !!assurant, isStrong: true },
      { label: $localize`Liability`, value: money(assurant?.coverageLiability), isShown: !!assurant, isStrong: true },
      { label: $localize`Deductible`, value: money(assurant?.deductible), isShown: !!assurant, isStrong: true },
      {
        label: $localize`Next payment`,
        value: next_payment && $localize`${money(next_payment.amount)} on ${day(next_payment.on)}`,
        isShown: !!next_payment,
      },
    ];
  });
}
