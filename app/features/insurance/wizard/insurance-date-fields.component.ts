import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { UsState } from '@app/ui/forms/options/us-state.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { toDateTime } from '@app/ui/services/dates/date-time';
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
    @let fields = form().controls;
    <pickline-date-picker
      class="g-col-md-12"
      data-test="policy-start"
      i18n-label
      label="Start date"
      name="policyEffectiveDate"
      validationField
      [formControl]="fields.policyEffectiveDate"
      [min]="tomorrow"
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
    @if (state() === UsState.NewYork) {
      <insurance-ny-explanation-message />
    }
  `,
  host: { class: 'grid-form' },
})
export class InsuranceDateFieldsComponent {
  readonly form = input.required<InsurancePurchaseForm['date']>();
  readonly state = input.required<string | null>();

  protected readonly UsState = UsState;
  protected readonly tomorrow = toDateTime().addDays(1);
  protected readonly types = transMapper(dwellingTypeI18n);
}
