/*
 * Gives service pros a form in which they type the address and pick a client, where landlords
 * choose from their properties. The template hands the form, the page and save to the form frame,
 * and the saved request comes back through `sent` to page.greet. The general and details parts
 * receive the whole group, the others just the controls they edit. On a new job the constructor
 * fills in date and country; on an existing one an effect may lock the address.
 */
import { ChangeDetectionStrategy, Component, effect, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { ContactSelectCreateDirective } from '@app/features/contacts/pickers/contact-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { MaintenanceAvailabilityComponent } from '../availability/maintenance-availability.component';
import { MaintenanceDetailsComponent } from './maintenance-details.component';
import { MaintenanceGeneralComponent } from './maintenance-general.component';
import { professionalForm } from './maintenance.form';
import { MaintenanceFormPage } from './maintenance-form-page';

/** Service pros write down a job of their own. */
@Component({
  selector: 'maintenance-pro-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactSelectCreateDirective,
    FormPageModule,
    MaintenanceAvailabilityComponent,
    MaintenanceDetailsComponent,
    MaintenanceGeneralComponent,
    UserClientSelectComponent,
  ],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save" (sent)="page.greet($event)">
      <maintenance-general [form]="form" />
      <form-section heading="Location" i18n-heading>
        <geo-group-control [parentFormGroup]="form.controls.property" />
      </form-section>
      <form-section heading="Client" i18n-heading>
        <user-client-select
          allowClear
          contactSelectCreate
          i18n-label
          label="Client"
          name="client.id"
          validationField
          [formControl]="form.controls.client.controls.id"
          [preselect]="false"
        />
      </form-section>
      <form-section heading="Availability" i18n-heading>
        <maintenance-availability [options]="form.controls.available_on" />
      </form-section>
      <maintenance-details [form]="form" />
    </form>
  `,
})
export class MaintenanceProEditComponent {
  /**
   * One form serves adding and editing. It starts without a record, and the controls keep their
   * identity, so the child components can stay bound to them.
   */
  protected readonly form = professionalForm();
  protected readonly page = new MaintenanceFormPage((request) => professionalForm(request).getRawValue());
  /**
   * The template passes this as a value to [send], so it is an arrow function that keeps `this`.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => this.page.save(entered);

  constructor() {
    if (!this.page.isEdit) {
      // The country of the user is a first guess for the address. patchValue touches only the keys
      // it is given, so the other address fields stay as they are. An existing job is left alone,
      // because its own address must not be replaced.
      const { country } = inject(UserService).user();
      this.form.patchValue({ initiated_at: inject(DateFormatService).today().format(), property: { address: { country } } });
    }
    // The record is empty while it loads and when a job is added, so the address stays open in
    // both cases. A disabled group takes no part in validation either, so an incomplete address
    // from a landlord does not keep the pro from saving the rest.
    effect(() => {
      // Any other place is the landlord's.
      if (this.page.record()?.landlord_id) this.form.controls.property.disable();
    });
  }
}
