/*
 * Shows the form that adds an account for the role named in the address. The role is read once, on
 * construction, and serves the titles, the links and the request alike. Submitting goes through
 * save, which posts the form's values with the API service.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { UserRole } from '@app/core/user/user-role';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { UIRouter } from '@uirouter/core';
import type { StaffAccount } from './api/staff-account';
import { AdminManagementRoute } from './api/staff-account-route';
import { AdminManagementApi } from './api/staff-account.api';
import { addStaffTitle, staffTitle } from './staff-titles';

/** A new colleague sets the password by an e-mail. */
@Component({
  selector: 'admin-management-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPageModule, PicklineFormsModule, UploadAvatarComponent],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save">
      <form-section heading="Account" i18n-heading>
        <upload-avatar class="photo" formControlName="avatar" name="avatar" validationField />
        <pickline-input data-test="first-name" formControlName="firstName" i18n-label label="First name" name="firstName" validationField />
        <pickline-input data-test="email" formControlName="email" i18n-label label="Email" name="email" type="email" validationField />
      </form-section>
    </form>
  `,
  styles: `
    .photo {
      margin-bottom: var(--space-4);
    }
  `,
})
export class AdminManagementAddComponent {
  private readonly adminManagementApi = inject(AdminManagementApi);
  /**
   * Must stay above page: fields are initialised in order, and page already builds its titles and
   * links from the role. The cast checks nothing at run time.
   */
  private readonly role = inject(UIRouter).globals.params['role'] as UserRole;

  /**
   * The control names double as the keys of the posted object. With nonNullable a reset brings the
   * two texts back to '' and not to null, so they remain strings.
   */
  protected readonly form = new FormGroup({
    avatar: new FormControl<unknown>(null),
    firstName: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(100)] }),
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email, Validators.maxLength(254)] }),
  });
  protected readonly page = new FormPage<StaffAccount>({
    list: { name: staffTitle(this.role), link: AdminManagementRoute.List(this.role) },
    // The address depends on the role alone and needs nothing from the new account.
    link: () => AdminManagementRoute.List(this.role),
    add: { heading: addStaffTitle(this.role) },
  });
  /**
   * An arrow function, because the template hands it over as a value and a plain method would lose
   * its this. The form is read when save is called, not when the field is set.
   */
  protected readonly save = () => this.adminManagementApi.create(this.role, this.form.getRawValue());
}
