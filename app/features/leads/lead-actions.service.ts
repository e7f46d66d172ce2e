import { Injectable, inject } from '@angular/core';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import { LeadViewActionService } from './view/lead-view-action.service';

/** Of leads, for the legacy generation: from a conversation, a landlord invites whoever takes part in it. */
@Injectable({ providedIn: 'root' })
export class LeadActionsService {
  private readonly leadViewActionService = inject(LeadViewActionService);
  private readonly tagManagerService = inject(TagManagerService);

  /** Callers go on once the invitation is sent, and only then: a dialog that is closed without it leaves them waiting. */
  async showInviteApplyModal(id: number, email: string | null): Promise<void> {
    this.tagManagerService.pushEvent('lead_invite_to_apply');
    if (!(await this.leadViewActionService.invite({ id, email: email || null }))) await new Promise<never>(() => undefined);
  }
}
