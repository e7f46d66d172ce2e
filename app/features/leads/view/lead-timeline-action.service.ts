/*
 * Builds the edit and delete menu for a timeline entry and carries out what is chosen. Edits open
 * a dialog that is loaded on demand, while deletions all pass through one private method that asks
 * for confirmation. Each operation resolves to a boolean, so that a caller can tell whether it
 * went through. The service keeps no state of its own besides its injected helpers.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import type { Note } from '@app/features/calendar/timeline/api/note';
import { TimelineApi } from '@app/features/calendar/timeline/api/timeline.api';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { LeadCall, LeadMeeting } from '../api/lead';
import type { LeadTimelineEntry } from '../api/lead-timeline';
import { LeadTimelineApi } from '../api/lead-timeline.api';

/**
 * Binds the section once, so that the calls below name only the action.
 */
const right = rightsIn(PermissionSection.Leads);

/** What can be done with what people have written down. */
@Injectable({ providedIn: 'root' })
export class LeadTimelineActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly leadTimelineApi = inject(LeadTimelineApi);
  private readonly timelineApi = inject(TimelineApi);

  /**
   * The first match decides: a call, then a meeting, then a note. An entry with none of them gets
   * an empty menu.
   */
  actionsFor({ lead_call: call, lead_meeting: meeting, note }: LeadTimelineEntry): Action[] {
    const edits = right(PermissionAction.Edit);
    const deletes = right(PermissionAction.Delete);
    // Pairs the two actions. `removal` falls back to the right to delete, and only the note case
    // passes another one. The callbacks are merely stored here, so building a menu opens nothing.
    const both = (edit: () => unknown, remove: () => unknown, removal = deletes) => [
      editAction({ run: edit, right: edits }),
      deleteAction({ run: remove, right: removal }),
    ];
    if (call)
      return both(
        () => this.editCall(call),
        () => this.deleteCall(call.id),
      );
    if (meeting)
      return both(
        () => this.editMeeting(meeting),
        () => this.deleteMeeting(meeting.id),
      );
    // Whoever may write notes may delete them.
    return note
      ? both(
          () => this.editNote(note),
          () => this.deleteNote(note, !note.remind_date),
          edits,
        )
      : [];
  }

  /**
   * Takes the whole note, as the API call needs it, where calls and meetings go by their id.
   * `isNote` changes only the wording: the request is the same for a task.
   */
  deleteNote(note: Note, isNote: boolean): Promise<boolean> {
    return this.delete(
      isNote ? $localize`You're about to delete this note` : $localize`You're about to delete this task`,
      isNote ? $localize`A note has been deleted` : $localize`A task has been deleted`,
      () => this.timelineApi.deleteTimelineNote(note),
    );
  }

  deleteCall(id: number): Promise<boolean> {
    const [title, success] = [$localize`You're about to delete this call`, $localize`A call has been deleted`];
    return this.delete(title, success, () => this.leadTimelineApi.deleteCall(id));
  }

  deleteMeeting(id: number): Promise<boolean> {
    const [title, success] = [$localize`You're about to delete this meeting`, $localize`A meeting has been deleted`];
    return this.delete(title, success, () => this.leadTimelineApi.deleteMeeting(id));
  }

  /**
   * Notes and tasks share a dialog. `isTask` comes from the reminder date as it was before
   * editing, and so does the message on success.
   */
  editNote(note: Note): Promise<boolean> {
    // The import is not awaited here: the promise of the component goes straight to `run`. The
    // dialog's code is fetched on first use, and later imports reuse the loaded module.
    const dialog = import('../dialogs/lead-note-modal.component').then((file) => file.LeadNoteModalComponent);
    const isTask = !!note.remind_date;
    const success = isTask ? $localize`A task has been updated` : $localize`A note has been updated`;
    // The dialog wants the lead's id, which a note holds as `entity_id`.
    return this.dialogAction.run(dialog, { lead_id: note.entity_id, isTask, note }, success);
  }

  editCall(call: LeadCall): Promise<boolean> {
    const dialog = import('../dialogs/lead-log-call-modal.component').then((file) => file.LeadLogCallModalComponent);
    return this.dialogAction.run(dialog, call, $localize`A call has been updated`);
  }

  editMeeting(meeting: LeadMeeting): Promise<boolean> {
    const dialog = import('../dialogs/lead-log-meeting-modal.component').then((file) => file.LeadLogMeetingModalComponent);
    return this.dialogAction.run(dialog, meeting, $localize`A meeting has been updated`);
  }

  /**
   * `send` is passed on as a function, so calling this method does not itself send the request.
   * The double negation turns any result of the confirmation into a plain boolean, an undefined
   * one into false.
   */
  private async delete(title: string, success: string, send: () => Promise<unknown>): Promise<boolean> {
    const description = $localize`Are you sure you want to delete it?`;
    return !!(await this.confirmAction.run({ title, success, send, description, btnConfirmTitle: $localize`Delete` }));
  }
}
