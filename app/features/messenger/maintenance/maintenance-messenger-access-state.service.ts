import { Injectable } from '@angular/core';
import type { Thread } from '../api/message';
import { SharedMessengerAccessStateService } from '../shared/messenger-access-state.service';
import type { MentionUser } from '../shared/messenger-thread.helper';

/** Whoever has to do with a request talks about it, connected or not. */
@Injectable()
export class MaintenanceMessengerAccessStateService extends SharedMessengerAccessStateService {
  override isConnected(thread: Thread | undefined): boolean {
    return (thread?.participants ?? []).length > 1;
  }

  override getMentionUsers({ participants }: Thread): readonly MentionUser[] {
    return participants.flatMap(({ owner }) => (owner && owner.id !== Number(this.userService.user().id) ? owner : []));
  }

  /** The user still reads the conversation, but takes part no longer. */
  hasLeft(thread: Thread | undefined): boolean {
    return !!thread && !thread.participants.some(({ owner }) => owner?.id === Number(this.userService.master().id));
  }
}
