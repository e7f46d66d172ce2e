/*
 * Lists the threads of ConversationStore and puts at most one thing below them: a failure with a
 * retry, a placeholder while loading or when there is nothing, or a button for more. The rows are
 * drawn by whichever component MessengerComponentConfig names, so channels can differ in their
 * rows and share this list. All state lives in the store; this component reads its signals and
 * sends FetchMoreThreads back.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PlaceholderNoSearchLayoutComponent } from '@app/ui/display/placeholders/placeholder-no-search-layout.component';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { MessengerComponentConfig } from '../messenger-component-config';
import { FetchMoreThreads } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';
import { WalkRowsDirective } from '../walk-rows.directive';

/** The conversations of a channel. */
@Component({
  selector: 'messenger-thread-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkDirective,
    NgComponentOutlet,
    PlaceholderDescriptionDirective,
    PlaceholderNoSearchLayoutComponent,
    PlaceholderTitleDirective,
    WalkRowsDirective,
  ],
  template: `
    <div role="list" walkRows=".messenger-thread-item" [attr.aria-busy]="isLoading()">
      @for (thread of threads(); track thread.id) {
        <div role="listitem"><ng-container [ngComponentOutlet]="config.threadItemComponent" [ngComponentOutletInputs]="{ thread }" /></div>
      }
    </div>
    @if (hasFailed()) {
      <p class="end" data-test="threads-failed">
        <ng-container i18n>Your conversations could not be loaded.</ng-container>&ngsp;
        <button link type="button" i18n (click)="fetchMore()">Try again</button>
      </p>
    } @else if (isLoading() || !threads()?.length) {
      <placeholder-no-search-layout
        align="horizontal"
        background="white"
        icon="ri-group-line"
        [isLoading]="isLoading() || !threads()"
        [isShowEmptyStub]="isEmptyFilter()"
      >
        <placeholder-title i18n>No contacts</placeholder-title>
        <placeholder-description i18n>You have no connected contacts</placeholder-description>
      </placeholder-no-search-layout>
    } @else if (showLoadMoreButton()) {
      <p class="end"><button link type="button" data-test="load-more" i18n (click)="fetchMore()">Load more</button></p>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    placeholder-no-search-layout {
      display: block;
      padding: var(--space-2) var(--space-4);
    }

    .end {
      padding: var(--space-4);
      text-align: center;
    }
  `,
})
export class MessengerThreadListComponent {
  /**
   * Allows the "No contacts" text once an empty list has arrived.
   */
  readonly isEmptyFilter = input.required<boolean>();

  /**
   * Its threadItemComponent needs an input called "thread", its own or that of a host directive,
   * since the outlet sets it by that name. The arrow keys find rows by the class
   * messenger-thread-item, which ThreadRowDirective adds.
   */
  protected readonly config = inject(MessengerComponentConfig);
  private readonly conversation = inject(ConversationStore);

  /**
   * May be missing before the first answer. The template takes that for loading, and only an empty
   * list for having no conversations.
   */
  protected readonly threads = this.conversation.threads;
  protected readonly isLoading = this.conversation.threadsLoading;
  protected readonly hasFailed = this.conversation.threadsFailed;
  protected readonly showLoadMoreButton = computed(() => {
    const pagination = this.conversation.threadsPagination();
    // On page 1 of 3 the button shows, on page 3 of 3 it does not, and neither does it without
    // pagination or during a load.
    return !this.isLoading() && !!pagination && pagination.last_page > pagination.current_page;
  });

  protected fetchMore(): void {
    // Serves both "Load more" and "Try again". No page is passed along, so finding the right one
    // is up to the store.
    this.conversation.dispatch(new FetchMoreThreads());
  }
}
