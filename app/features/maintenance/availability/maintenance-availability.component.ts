/*
 * Draws an editable list of days, each row pairing a date with the times of day that suit. The
 * parent builds the rows with `availabilityRows` and passes them in as `options`; the list hands
 * each row's group to the template, whose two controls write straight into it, so nothing is
 * copied here and nothing is emitted. A row's index goes into its field names, such as
 * `available_on.0.date`, so these follow the row's place in the list.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ControlCheckboxGroupComponent } from '@app/ui/forms/choices/control-checkbox-group.component';
import { ControlCheckboxItemComponent } from '@app/ui/forms/choices/control-checkbox-item.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import type { DateInput } from '@app/ui/services/dates/date-time';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { maintenanceAvailableOnI18n } from '../api/maintenance-labels';
import { MaintenanceConfig } from '../api/maintenance-terms';
import type { availabilityRows } from './availability-rows';

/** Days on which somebody may come, each with its times. */
@Component({
  selector: 'maintenance-availability',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxGroupComponent, ControlCheckboxItemComponent, FormListComponent, FormListItemDirective, PicklineFormsModule],
  template: `
    <form-list addText="Add date" i18n-addText i18n-name name="Option" test="date" [most]="MaintenanceConfig.MAX_AVAILABLE_DAYS">
      <ng-template let-index="index" let-option [formListItem]="options()">
        <div class="grid-form" [formGroup]="option">
          <pickline-date-picker
            class="g-col-md-8"
            formControlName="date"
            i18n-label
            label="Date"
            validationField
            [attr.data-test]="'date-' + index"
            [min]="firstDay()"
            [name]="'available_on.' + index + '.date'"
          />
          <control-checkbox-group
            aria-label="Time of day"
            class="g-col-md-16 pkl-beside"
            formControlName="periods"
            i18n-aria-label
            validationField
            [name]="'available_on.' + index + '.periods'"
          >
            @for (time of times; track time.key) {
              <control-checkbox-item [key]="time.key">{{ time.value }}</control-checkbox-item>
            }
          </control-checkbox-group>
        </div>
      </ng-template>
    </form-list>
  `,
})
export class MaintenanceAvailabilityComponent {
  /**
   * The type is read off the factory, so a control added or renamed there changes what this input
   * takes.
   */
  readonly options = input.required<ReturnType<typeof availabilityRows>>();
  /** Of new options. What a request holds already may have passed. */
  readonly firstDay = input<DateInput | null>(null);

  /**
   * A template reaches only members of its class, hence this field for the limit on days.
   */
  protected readonly MaintenanceConfig = MaintenanceConfig;
  protected readonly times = transMapper(maintenanceAvailableOnI18n);
}
