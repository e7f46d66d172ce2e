/*
 * Draws one checkbox that adds income insights to a screening package, with the price of that
 * add-on beside it. The checkbox is bound to the `isIncomeInsightsRequired` control of a form
 * group that the parent owns, so a tick changes the parent's form directly and no output is
 * needed. The parent can hide the explanation underneath.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ScreeningPackageAddon, ScreeningPackagePriceService } from '../api/screening-package-price.service';
import type { ScreeningPackageForm } from './screening-package-form';

@Component({
  selector: 'screening-package-income',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, CurrencyFormatPipe, ReactiveFormsModule],
  template: `
    <control-checkbox data-test="income-insights" isBoolean [formControl]="parentFormGroup().controls.isIncomeInsightsRequired">
      <span data-test="income-insights-title"
        ><ng-container i18n>Add Income Insights</ng-container>&ngsp;<strong>+{{ price | currencyFormat: 'USD' }}</strong></span
      >
    </control-checkbox>
    @if (descriptionVisible()) {
      <p data-test="income-insights-description" i18n>
        Include to be informed when the income information doesn't match the information reported with applicant screening.
      </p>
    }
  `,
  styles: `
    p {
      margin: var(--space-1) 0 0 calc(18px + var(--space-2));
      color: var(--muted);
      text-wrap: pretty;
    }
  `,
})
export class ScreeningPackageIncomeComponent {
  /**
   * Must be bound by the parent: a required input throws when it is read without a value.
   */
  readonly parentFormGroup = input.required<ScreeningPackageForm>();
  readonly descriptionVisible = input(true);

  /**
   * Looked up once, when the component is created; it isn't a signal.
   */
  protected readonly price = inject(ScreeningPackagePriceService).getAddonPrice(ScreeningPackageAddon.IncomeInsights);
}
