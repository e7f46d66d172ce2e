/*
 * Offers printing as the one action on a maintenance conversation, and only while it has messages.
 * A single action object serves both forms, an entry in a menu on mobile and an icon button
 * elsewhere, so label, icon and effect can't drift apart. Running it hands the id of the selected
 * thread to the shared action service.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { MessengerActionService } from '../shared/actions/messenger-action.service';
import { ConversationStore } from '../shared/store/conversation.store';

/** Nobody empties a conversation that several people need. */
@Component({
  selector: 'messenger-maintenance-header-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnIconDirective, MenuBtnIconDirective],
  template: `
    @if (conversation.messages()?.length) {
      @if (isMobile()) {
        <action-menu [actions]="[print]"><button menuBtnIcon icon="ri-more-2-fill" type="button"></button></action-menu>
      } @else {
        <button
          btn-icon
          color="master"
          transparent
          type="button"
          [attr.data-test]="print.type"
          [icon]="print.icon"
          [title]="print.label"
          (click)="print.run()"
        ></button>
      }
    }
  `,
})
export class MessengerMaintenanceHeaderActionsComponent {
  private readonly messengerActionService = inject(MessengerActionService);
  protected readonly conversation = inject(ConversationStore);
  protected readonly isMobile = inject(MediaService).isMobile;

  /**
   * The action menu takes this object as it is, while the button binds its fields one by one; a
   * renamed field has to change in the template too.
   */
  protected readonly print = {
    type: 'print-conversation',
    label: $localize`Print`,
    icon: 'ri-printer-line',
    // The thread is read at the click, so it is the conversation open at that moment. The
    // assertion relies on the template, which draws the action only when the store has messages.
    run: () => this.messengerActionService.export(this.conversation.selectedThread()!.id),
  };
}
