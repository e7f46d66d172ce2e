/*
 * Shows the other participant of the selected thread with avatar, name and role, inside the common
 * header frame. All of it derives from one computed user, which depends on both the signed-in user
 * and the selected thread, so choosing another thread updates the whole header.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { CharactersPipe } from '@app/ui/services/text/characters.pipe';
import { MessengerThreadHelper } from '../messenger-thread.helper';
import { ConversationStore } from '../store/conversation.store';
import { MessengerHeaderActionsComponent } from './messenger-header-actions.component';
import { MessengerHeaderFrameComponent } from './messenger-header-frame.component';

/** With whom one talks. */
@Component({
  selector: 'messenger-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, CharactersPipe, MessengerHeaderActionsComponent, MessengerHeaderFrameComponent, UserRoleI18nPipe],
  template: `
    <messenger-header-frame>
      <avatar size="md" [item]="user()" />
      <div>
        <h2 data-test="user-name" [title]="name()">{{ name() | characters: 28 : true }}</h2>
        @if (role(); as role) {
          <p data-test="user-role">{{ role | userRoleI18n }}</p>
        }
      </div>
      <messenger-header-actions slot="actions" />
    </messenger-header-frame>
  `,
  styles: `
    /* Its name stands above those of the messages. */
    @media (min-width: 768px) {
      avatar {
        margin-inline: 7px;
      }
    }

    div {
      min-width: 0;
    }

    h2 {
      overflow: hidden;
      font-size: var(--text-md);
      font-weight: 620;
      line-height: 20px;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    p {
      color: var(--muted);
      font-size: var(--text-sm);
      line-height: 18px;
    }
  `,
})
export class MessengerHeaderComponent {
  private readonly conversation = inject(ConversationStore);
  private readonly userService = inject(UserService);

  protected readonly user = computed(() =>
    MessengerThreadHelper.getParticipant(this.userService.user(), this.conversation.selectedThread()),
  );
  /**
   * Stands in when there is no participant or no name. An empty string would be kept, as only null
   * and undefined fall through. The heading may shorten the name, while its title holds it in
   * full.
   */
  protected readonly name = computed(() => this.user()?.name ?? $localize`Deleted user`);
  /**
   * Without a role this is undefined, and the template leaves the line out.
   */
  protected readonly role = computed(() => {
    const { role, real_user } = this.user() ?? {};
    // A role that fromClient has no answer for is used as it came. A mode of null becomes
    // undefined, so the pipe gets either a mode or nothing.
    return role ? { role: UserRoleHelper.fromClient(role) ?? (role as UserRole), mode: real_user?.mode ?? undefined } : undefined;
  });
}
