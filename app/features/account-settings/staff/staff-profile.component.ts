/*
 * Lets staff edit their own profile in one form, with email and password as separate components
 * below it. `AccountForm` provides `stored()` and the basic mapping of a user; this class adds the
 * controls, the request and the two date and time formats. The form directive gets `save` as its
 * `send` function, and once it reports `sent`, the secret word is cleared. The next change
 * therefore needs the word to be typed again.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import type { User } from '@app/core/user/user';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { ImageType } from '@app/ui/services/media/image-type';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { AccountForm } from '../profile/account-form';
import { AccountSettingsEmailComponent } from '../profile/account-settings-email.component';
import { AccountSettingsPasswordComponent } from '../profile/account-settings-password.component';
import { dateFormatI18n, timeFormatI18n } from '../profile/additional-labels';
import { ProfileAdminApi } from './profile-admin.api';
import { StaffAccountComponent } from './staff-account.component';

/** How colleagues and users see a member of the staff, and how that member sees dates. */
@Component({
  selector: 'profile-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsEmailComponent,
    AccountSettingsPasswordComponent,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    StaffAccountComponent,
    UploadAvatarComponent,
  ],
  template: `
    <staff-account>
      <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()" (sent)="form.controls.secret_word.reset()">
        <settings-fieldset-title i18n>Account details</settings-fieldset-title>
        <settings-fieldset-description i18n>Each change needs your secret word.</settings-fieldset-description>
        <upload-avatar formControlName="avatar" i18n-label label="Profile photo" name="avatar" validationField [imageType]="photo" />
        <div class="grid-form">
          <pickline-input
            class="g-col-md-12"
            data-test="first-name"
            formControlName="firstName"
            i18n-label
            label="First name"
            name="firstName"
            validationField
          />
          <pickline-input class="g-col-md-12" data-test="last-name" formControlName="lastName" i18n-label label="Last name" />
          <time-zone-select class="g-col-md-12" data-test="time-zone" formControlName="time_zone" />
          <pickline-select
            class="g-col-md-12"
            formControlName="date_format"
            i18n-label
            label="Date format"
            validationField
            [options]="dateFormats"
          />
          <pickline-select
            class="g-col-md-12"
            formControlName="time_format"
            i18n-label
            label="Time format"
            validationField
            [options]="timeFormats"
          />
          <pickline-password
            autocomplete="off"
            class="g-col-md-12"
            data-test="secret-word"
            formControlName="secret_word"
            i18n-label
            label="Secret word"
            name="secret_word"
            validationField
          />
        </div>
      </form>
      <account-settings-email />
      <account-settings-password />
    </staff-account>
  `,
  styles: `
    upload-avatar {
      margin-bottom: var(--space-4);
    }

    /* They have their own. */
    account-settings-email,
    account-settings-password {
      padding: 0;
    }
  `,
})
export class StaffProfileComponent extends AccountForm {
  private readonly profileAdminApi = inject(ProfileAdminApi);

  protected readonly photo = ImageType.UserAva;
  /**
   * Built once as a field, so the select gets the same options at each check and not a new set.
   */
  protected readonly dateFormats = transMapper(dateFormatI18n);
  protected readonly timeFormats = transMapper(timeFormatI18n);
  /**
   * The control names have to match the keys that `known` returns, such as `date_format`, and
   * renaming one means changing both. First name, time zone and secret word are required, so the
   * form is invalid while one of them is empty. The last name is disabled, which shows it but
   * leaves it out of the form's `value`. `nonNullable` makes `reset()` bring the secret word back
   * to an empty string instead of null.
   */
  protected readonly form = new FormGroup({
    avatar: new FormControl<StoredFile | null>(null),
    firstName: new FormControl('', { nonNullable: true, validators: Validators.required }),
    // Those who manage staff set it.
    lastName: new FormControl({ value: '', disabled: true }, { nonNullable: true }),
    time_zone: new FormControl('', Validators.required),
    date_format: new FormControl(''),
    time_format: new FormControl(''),
    secret_word: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  /**
   * The template passes this on as a value, and an arrow function keeps `this` there. As a field
   * it is assigned only after the constructor of `AccountForm` has finished, so that constructor
   * can't rely on it.
   */
  protected override readonly save = (changes: object): Promise<User> => this.profileAdminApi.updateProfile(changes);

  /**
   * Replaces two of the base's values: a user whose `date_format_to_string` is `X` gives
   * `date_format: X`, whatever the base put there. The spread has to come first, or the base's
   * entries would win. It uses only its argument and the base method, so it also works before the
   * fields of this class are set.
   */
  protected override known(user: User): Record<string, unknown> {
    return { ...super.known(user), date_format: user.date_format_to_string, time_format: user.time_format_to_string };
  }
}
