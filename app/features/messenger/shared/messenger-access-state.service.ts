/*
 * Answers what the user may do in a channel, through an abstract class that doubles as the
 * injection token. Where no screen provides its own rules, the token resolves to the one shared
 * instance; forwardRef is needed because that class is declared further down.
 */
import { Injectable, forwardRef, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { Message, Thread } from '../api/message';
import { isMessageChangeable } from '../api/messenger-const';
import type { MentionUser } from './messenger-thread.helper';

/** The rules of a channel. Its screen provides its own; without them, the shared ones hold. */
@Injectable({ providedIn: 'root', useExisting: forwardRef(() => SharedMessengerAccessStateService) })
export abstract class MessengerAccessStateService {
  abstract isMyMessage(message: Message): boolean;
  /** Whether the user can write there. */
  abstract isConnected(thread: Thread | undefined): boolean;
  abstract isMessageEditable(message: Message): boolean;
  abstract getMentionUsers(thread: Thread): readonly MentionUser[];
}

@Injectable({ providedIn: 'root' })
export class SharedMessengerAccessStateService extends MessengerAccessStateService {
  protected readonly userService = inject(UserService);

  isMyMessage({ sender }: Message): boolean {
    // The comparison is strict, so the user's id is made a number first. Messages without an owner
    // are nobody's own.
    return !!sender?.owner && sender.owner.id === Number(this.userService.user().id);
  }

  isConnected(thread: Thread | undefined): boolean {
    return !!thread?.client?.isConnected;
  }

  isMessageEditable({ created_at }: Message): boolean {
    return isMessageChangeable(created_at);
  }

  getMentionUsers(_thread: Thread): readonly MentionUser[] {
    // No one can be mentioned unless a channel overrides this.
    return [];
  }
}
