/*
 * Draws the fields of a policy and lets each date limit the picker of the other. The form and its
 * validators belong to the parent. The values of both date controls are followed as signals, from
 * which the limits are computed a day apart.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { OwnInsuranceForm } from './own-insurance.form';

@Component({
  selector: 'own-insurance-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    @let fields = form().controls;
    <pickline-input
      class="g-col-md-12"
      data-test="company-name"
      i18n-label
      label="Company name"
      name="company_name"
      validationField
      [formControl]="fields.company_name"
    />
    <pickline-input
      class="g-col-md-12"
      data-test="company-website"
      i18n-label
      label="Company website"
      name="company_website"
      placeholder="https://example.com"
      type="url"
      validationField
      [formControl]="fields.company_website"
    />
    <pickline-input
      data-test="policy"
      i18n-label
      label="Policy"
      name="policy_number"
      validationField
      [formControl]="fields.policy_number"
    />
    <pickline-date-picker
      class="g-col-md-12"
      data-test="effective-date"
      i18n-label
      label="Effective date"
      name="effective_date"
      validationField
      [formControl]="fields.effective_date"
      [max]="latestStart()"
    />
    <pickline-date-picker
      class="g-col-md-12"
      data-test="expiration-date"
      i18n-label
      label="Expiration date"
      name="expiration_date"
      validationField
      [formControl]="fields.expiration_date"
      [min]="earliestEnd()"
    />
  `,
  host: { class: 'grid-form' },
})
export class OwnInsuranceFieldsComponent {
  readonly form = input.required<OwnInsuranceForm>();

  /**
   * The control is given by a function, since a required input can't be read yet while the fields
   * of the class are set up: reading it here directly would throw.
   */
  private readonly start = controlValueSignal(() => this.form().controls.effective_date);
  private readonly end = controlValueSignal(() => this.form().controls.expiration_date);
  /**
   * An end on March 10 gives March 9 as the latest start. While the end is empty the result is
   * null, which leaves the start without a limit.
   */
  protected readonly latestStart = computed(() => (this.end() ? toDateTime(this.end()).addDays(-1) : null));
  /**
   * The counterpart: a start on March 10 gives March 11 as the earliest end, so a policy picked
   * here runs for one day at least.
   */
  protected readonly earliestEnd = computed(() => (this.start() ? toDateTime(this.start()).addDays(1) : null));
}
