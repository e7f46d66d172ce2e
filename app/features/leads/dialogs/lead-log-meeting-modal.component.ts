import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileOther } from '@app/ui/services/media/file-other';
import type { LeadMeeting } from '../api/lead';
import { LeadTimelineApi } from '../api/lead-timeline.api';
import { loggedControls, timeControl } from './logged';

@Component({
  selector: 'lead-log-meeting-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UploadFilesComponent],
  template: `
    <form modal size="sm" [edits]="meeting.id" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Log a meeting</modal-title>
      <modal-body>
        <pickline-textarea data-test="meeting-details" formControlName="details" i18n-label label="Add some details" validationField />
        <pickline-date-time-picker data-test="meet-at" formControlName="meet_at" i18n-label label="Select date and time" validationField />
        <upload-files
          data-test="upload-files"
          formControlName="files"
          name="files"
          type="attachment"
          uploaderType="small"
          validationField
          [fileType]="fileType"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="create" type="submit">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
})
export class LeadLogMeetingModalComponent extends ModalBase<Pick<LeadMeeting, 'lead_id'> & Partial<LeadMeeting>, LeadMeeting> {
  private readonly leadTimelineApi = inject(LeadTimelineApi);

  protected readonly meeting = this.modalRef.data;
  protected readonly fileType = FileOther.LeadMeeting;
  protected readonly submit = this.meeting.id ? $localize`Update` : $localize`Create`;
  protected readonly form = new FormGroup({ ...loggedControls(this.meeting), meet_at: timeControl(this.meeting.meet_at) });

  protected readonly save = (entered: Entered<typeof this.form>): Promise<LeadMeeting> => {
    const { id, lead_id } = this.meeting;
    if (id) return this.leadTimelineApi.updateMeeting(id, entered as Partial<LeadMeeting>);
    return this.leadTimelineApi.addMeeting({ lead_id, ...(this.form.getRawValue() as Partial<LeadMeeting>) });
  };
}
