/*
 * Opens the dialogs for the next steps with a lead and passes on whether they were completed. Each
 * method loads its dialog on demand and hands it to the shared dialog service with its data and
 * the message for success.
 */
import { Injectable, inject } from '@angular/core';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Lead } from '../api/lead';

/** The next steps with somebody. Each tells whether it was taken. */
@Injectable({ providedIn: 'root' })
export class LeadViewActionService {
  private readonly dialogAction = inject(DialogActionService);

  /**
   * Differs from a task only in the `isTask` flag and the message; the dialog is the same.
   */
  createNote(lead_id: number): Promise<boolean> {
    return this.dialogAction.run(this.noteDialog(), { lead_id, isTask: false }, $localize`A note has been created`);
  }

  createTask(lead_id: number): Promise<boolean> {
    return this.dialogAction.run(this.noteDialog(), { lead_id, isTask: true }, $localize`A task has been created`);
  }

  /**
   * Passes just the lead's id, where editing a logged call hands the same dialog the whole call.
   */
  createLogCall(lead_id: number): Promise<boolean> {
    const dialog = import('../dialogs/lead-log-call-modal.component').then((file) => file.LeadLogCallModalComponent);
    return this.dialogAction.run(dialog, { lead_id }, $localize`A call has been logged`);
  }

  createLogMeeting(lead_id: number): Promise<boolean> {
    const dialog = import('../dialogs/lead-log-meeting-modal.component').then((file) => file.LeadLogMeetingModalComponent);
    return this.dialogAction.run(dialog, { lead_id }, $localize`A meeting has been logged`);
  }

  updateInfo(lead: Lead): Promise<boolean> {
    const dialog = import('../dialogs/lead-update-modal.component').then((file) => file.LeadUpdateModalComponent);
    return this.dialogAction.run(dialog, lead, $localize`A lead has been updated`);
  }

  /**
   * Needs no more than the id and the email, so a full lead will do as well.
   */
  invite(lead: Pick<Lead, 'id' | 'email'>): Promise<boolean> {
    const dialog = import('../dialogs/lead-invite-modal.component').then((file) => file.LeadInviteModalComponent);
    return this.dialogAction.run(dialog, lead, $localize`The invitation to apply has been sent`);
  }

  /**
   * Returns the promise without awaiting it, which is the form `run` is given everywhere here.
   */
  private noteDialog() {
    return import('../dialogs/lead-note-modal.component').then((file) => file.LeadNoteModalComponent);
  }
}
