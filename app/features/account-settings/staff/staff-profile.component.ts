import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ImageType } from '@app/ui/services/media/image-type';
import { transMapper } from '@app/ui/services/text/trans-mapper';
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
    BtnDirective,
    PicklineFormsModule,
    StaffAccountComponent,
    UploadAvatarComponent,
  ],
  template: `
    <staff-account>
      <form edits [formGroup]="form" [send]="save" (sent)="finish()">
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
        <button btn data-test="update" i18n type="submit">Update</button>
      </form>
      <account-settings-email />
      <account-settings-password />
    </staff-account>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
    }

    .grid-form {
      width: 100%;
    }
  `,
})
export class StaffProfileComponent {
  private readonly notifyService = inject(NotifyService);
  private readonly profileAdminApi = inject(ProfileAdminApi);
  private readonly user = inject(UserService).user();

  protected readonly photo = ImageType.UserAva;
  protected readonly dateFormats = transMapper(dateFormatI18n);
  protected readonly timeFormats = transMapper(timeFormatI18n);
  protected readonly form = new FormGroup({
    avatar: new FormControl<StoredFile | null>((this.user.avatar as StoredFile | null | undefined) ?? null),
    firstName: new FormControl(this.user.name ?? '', { nonNullable: true, validators: Validators.required }),
    time_zone: new FormControl(this.user.time_zone, Validators.required),
    date_format: new FormControl(this.user.date_format_to_string),
    time_format: new FormControl(this.user.time_format_to_string),
    secret_word: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  // All of it each time: the host asks for the word, not for what has changed.
  protected readonly save = () => this.profileAdminApi.updateProfile(this.form.getRawValue());

  protected finish(): void {
    this.form.controls.secret_word.reset();
    this.notifyService.success($localize`Changes have been saved`);
  }
}
