/*
 * Draws the details, the time and the files on a form group that the surrounding modal owns. It
 * holds no values and saves nothing itself: what is entered goes straight into the controls of
 * that group.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FileOther } from '@app/ui/services/media/file-other';

/** What is logged of calls and meetings alike: see `loggedControls`. */
@Component({
  selector: 'lead-logged-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadFilesComponent],
  template: `
    <ng-container [formGroup]="form()">
      <pickline-textarea
        formControlName="details"
        i18n-label
        label="Add some details"
        validationField
        [attr.data-test]="kind() + '-details'"
      />
      <pickline-date-time-picker
        i18n-label
        label="Select date and time"
        validationField
        [attr.data-test]="kind() === 'call' ? 'call-at' : 'meet-at'"
        [formControlName]="kind() === 'call' ? 'call_at' : 'meet_at'"
      />
      <upload-files
        data-test="upload-files"
        formControlName="files"
        name="files"
        type="attachment"
        uploaderType="small"
        validationField
        [fileType]="fileType"
      />
    </ng-container>
  `,
})
export class LeadLoggedFieldsComponent {
  /**
   * Has to contain `details`, `files` and the control for the time, as Angular throws for a name
   * it can't find.
   */
  readonly form = input.required<FormGroup>();
  /**
   * Chooses the control for the time: `call` binds `call_at`, `meeting` binds `meet_at`. It has to
   * fit the group in `form`.
   */
  readonly kind = input.required<'call' | 'meeting'>();

  protected readonly fileType = FileOther.LeadMeeting;
}
