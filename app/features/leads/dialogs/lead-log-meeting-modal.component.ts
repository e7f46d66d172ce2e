/*
 * Shows a modal that logs a meeting with a lead or changes a logged one, depending on whether its
 * data has an `id`. All of its fields are drawn by `lead-logged-fields` on the form group built
 * here. The submit button waits for a change in the form, for new meetings too. The modal closes
 * with the meeting that the server returns.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { formDirtyCheck } from '@app/ui/forms/model/form-dirty-check';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { LeadMeeting } from '../api/lead';
import { LeadTimelineApi } from '../api/lead-timeline.api';
import { LeadLoggedFieldsComponent } from './lead-logged-fields.component';
import { loggedControls, timeControl } from './logged';

@Component({
  selector: 'lead-log-meeting-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeadLoggedFieldsComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [edits]="meeting.id" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Log a meeting</modal-title>
      <modal-body>
        <lead-logged-fields kind="meeting" [form]="form" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="create" type="submit" [disabled]="!isChanged()">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
})
export class LeadLogMeetingModalComponent extends ModalBase<Pick<LeadMeeting, 'lead_id'> & Partial<LeadMeeting>, LeadMeeting> {
  private readonly leadTimelineApi = inject(LeadTimelineApi);

  protected readonly meeting = this.modalRef.data;
  protected readonly submit = this.meeting.id ? $localize`Update` : $localize`Create`;
  /**
   * `meet_at` is the name that `lead-logged-fields` binds to for the kind `meeting`.
   */
  protected readonly form = new FormGroup({ ...loggedControls(this.meeting), meet_at: timeControl(this.meeting.meet_at) });
  /**
   * Undefined until the check first emits, which the template treats as unchanged, so the button
   * starts disabled. Has to stand below `form`.
   */
  protected readonly isChanged = toSignal(formDirtyCheck(this.form));

  protected readonly save = (entered: Entered<typeof this.form>): Promise<LeadMeeting> => {
    const { id, lead_id } = this.meeting;
    if (id) return this.leadTimelineApi.updateMeeting(id, entered as Partial<LeadMeeting>);
    // Unlike the update, an addition sends all values of the form, also those left untouched,
    // together with the lead from the modal's data.
    return this.leadTimelineApi.addMeeting({ lead_id, ...(this.form.getRawValue() as Partial<LeadMeeting>) });
  };
}
