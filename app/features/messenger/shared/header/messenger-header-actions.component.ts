/*
 * Offers printing and deleting for the selected conversation, as a menu on phones and as two
 * buttons elsewhere. Both forms lead to the same print and delete methods, which leave the request
 * to MessengerActionService. After a deletion the store is told by an action, since the service
 * itself doesn't touch the store.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { MessengerActionService } from '../actions/messenger-action.service';
import { RemoveThread } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';

/** What can be done with a conversation that has messages. */
@Component({
  selector: 'messenger-header-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnIconDirective, MenuBtnIconDirective, PermissionTooltipDirective],
  template: `
    @if (hasMessages()) {
      @if (isMobile()) {
        <action-menu [actions]="actions"><button menuBtnIcon icon="ri-more-2-fill" type="button"></button></action-menu>
      } @else {
        <button
          btn-icon
          color="master"
          data-test="print-conversation"
          icon="ri-printer-line"
          i18n-title
          title="Print"
          transparent
          type="button"
          (click)="print()"
        ></button>
        <button
          *permissionTooltip="deleteRight"
          btn-icon
          color="danger"
          data-test="remove-conversation"
          icon="ri-delete-bin-line"
          i18n-title
          title="Delete"
          transparent
          type="button"
          (click)="delete()"
        ></button>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-1);
      align-items: center;
    }
  `,
})
export class MessengerHeaderActionsComponent {
  private readonly conversation = inject(ConversationStore);
  private readonly messengerActionService = inject(MessengerActionService);

  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * False for an unloaded list as well as for an empty one, so nothing shows until there are
   * messages. The methods below take a selected thread for granted and rely on this.
   */
  protected readonly hasMessages = computed(() => !!this.conversation.messages()?.length);
  /**
   * Shared by the button's tooltip directive and the menu's action, so that both ask for the same
   * right. It has to stand above actions, which reads it while the fields are being set.
   */
  protected readonly deleteRight = { section: PermissionSection.Messages, action: PermissionAction.Delete };
  protected readonly actions: Action[] = [
    { type: 'print-conversation', label: $localize`Print`, icon: 'ri-printer-line', run: () => this.print() },
    deleteAction({ type: 'remove-conversation', right: this.deleteRight, run: () => this.delete() }),
  ];

  protected async print(): Promise<void> {
    await this.messengerActionService.export(this.conversation.selectedThread()!.id);
  }

  protected async delete(): Promise<void> {
    // Taken before the question is asked: should the selection change meanwhile, the thread
    // removed from the store is still the one that was deleted.
    const thread = this.conversation.selectedThread()!;
    // False means the user has backed out, and the thread then stays in the store.
    if (await this.messengerActionService.deleteThreadMessages(thread.id)) this.conversation.dispatch(new RemoveThread(thread));
  }
}
