/*
 * Draws the participants of the selected conversation in the shared header frame, with the
 * projected content after them and the actions in their own slot. The first two people get an
 * avatar each, and from the third on they move into a menu. With five people that makes two
 * avatars and three menu entries; with two, no menu is drawn.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AvatarMenuComponent } from '@app/ui/display/avatar/avatar-menu.component';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuAvatarItemDirective, MenuAvatarTextDirective } from '@app/ui/display/menu/menu-avatar-item.directive';
import { MessengerHeaderFrameComponent } from '../shared/header/messenger-header-frame.component';
import { ConversationStore } from '../shared/store/conversation.store';
import { MessengerMaintenanceHeaderActionsComponent } from './messenger-maintenance-header-actions.component';

/** Who takes part, and what it is about: the link to that is its content. */
@Component({
  selector: 'messenger-maintenance-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    AvatarListDirective,
    AvatarMenuComponent,
    MenuAvatarItemDirective,
    MenuAvatarTextDirective,
    MessengerHeaderFrameComponent,
    MessengerMaintenanceHeaderActionsComponent,
  ],
  template: `
    <messenger-header-frame>
      <avatar-list>
        @for (person of people().slice(0, 2); track person.id) {
          <avatar size="md" [item]="person" [title]="person.name" />
        }
        @if (people().length > 2) {
          <avatar-menu>
            @for (person of people().slice(2); track person.id) {
              <button menuAvatarItem type="button">
                <avatar size="sm" [item]="person" /><menu-avatar-text>{{ person.name }}</menu-avatar-text>
              </button>
            }
          </avatar-menu>
        }
      </avatar-list>
      <ng-content />
      <messenger-maintenance-header-actions slot="actions" />
    </messenger-header-frame>
  `,
})
export class MessengerMaintenanceHeaderComponent {
  private readonly thread = inject(ConversationStore).selectedThread;

  /**
   * A participant without a contact gives an empty array, which flatMap drops, so the template can
   * rely on an id and a name. Such a person is missing from the header but still counts in the
   * access state. Without a selected thread the list is empty.
   */
  protected readonly people = computed(() => this.thread()?.participants.flatMap(({ contact }) => contact ?? []) ?? []);
}
