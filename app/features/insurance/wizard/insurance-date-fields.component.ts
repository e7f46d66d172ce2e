/*
 * Draws the start date and the kind of home for a purchase, bound to controls in the date part of
 * the parent's form. The form also supplies the earliest day that the picker offers and the state
 * of the home. If that state is New York, a notice follows the fields.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { UsState } from '@app/ui/forms/options/us-state.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { dwellingTypeI18n } from '../api/insurance-labels';
import { InsuranceNyExplanationMessageComponent } from './insurance-ny-explanation-message.component';
import type { InsurancePurchaseForm } from './insurance-purchase.form';

/** When a policy begins, and for what kind of home. */
@Component({
  selector: 'insurance-date-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InsuranceNyExplanationMessageComponent, PicklineFormsModule],
  template: `
    @let fields = form().date.controls;
    <pickline-date-picker
      class="g-col-md-12"
      data-test="policy-start"
      i18n-label
      label="Start date"
      name="policyEffectiveDate"
      validationField
      [formControl]="fields.policyEffectiveDate"
      [min]="form().earliest"
    />
    <pickline-select
      class="g-col-md-12"
      data-test="dwelling-type"
      i18n-label
      label="Dwelling type"
      name="dwellingType"
      validationField
      [formControl]="fields.dwellingType"
      [options]="types"
    />
    @if (form().state === UsState.NewYork) {
      <insurance-ny-explanation-message />
    }
  `,
  host: { class: 'grid-form' },
})
export class InsuranceDateFieldsComponent {
  /**
   * The whole purchase form is needed, not just its date part, since earliest and state are read
   * from the form itself.
   */
  readonly form = input.required<InsurancePurchaseForm>();

  protected readonly UsState = UsState;
  /**
   * Made once for each component, so the select keeps getting the same options when the template
   * is checked again.
   */
  protected readonly types = transMapper(dwellingTypeI18n);
}
