/*
 * Edits the user's name, photo, phone and, for roles that have one, company. The form is declared
 * here, while `save`, `stored` and `user` come from `AccountForm`: the template passes the first
 * two to the settings form, and the line's heading shows the stored name and company rather than
 * what is being typed. The `hasCompany` input rules both the company fields in the template and
 * the state of their controls, and the two must stay in step.
 */
import { ChangeDetectionStrategy, Component, effect, input } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import type { StoredFile } from '@app/core/model/stored-file';
import { ImageType } from '@app/ui/services/media/image-type';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountForm } from './account-form';

@Component({
  selector: 'account-settings-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsItemComponent, PicklineFormsModule, SettingsFormComponent, SettingsModule, UploadAvatarComponent],
  template: `
    <account-settings-item icon="ri-user-3-line" [description]="user().company" [label]="user().name">
      <form settingsForm data-test="account-details" [formGroup]="form" [send]="save" [stored]="stored()">
        <settings-fieldset-title i18n>Account details</settings-fieldset-title>
        <settings-fieldset-description i18n>Your name, as others see it.</settings-fieldset-description>
        <div class="details">
          <upload-avatar formControlName="avatar" i18n-label label="Profile photo" name="avatar" validationField [imageType]="photo" />
          <div class="grid-form">
            <pickline-input
              class="g-col-md-12"
              autocomplete="given-name"
              data-test="first-name"
              formControlName="firstName"
              i18n-label
              label="First name"
              validationField
            />
            <pickline-input
              class="g-col-md-12"
              autocomplete="family-name"
              data-test="last-name"
              formControlName="lastName"
              i18n-label
              label="Last name"
              validationField
            />
            @if (hasCompany()) {
              <pickline-input
                class="g-col-md-12"
                autocomplete="organization"
                data-test="company"
                formControlName="company"
                i18n-label
                label="Company"
                validationField
              />
            }
            <pickline-phone class="g-col-md-12" data-test="phone" formControlName="phone" i18n-label label="Phone number" validationField />
            @if (hasCompany()) {
              <control-checkbox data-test="is-company" formControlName="isCompany" i18n>Display as company</control-checkbox>
            }
          </div>
        </div>
      </form>
    </account-settings-item>
  `,
  styles: `
    .details {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: var(--space-5);
      align-items: start;
    }

    @media (max-width: 767.98px) {
      .details {
        grid-template-columns: minmax(0, 1fr);
      }
    }
  `,
})
export class AccountSettingsDetailsComponent extends AccountForm {
  /**
   * False unless the page says otherwise, so the company fields stay hidden for a role without
   * them.
   */
  readonly hasCompany = input(false);

  protected readonly photo = ImageType.UserAva;
  /**
   * The keys are the names that `formControlName` uses in the template, so both have to be renamed
   * together. First and last name must be filled in; the others may stay empty. The `nonNullable`
   * controls go back to their first value on a reset, '' or false, and are not set to null. The
   * avatar alone may be null, which stands for no photo.
   */
  protected readonly form = new FormGroup({
    avatar: new FormControl<StoredFile | null>(null),
    firstName: new FormControl('', { nonNullable: true, validators: Validators.required }),
    lastName: new FormControl('', { nonNullable: true, validators: Validators.required }),
    company: new FormControl('', { nonNullable: true }),
    phone: new FormControl('', { nonNullable: true }),
    isCompany: new FormControl(false, { nonNullable: true }),
  });

  constructor() {
    // Field initialisers run right after this call, so `form` exists by the time the effect is set
    // up. For the same reason the constructor of `AccountForm` can't read `form` yet.
    super();
    // An input has no value from the parent yet while the constructor runs, so the state is set in
    // an effect, which runs later and again whenever `hasCompany` changes. It is created here
    // because `effect` needs an injection context.
    effect(() => {
      for (const control of [this.form.controls.company, this.form.controls.isCompany]) {
        // Hiding a field in the template leaves its control in the group. Disabling takes it out
        // of the form's `value` and its validation: for a tenant `value` holds avatar, firstName,
        // lastName and phone, without company or isCompany. `getRawValue()` would still include
        // both.
        if (this.hasCompany()) control.enable();
        else control.disable();
      }
    });
  }
}
