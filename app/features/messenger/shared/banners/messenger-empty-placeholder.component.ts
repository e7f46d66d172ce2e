/*
 * Fills the space of a conversation with a hint, worded by the threads in the ConversationStore.
 * With at least one thread it invites to choose a contact; with an empty list, or none set yet, it
 * says there are no contacts.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { ConversationStore } from '../store/conversation.store';

/** While no conversation is open. */
@Component({
  selector: 'messenger-empty-placeholder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PlaceholderComponent, PlaceholderDescriptionDirective, PlaceholderTitleDirective],
  template: `
    <placeholder columns="1" data-test="chat-placeholder" icon="ri-chat-3-line" setClass="no-height" [isLoading]="isLoading()">
      <placeholder-title>
        @if (threads()?.length) {
          <ng-container i18n>Choose a contact</ng-container>
        } @else {
          <ng-container i18n>No contacts</ng-container>
        }
      </placeholder-title>
      <placeholder-description i18n>
        You can only send and receive messages from connected {{ company.title }} users
      </placeholder-description>
    </placeholder>
  `,
})
export class MessengerEmptyPlaceholderComponent {
  /**
   * Comes from the parent and is passed on to the placeholder; it isn't derived from the store
   * here.
   */
  readonly isLoading = input.required<boolean>();

  /**
   * Read once at creation, and the template takes its title, so window.company has to be set
   * before this component is made.
   */
  protected readonly company = window.company;
  protected readonly threads = inject(ConversationStore).threads;
}
