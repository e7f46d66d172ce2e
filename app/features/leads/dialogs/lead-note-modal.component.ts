/*
 * Shows a modal that writes a note or a task for a lead, or changes an existing one. Both are
 * stored as timeline notes; a task also has a due day and, if there are colleagues to choose from,
 * an assignee. The colleagues are loaded only for tasks, and if that fails the list is empty and
 * the select stays hidden, so the task can still be saved. `save` brings the day into the format
 * of the database, then updates the given note or creates one for the lead.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import { EntityKind } from '@app/core/model/entity-kind';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Note } from '@app/features/calendar/timeline/api/note';
import { type NewNote, TimelineApi } from '@app/features/calendar/timeline/api/timeline.api';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { formDirtyCheck } from '@app/ui/forms/model/form-dirty-check';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { FileOther } from '@app/ui/services/media/file-other';
import { catchError, from, of } from 'rxjs';

export interface LeadNote {
  lead_id: number;
  /** With a day, and maybe somebody who does it. */
  isTask: boolean;
  /** To be changed. */
  note?: Note;
}

@Component({
  selector: 'lead-note-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UploadFilesComponent],
  template: `
    <form modal size="sm" [edits]="note" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ title }}</modal-title>
      <modal-body>
        <pickline-textarea data-test="details" formControlName="text" i18n-label label="Add some details" validationField />
        @if (isTask) {
          <pickline-date-picker data-test="remind-date" formControlName="remind_date" i18n-label label="Due on" validationField />
          @if (colleagues()?.length) {
            <pickline-select
              allowClear
              data-test="assignee"
              formControlName="assignee_id"
              i18n-label
              label="Assignee"
              validationField
              [options]="colleagues()!"
            />
          }
        }
        <upload-files formControlName="files" name="files" type="attachment" uploaderType="small" validationField [fileType]="fileType" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit" [disabled]="!isChanged()">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
  providers: [TimelineAssigneeConfig],
})
export class LeadNoteModalComponent extends ModalBase<LeadNote, Note> {
  private readonly timelineApi = inject(TimelineApi);

  protected readonly note = this.modalRef.data.note;
  /**
   * Comes from whoever opens the modal and isn't derived from the note, so it has to be right for
   * changes too.
   */
  protected readonly isTask = this.modalRef.data.isTask;
  protected readonly title = this.isTask ? $localize`Task` : $localize`Note`;
  protected readonly submit = this.note ? $localize`Update` : $localize`Create`;
  protected readonly fileType = FileOther.Note;
  /** Without them the task is for everybody. */
  protected readonly colleagues = toSignal(
    this.isTask ? from(inject(TimelineAssigneeConfig).getAssigneeOptions()).pipe(catchError(() => of([]))) : of([]),
  );
  /**
   * The day is required only for a task. A plain note has no field for it, so a required day would
   * leave the form invalid with nothing to fill in. The values of an existing note are taken over
   * even for fields that aren't shown.
   */
  protected readonly form = new FormGroup({
    text: new FormControl(this.note?.text ?? '', { nonNullable: true, validators: [Validators.required, Validators.maxLength(3000)] }),
    remind_date: new FormControl(this.note?.remind_date ?? null, this.isTask ? Validators.required : []),
    assignee_id: new FormControl(this.note?.assignee?.id ?? null),
    files: new FormControl<StoredFile[]>(this.note?.files ?? [], { nonNullable: true }),
  });

  /**
   * Has no value until the check emits, so the submit button is disabled at first.
   */
  protected readonly isChanged = toSignal(formDirtyCheck(this.form));

  /**
   * Takes the day out of what was entered, because it alone has to be converted. The rest is sent
   * as it is.
   */
  protected readonly save = ({ remind_date, ...written }: Entered<typeof this.form>): Promise<Note> => {
    // An empty day passes through unconverted: null stays null and undefined stays undefined.
    const day = remind_date && toDateTime(remind_date).format(NamedFormats.DBDateString);
    // Keeps "not handed over" apart from "emptied". If `remind_date` is undefined, spreading false
    // adds no key and the day isn't mentioned in the request. If it is null, the key is sent with
    // null.
    const sent = { ...written, ...(remind_date !== undefined && { remind_date: day }) };
    // An update names only the note. The lead is sent just on creation.
    if (this.note) return this.timelineApi.updateTimelineNote(this.note.id, sent, inBackground());
    const subject = { entity_id: this.modalRef.data.lead_id, entity_type: EntityKind.Lead };
    // `subject` is spread last, so nothing from the form can replace the lead that the note
    // belongs to.
    return this.timelineApi.createTimelineNote({ ...(sent as NewNote), ...subject }, inBackground());
  };
}
