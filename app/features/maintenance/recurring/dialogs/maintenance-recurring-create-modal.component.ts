/*
 * Creates a recurring series in a modal, with a form that starts from the data the opener passes
 * in. Three groups of controls sit side by side in one flat form: the category, the description
 * and the schedule. The child components get the whole form and pick their own controls from it by
 * name. On submit, save turns the raw values into a request body, adds the opener's meta and calls
 * the API; the created series then closes the modal as its result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceRecurring } from '../../api/maintenance-recurring';
import type { MaintenanceRecurringData } from '../../api/maintenance-recurring-modal-action.service';
import { MaintenanceRecurringApi } from '../../api/maintenance-recurring.api';
import { MaintenanceCategoryHelper } from '../../category/api/maintenance-category.helper';
import { MaintenanceCategorySelectComponent } from '../../category/maintenance-category-select.component';
import { descriptionControls } from '../../shared/issue-controls';
import { MaintenanceDescriptionComponent } from '../../shared/maintenance-description.component';
import { MaintenanceRecurringScheduleComponent } from '../shared/maintenance-recurring-schedule.component';
import { bodyOf, scheduleControls } from '../shared/maintenance-recurring.form';

/** A series for what is known already: a piece of equipment, a request. */
@Component({
  selector: 'maintenance-recurring-create-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MaintenanceCategorySelectComponent,
    MaintenanceDescriptionComponent,
    MaintenanceRecurringScheduleComponent,
    ModalModule,
    PicklineFormsModule,
  ],
  template: `
    <form modal data-test="recurring-form" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add recurring request</modal-title>
      <modal-body>
        <maintenance-category-select
          formControlName="category_id"
          i18n-label
          label="Category"
          validationField
          (changeCategories)="form.controls.title.setValue(titleOf($event))"
        />
        <maintenance-description [form]="form" />
        <maintenance-recurring-schedule [form]="form" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="create" i18n type="submit">Add</button>
      </modal-footer>
    </form>
  `,
  styles: `
    maintenance-recurring-schedule {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class MaintenanceRecurringCreateModalComponent extends ModalBase<MaintenanceRecurringData, MaintenanceRecurring> {
  private readonly maintenanceRecurringApi = inject(MaintenanceRecurringApi);
  /**
   * Must stay above the form, whose initial values read it: class fields are set in the order in
   * which they are written.
   */
  private readonly data = this.modalRef.data;

  /**
   * Bound because the template calls it as a method of this component, and an unbound copy would
   * lose the helper as its this.
   */
  protected readonly titleOf = MaintenanceCategoryHelper.getTitle.bind(MaintenanceCategoryHelper);
  /**
   * The opener's title is only the starting value: when the category select reports a change, the
   * title is set again from the new category, over whatever was typed. A missing category becomes
   * null and so has to be chosen before the form is valid.
   */
  protected readonly form = new FormGroup({
    category_id: new FormControl(this.data.categoryId ?? null, Validators.required),
    ...descriptionControls({ title: this.data.title ?? '', text: this.data.description ?? null }),
    ...scheduleControls(this.data.days_before),
  });
  /**
   * An arrow function, as the form gets it as a value and calls it later, when this would
   * otherwise be lost. The meta is spread last, so its fields win over form fields of the same
   * name.
   */
  protected readonly save = () => this.maintenanceRecurringApi.create({ ...bodyOf(this.form.getRawValue()), ...this.data.meta });
}
