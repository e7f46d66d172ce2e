/*
 * Shows one entry of a timeline with its time, bids, file or note, and lets the note be changed or
 * deleted. What is shown is derived from the item input. A changed note is kept here and merely
 * announced to the parent by the id of the entry; a deletion is announced the same way, and taking
 * the entry out of the list is left to the parent.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import type { Permission } from '@app/core/permissions/permission.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextPipe } from '@app/ui/services/rich-text/rich-text.pipe';
import type { Note } from '../api/note';
import { TimelineAction, type TimelineBtnOptions, type TimelineEntry } from '../api/timeline';
import { TimelineApi } from '../api/timeline.api';
import type { TimelineApiConfig } from '../api/timeline-api-config';
import { shownBids } from './shown-bids';
import { TimelineNoteFormComponent } from './timeline-note-form.component';
import { TimelineNoteComponent } from './timeline-note.component';

/**
 * The actions whose entries carry a note to show; others give null even if a note came along.
 */
const notes = [TimelineAction.CreatedNote, TimelineAction.CreatedSupportDemoNote];

@Component({
  selector: 'timeline-entry',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    CurrencyFormatPipe,
    FilesComponent,
    PermissionTooltipDirective,
    RichTextPipe,
    TimelineNoteComponent,
    TimelineNoteFormComponent,
  ],
  templateUrl: './timeline-entry.component.html',
  styleUrl: './timeline-entry.component.css',
})
export class TimelineEntryComponent {
  readonly item = input.required<TimelineEntry>();
  readonly subject = input.required<Pick<TimelineBtnOptions, 'id' | 'type'>>();
  readonly config = input.required<TimelineApiConfig>();
  /** To change its note. */
  readonly right = input.required<NonNullable<Permission>>();
  /** Both with the id of the entry. */
  readonly itemChange = output<number>();
  /**
   * Emitted after the server has deleted the note, not when the user asks for it.
   */
  readonly itemDelete = output<number>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly timelineApi = inject(TimelineApi);

  protected readonly time = computed(() => this.dateFormatService.format(this.item().created_at, 'datetime'));
  /**
   * The approved bid comes first, and after a declined approval it is the only one.
   */
  protected readonly bids = computed(() => shownBids(this.item()));
  /**
   * At most one file, wrapped in a list for the files component. An upload without a file in its
   * data gives an empty list.
   */
  protected readonly files = computed(() => {
    const { action, message_data } = this.item();
    return action === TimelineAction.UploadFile && message_data.file ? [message_data.file] : [];
  });
  /**
   * Follows the item but can be written, too: a saved note replaces it at once without a reload.
   * As soon as the parent passes another item, that local value is dropped and the note of the new
   * item counts. A plain computed could not be set.
   */
  protected readonly note = linkedSignal(() => (notes.includes(this.item().action) ? this.item().note : null));
  /**
   * Swaps the note for its form while true.
   */
  protected readonly isEditing = signal(false);

  /**
   * Takes the answer of the form. The event carries just the id, so the new text has to be stored
   * here for this entry to show it.
   */
  protected takeNote(note: Note): void {
    this.note.set(note);
    this.isEditing.set(false);
    this.itemChange.emit(this.item().id);
  }

  /**
   * The request is handed over as a function, so that it is not sent before the confirm service
   * calls it. A result of false leaves the entry as it is.
   */
  protected async delete(note: Note): Promise<void> {
    const isDeleted = await this.confirmAction.run({
      description: $localize`You're about to delete this note`,
      success: $localize`A note has been deleted`,
      send: () => this.timelineApi.deleteTimelineNote(note),
    });
    if (isDeleted) this.itemDelete.emit(this.item().id);
  }
}
