import { Injectable, inject } from '@angular/core';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Lead } from '../api/lead';

/** The next steps with somebody. Each tells whether it was taken. */
@Injectable({ providedIn: 'root' })
export class LeadViewActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  async createNote(lead_id: number): Promise<boolean> {
    return this.tell(await this.modalService.ask(this.noteModal(), { lead_id, isTask: false }), $localize`A note has been created`);
  }

  async createTask(lead_id: number): Promise<boolean> {
    return this.tell(await this.modalService.ask(this.noteModal(), { lead_id, isTask: true }), $localize`A task has been created`);
  }

  async createLogCall(lead_id: number): Promise<boolean> {
    const modal = import('../dialogs/lead-log-call-modal.component').then((file) => file.LeadLogCallModalComponent);
    return this.tell(await this.modalService.ask(modal, { lead_id }), $localize`A call has been logged`);
  }

  async createLogMeeting(lead_id: number): Promise<boolean> {
    const modal = import('../dialogs/lead-log-meeting-modal.component').then((file) => file.LeadLogMeetingModalComponent);
    return this.tell(await this.modalService.ask(modal, { lead_id }), $localize`A meeting has been logged`);
  }

  async updateInfo(lead: Lead): Promise<boolean> {
    const modal = import('../dialogs/lead-update-modal.component').then((file) => file.LeadUpdateModalComponent);
    return this.tell(await this.modalService.ask(modal, lead), $localize`A lead has been updated`);
  }

  async invite(lead: Pick<Lead, 'id' | 'email'>): Promise<boolean> {
    const modal = import('../dialogs/lead-invite-modal.component').then((file) => file.LeadInviteModalComponent);
    return this.tell(await this.modalService.ask(modal, lead), $localize`The invitation to apply has been sent`);
  }

  private noteModal() {
    return import('../dialogs/lead-note-modal.component').then((file) => file.LeadNoteModalComponent);
  }

  private tell(result: unknown, done: string): boolean {
    if (result) this.notifyService.success(done);
    return !!result;
  }
}
