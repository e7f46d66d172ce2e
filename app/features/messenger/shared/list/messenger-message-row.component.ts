/*
 * Works out what the user may do with one message and carries it out. The rights come from
 * `MessengerAccessStateService` and `disableEditActions`, and they decide which actions are in the
 * menu. Reply and edit go straight to the store as a quote for the sender field. Deleting first
 * asks through `MessengerActionService`, and an answer then leads to `remove`, which moves the
 * focus and dispatches.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { injectCurrentDate } from '@app/ui/services/dates/current-date.service';
import { RichTextPipe } from '@app/ui/services/rich-text/rich-text.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Message } from '../../api/message';
import { MessengerActionService } from '../actions/messenger-action.service';
import { MessengerAccessStateService } from '../messenger-access-state.service';
import { RemoveMessage, RemoveMessageFile, SetSenderQuote } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';
import { WalkRowsDirective } from '../walk-rows.directive';
import { MessageFilesComponent } from './message-files.component';
import { MessengerListItemBaseComponent } from './messenger-list-item-base.component';
import { MessengerMessageStatusComponent } from './messenger-message-status.component';
import { MessengerQuoteComponent } from './messenger-quote.component';

/** What somebody has written, and what the user can do with it. */
@Component({
  selector: 'messenger-message-row',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BtnIconDirective,
    MenuBtnIconDirective,
    MessageFilesComponent,
    MessengerListItemBaseComponent,
    MessengerMessageStatusComponent,
    MessengerQuoteComponent,
    RichTextPipe,
  ],
  templateUrl: './messenger-message-row.component.html',
  styleUrl: './messenger-message-row.component.css',
})
export class MessengerMessageRowComponent {
  readonly message = input.required<Message>();
  readonly disableEditActions = input(false);
  /** The keyboard reaches the buttons of one message, and else goes past all of them to the field. */
  readonly isFocused = input(false);

  private readonly access = inject(MessengerAccessStateService);
  private readonly conversation = inject(ConversationStore);
  /**
   * Not provided by the row, so the row has to stand inside an element with `WalkRowsDirective`;
   * elsewhere it cannot be created.
   */
  private readonly list = inject(WalkRowsDirective);
  private readonly messengerActionService = inject(MessengerActionService);
  private readonly now = injectCurrentDate();
  protected readonly isMobile = inject(MediaService).isMobile;

  protected readonly mayChange = computed(() => !this.disableEditActions() && this.access.isMyMessage(this.message()));
  /**
   * `now()` stands first so that it is read on each run: the question is then asked again as the
   * date signal moves on, though the message is the same.
   */
  private readonly isEditable = computed(() => !!this.now() && this.mayChange() && this.access.isMessageEditable(this.message()));

  /**
   * For somebody else's message just Reply is left. The user's own message keeps Delete even when
   * it is no longer editable. Reply sets no `isShown`, and the default of true in the filter keeps
   * it.
   */
  protected readonly actions = computed<Action[]>(() => {
    const message = this.message();
    if (message.is_deleted || this.disableEditActions()) return [];
    const quote = (isEdit: boolean) => () => void this.conversation.dispatch(new SetSenderQuote({ message, isEdit }));
    return [
      { type: 'reply', label: $localize`Reply`, icon: 'ri-reply-line', run: quote(false) },
      editAction({ run: quote(true), isShown: this.isEditable() }),
      deleteAction({ run: () => this.delete(), isShown: this.mayChange() }),
    ].filter(({ isShown = true }: Action) => isShown);
  });

  /**
   * A message with one file, no text and no `parent` is deleted as a whole, with the question that
   * belongs to that. With the text "ok" beside the file, or with a second file, just this file
   * goes.
   */
  protected async deleteFile(file: StoredFile): Promise<void> {
    const { body, files, parent } = this.message();
    // Nothing would be left of it.
    if (!body && !parent && files.length === 1) return this.delete();
    // A falsy answer leaves everything as it is. The message is read again after the wait, so the
    // action carries its current state.
    const answer = await this.messengerActionService.deleteFileInMessage(file);
    if (answer) this.remove(new RemoveMessageFile(this.message(), file.id));
  }

  private async delete(): Promise<void> {
    const answer = await this.messengerActionService.deleteMessage(this.message());
    // The answer also says for whom to delete, and that choice travels with the action.
    if (answer) this.remove(new RemoveMessage(this.message(), answer.for_everyone));
  }

  /** The button goes too, and with it the focus: the keyboard goes on from the list. */
  private remove(action: object): void {
    // Has to come before the dispatch, while the pressed button is still there. The other way
    // round, the focus could fall back to the body of the page first.
    this.list.focus();
    this.conversation.dispatch(action);
  }
}
