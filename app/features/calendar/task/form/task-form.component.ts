/*
 * Extends the common task fields with property, unit and assignee. `<task-form>` in the template
 * is `TaskFieldsComponent`, whereas this class answers to `task-place-form`. The control names in
 * the template must exist in the group that `TaskFormModel` builds, and the unit select is
 * rendered only where `propertyGroupMulti` allows it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { AssigneeSelectComponent } from '../../shared/assignee-select.component';
import { TaskFieldsComponent } from './task-fields.component';
import { TASK_FORM_DATA } from './task-form-data';

/** For accounts with properties and a team: also where it has to be done, and by whom. */
@Component({
  selector: 'task-place-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AssigneeSelectComponent,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    TaskFieldsComponent,
    UnitSelectComponent,
  ],
  template: `
    <task-form />
    <div class="grid-form place" [formGroup]="form">
      <div align="half-width" [propertyGroup]="form">
        <property-select allowClear formControlName="property_id" i18n-label label="Property" validationField />
        <unit-select *propertyGroupMulti allowClear formControlName="unit_id" i18n-label label="Unit" validationField />
      </div>
      <assignee-select allowClear formControlName="assignee_id" i18n-label label="Assignee" validationField />
    </div>
  `,
  styles: `
    .place {
      margin-top: 18px;
    }
  `,
})
export class TaskFormComponent {
  /**
   * The same group that `TaskFieldsComponent` injects, so both halves of the form fill one value,
   * which the dialog validates and sends together.
   */
  protected readonly form = inject(TASK_FORM_DATA).parentFormGroup;
}
