/*
 * Edits the start, the end and the month-to-month switch on the rent group that the parent passes
 * in. The group's value is read as a signal, and each date limits the other picker, so the end is
 * at least one day after the start.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { LeaseWizardForm } from './lease-wizard.form';

/** From when until when a lease lasts. */
@Component({
  selector: 'lease-wizard-duration',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="rent()">
      <pickline-date-picker
        class="g-col-12"
        data-test="rent-from"
        formControlName="rent_from"
        i18n-label
        label="Lease starts"
        name="rent_from"
        validationField
        [max]="lastStart()"
      />
      @if (!value().is_month_to_month) {
        <pickline-date-picker
          class="g-col-12"
          data-test="rent-to"
          formControlName="rent_to"
          i18n-label
          label="Lease ends"
          name="rent_to"
          validationField
          [min]="firstEnd()"
        />
      }
      <pickline-switch data-test="month-to-month" formControlName="is_month_to_month" i18n>Month-to-month</pickline-switch>
    </div>
  `,
})
export class LeaseWizardDurationComponent {
  readonly rent = input.required<LeaseWizardForm['rent']>();

  protected readonly value = controlValueSignal(this.rent);
  /**
   * An end on the 30th allows a start up to the 29th. Month-to-month lifts the limit, because an
   * end date may remain in the group while its picker is hidden.
   */
  protected readonly lastStart = computed(() => {
    const { is_month_to_month, rent_to } = this.value();
    return is_month_to_month || !rent_to ? null : DateTime.from(rent_to).subtractDays(1);
  });
  /**
   * A start on the 1st allows an end from the 2nd on. Without a start there is no lower limit.
   */
  protected readonly firstEnd = computed(() => {
    const { rent_from } = this.value();
    return rent_from ? DateTime.from(rent_from).addDays(1) : null;
  });
}
