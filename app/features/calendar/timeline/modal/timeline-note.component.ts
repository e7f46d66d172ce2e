/*
 * Draws one note of a timeline: its text, then the reminder day, the assignee and the attached
 * files, each of these three only when the note has it. The text keeps the line breaks its writer
 * typed through `white-space: pre-line`, and a long unbroken word wraps instead of widening the
 * layout.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { Note } from '../api/note';

@Component({
  selector: 'timeline-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, FilesComponent],
  template: `
    <p data-test="note-text">{{ note().text }}</p>
    @if (note().remind_date; as day) {
      <small data-test="note-date"><i aria-hidden="true" class="ri-calendar-line"></i> {{ day | dateFormat: 'date' }}</small>
    }
    @if (note().assignee; as assignee) {
      <small data-test="note-assignee"><i aria-hidden="true" class="ri-user-line"></i> {{ assignee.name }}</small>
    }
    @if (note().files.length) {
      <files type="attachment" [files]="note().files" />
    }
  `,
  styles: `
    p {
      margin: 0;
      white-space: pre-line;
      overflow-wrap: anywhere;
    }

    small {
      margin-right: var(--space-3);
      color: var(--muted);
      font-size: var(--text-sm);
    }

    files {
      display: block;
      margin-top: var(--space-2);
    }
  `,
})
export class TimelineNoteComponent {
  /**
   * `files` has to be an array even for a note without attachments, because the template reads its
   * `length` without a null check.
   */
  readonly note = input.required<Note>();
}
