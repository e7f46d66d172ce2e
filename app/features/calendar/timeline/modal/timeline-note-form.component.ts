/*
 * Writes a new note on a record or changes an existing one. It starts closed and opens on the
 * first focus, or at once when it was given a note, whose values then fill the fields. Saving
 * picks the request by whether there is a note. Afterwards finish empties and closes the form and
 * passes the saved note to the parent.
 */
import { ChangeDetectionStrategy, Component, type OnInit, computed, inject, input, output, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import type { StoredFile } from '@app/core/model/stored-file';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Note } from '../api/note';
import type { TimelineBtnOptions } from '../api/timeline';
import { type NoteForm, TimelineApi } from '../api/timeline.api';
import type { TimelineApiConfig } from '../api/timeline-api-config';

/** A single line, until somebody begins to write. */
@Component({
  selector: 'timeline-note-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, PicklineFormsModule, UploadFilesComponent],
  templateUrl: './timeline-note-form.component.html',
  styleUrl: './timeline-note-form.component.css',
  host: { '(focusin)': 'open()' },
})
export class TimelineNoteFormComponent implements OnInit {
  readonly subject = input.required<Pick<TimelineBtnOptions, 'id' | 'type'>>();
  readonly config = input.required<TimelineApiConfig>();
  /** To be changed. Without it, a new one is written. */
  readonly note = input<Note>();
  readonly saved = output<Note>();
  readonly cancelled = output();

  private readonly timelineApi = inject(TimelineApi);

  protected readonly fileType = FileOther.Note;
  /**
   * Also guards the loading of colleagues, see open.
   */
  protected readonly isOpen = signal(false);
  /**
   * Stays empty when the config has no assignees or when they could not be loaded.
   */
  protected readonly colleagues = signal<readonly SelectOption[]>([]);
  protected readonly submit = computed(() => (this.note() ? $localize`Save` : $localize`Add note`));
  /**
   * Promises a reminder only where there is a calendar; elsewhere the day is merely a due date.
   */
  protected readonly dayLabel = computed(() => (this.config().hasCalendar ? $localize`Remind on` : $localize`Due on`));
  /**
   * Text and files are non-nullable, so a reset brings them back to an empty text and an empty
   * list, while day and assignee go back to null.
   */
  protected readonly form = new FormGroup({
    text: new FormControl('', { nonNullable: true, validators: Validators.required }),
    remind_date: new FormControl<string | null>(null),
    assignee_id: new FormControl<number | null>(null),
    files: new FormControl<StoredFile[]>([], { nonNullable: true }),
  });

  /**
   * An arrow function in a field, so it keeps its this when the template hands it on as a value.
   */
  protected readonly save = ({ remind_date, ...written }: Entered<typeof this.form>): Promise<Note> => {
    // An empty day is passed on as it is, and a chosen one is cut down to its date, such as
    // "2027-01-20", without time or zone.
    const sent = { ...written, remind_date: remind_date && toDateTime(remind_date).format(NamedFormats.DBDateString) };
    const { id: entity_id, type: entity_type } = this.subject();
    const note = this.note();
    // A change sends the fields alone, since the note already belongs to its record; a new one
    // needs kind and id of the subject.
    return note
      ? this.timelineApi.updateTimelineNote(note.id, sent, inBackground())
      : this.timelineApi.createTimelineNote({ ...(sent as NoteForm), entity_id, entity_type }, inBackground());
  };

  /**
   * Inputs are set by now, which they are not yet in the constructor.
   */
  ngOnInit(): void {
    const note = this.note();
    if (!note) return;
    const { text, remind_date, assignee, files } = note;
    // Reset fills the fields and leaves the form pristine, so the loaded values do not count as
    // entered. The defaults for a later empty reset stay those given above.
    this.form.reset({ text, remind_date, files, assignee_id: assignee?.id ?? null });
    this.open();
  }

  /**
   * Runs on each focus that enters the form, even from field to field, so the check makes repeated
   * calls harmless.
   */
  protected open(): void {
    if (this.isOpen()) return;
    // Set before the colleagues are asked for, so that another focus in the meantime starts no
    // second request. If the config has no such method, the whole chain is skipped. A failure is
    // swallowed, as the note can be written without an assignee.
    this.isOpen.set(true);
    // Without them the note is for everybody.
    this.config()
      .getAssigneeOptions?.()
      .then((options) => this.colleagues.set(options))
      .catch(() => undefined);
  }

  /**
   * Closes first, so the form is already empty when the parent hears of the note.
   */
  protected finish(note: Note): void {
    this.close();
    this.saved.emit(note);
  }

  /**
   * Drops what was entered. The next opening asks for the colleagues again.
   */
  protected close(): void {
    this.form.reset();
    this.isOpen.set(false);
  }
}
