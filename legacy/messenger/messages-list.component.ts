/*
 * Shows the messages of the open conversation as rows, loads older ones when the reader comes near
 * the top, and opens one shared menu for the message whose button was clicked. The conversation
 * service holds the state: a check during each digest compares its messages, pending messages and
 * thread with those last drawn, and rebuilds the rows when one of them differs. Scrolling and
 * clicks are listened to natively, outside Angular's zone, and enter the framework again when
 * something has to happen. Menu choices go to the conversation service or to the injected action
 * services, and confirmed deletions are then applied to the conversation.
 */
import type { NgZone } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import type { HybridRouter } from '@app/core/router/hybrid-router';
import { KeptPlace } from '@app/features/messenger/api/kept-place';
import type { Message } from '@app/features/messenger/api/message';
import { toTypedText } from '@app/features/messenger/api/message-text';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import type { NotifyService } from '@app/ui/notify/notify.service';
import type { MediaItem } from '@app/ui/media/media-item';
import type { IComponentOptions, IScope } from 'angular';
import type { AsyncFactory } from '../core/async.factory';
import type { MdMedia } from '../core/utils/md-media';
import type { Translate } from '../widgets/texts/text-filters';
import type { ActiveConversationService } from './active-conversation.service';
import type { DisplayContextOptionsService } from './display-context-options.service';
import type { DayRow, MessageRow, MessengerRowsService } from './messenger-rows.service';
import type { MessengerUsersRestService } from './messenger-users-rest.service';
import { fileTiles } from './small-pieces';

interface MenuEntry {
  /**
   * Identifies the entry in the template's ng-repeat, so it must be unique within one menu; a
   * duplicate would make AngularJS throw.
   */
  key: string;
  icon: string;
  text: string;
  /**
   * The result is ignored; asynchronous actions are started and not awaited.
   */
  run: () => unknown;
}

interface MessageActions {
  /**
   * Resolves to undefined when the message is to stay. Otherwise the flag is handed on to the
   * conversation, which removes the message accordingly.
   */
  deleteMessage(message: Message): Promise<{ for_everyone: boolean } | undefined>;
  deleteFileInMessage(file: StoredFile): Promise<{ for_everyone: boolean } | undefined>;
  readNotice(id: number): Promise<void>;
}

interface MediaViewer {
  /**
   * The item is expected to be one of the gallery; openPicture takes it from the very list it
   * passes.
   */
  open(item: MediaItem, gallery: readonly MediaItem[]): Promise<void>;
}

class MessagesListController {
  /**
   * Matched to the constructor's parameters by position, so both lists have to change together.
   */
  static readonly $inject = [
    '$async',
    '$element',
    '$scope',
    'ActiveConversationService',
    'DisplayContextOptionsService',
    'GEN2MediaViewService',
    'GEN2MessengerActionService',
    'HybridRouter',
    'MdMediaFactory',
    'MessengerRowsService',
    'MessengerUsersRestService',
    'NgZone',
    'NotifyService',
    'transFilter',
  ];

  /**
   * Replaced as a whole, not edited. The template binds the row texts once and ng-repeat follows
   * objects by identity, so a change inside a row already drawn would not show.
   */
  rows: (DayRow | MessageRow)[] = [];
  /** The one menu of all messages. */
  menu?: { entries: MenuEntry[]; top: number };

  /**
   * Created in $postLink, hence still undefined when $doCheck runs for the first time.
   */
  private place?: KeptPlace;
  /**
   * Set from linking until destruction; a frame requested earlier but run later finds it undefined
   * and does nothing.
   */
  private scroller?: HTMLElement;
  /**
   * The messages, pending messages and thread id the current rows were made from, in that order.
   */
  private shown?: readonly unknown[];
  /**
   * Remembered so that the focus can go back to it when the menu closes.
   */
  private menuButton?: HTMLElement;

  /**
   * The conversation is not private because the template reads its state and calls tryAgain on it.
   */
  constructor(
    private readonly $async: AsyncFactory,
    private readonly $element: JQLite,
    private readonly $scope: IScope,
    readonly conversation: ActiveConversationService,
    private readonly options: DisplayContextOptionsService,
    private readonly mediaViewService: MediaViewer,
    private readonly actions: MessageActions,
    private readonly router: HybridRouter,
    private readonly media: Pick<MdMedia, '$mdMedia'>,
    private readonly messengerRowsService: MessengerRowsService,
    private readonly rest: MessengerUsersRestService,
    private readonly zone: NgZone,
    private readonly notifyService: NotifyService,
    private readonly trans: Translate,
  ) {}

  /**
   * Runs in each digest, so the usual case must stay cheap: three comparisons by identity and out.
   * It follows that new messages are noticed only if the array is replaced; pushing into the same
   * array would draw nothing.
   */
  $doCheck(): void {
    const { activeConv, pending, thread } = this.conversation;
    // Before the first drawing all three are undefined, so any open thread counts as another one.
    const [messages, sent, threadId] = this.shown ?? [];
    // While no thread is open the old rows are left as they are.
    if (!thread || (messages === activeConv.messages && sent === pending && threadId === thread.id)) return;
    const isOther = threadId !== thread.id;
    // What the user has just written is always shown.
    if (isOther || (sent !== pending && pending.length)) this.place?.goToEnd();
    // The entries act on a message of the previous thread, so they must not outlive it.
    if (isOther) this.menu = undefined;
    this.shown = [activeConv.messages, pending, thread.id];
    this.rows = this.messengerRowsService.prepareDataWithShowDateLabels(thread, activeConv.messages ?? [], pending);
    // In a high window, a page may leave nothing to scroll.
    this.zone.runOutsideAngular(() => requestAnimationFrame(() => this.scroller && this.loadWhenNear(this.scroller)));
  }

  $postLink(): void {
    // The template's elements exist by now, which they do not yet in the constructor.
    const scroller = this.$element[0]!.querySelector<HTMLElement>('.scroller')!;
    this.scroller = scroller;
    // Scroll events come in great numbers; listeners added here do not set off change detection by
    // themselves. The handlers must therefore enter the zone or a digest when they change
    // something.
    this.zone.runOutsideAngular(() => {
      this.place = new KeptPlace(scroller);
      scroller.addEventListener('scroll', () => this.loadWhenNear(scroller), { passive: true });
      scroller.addEventListener('click', (event) => this.click(event));
    });
  }

  $onDestroy(): void {
    // Turns a frame that is still waiting from $doCheck into a no-op.
    this.scroller = undefined;
    this.place?.stop();
  }

  closeMenu(): void {
    this.menu = undefined;
    // Returns keyboard users to where they were, without making the list jump to that button.
    this.menuButton?.focus({ preventScroll: true });
  }

  choose({ run }: MenuEntry): void {
    // Closing comes first, because it moves the focus to the menu button; an action that moves the
    // focus afterwards then has the last word.
    this.closeMenu();
    run();
  }

  /** Somebody offers to do it. */
  get isAboutJob(): boolean {
    // Chooses which of two introductions the template puts above the first message, once the
    // conversation is whole.
    return !!this.conversation.thread?.maintenance_request_bid_match;
  }

  private get messageRows(): MessageRow[] {
    // Day labels are rows too, but have no message; this leaves them out.
    return this.rows.filter((row): row is MessageRow => 'message' in row);
  }

  /**
   * Called on scrolling and after each redrawing. If a loaded page brings a new message array,
   * $doCheck calls it again, so a high window fills page by page until it can scroll or the
   * conversation is whole.
   */
  private loadWhenNear({ clientHeight, scrollTop }: HTMLElement): void {
    const { hasFailed, isLoading, isWhole } = this.conversation;
    // Near means less than one visible height from the top: in a scroller 600 high, a position of
    // 599 loads and 600 does not. After a failure, scrolling does not retry while the flag is set;
    // the button in the template does.
    if (scrollTop < clientHeight && !hasFailed && !isLoading && !isWhole) this.zone.run(() => void this.conversation.loadOlder());
  }

  /** One for all rows. Whatever else is clicked costs no pass over the views. */
  private click(event: MouseEvent): void {
    const target = event.target as HTMLElement;
    // Attributes are strings, so the ids are compared as strings. A day label has another class
    // and matches no row.
    const id = target.closest<HTMLElement>('.row')?.dataset['id'];
    const row = this.messageRows.find(({ message }) => String(message.id) === id);
    const property = target.closest<HTMLElement>('[data-property]')?.dataset['property'];
    const file = target.closest<HTMLElement>('[data-file]')?.dataset['file'];
    const button = target.closest<HTMLElement>('[data-menu]');
    const quote = target.closest('[data-quote]');
    // Only flips an attribute on the element, which needs neither the row nor a digest, so it is
    // settled before both are considered.
    if (quote) return quote.setAttribute('aria-expanded', String(quote.ariaExpanded !== 'true'));
    const isElsewhere = event.ctrlKey || event.metaKey || event.shiftKey;
    // With a modifier key, the default action of the link is left to the browser.
    if (!row || isElsewhere) return;
    if (property && target.closest('[href]')) {
      event.preventDefault();
      void this.router.navigateByUrl(PropertyRoute.View(property));
    } else if (file) this.openPicture(event, Number(file));
    else if (target.closest('[data-notice]')) this.zone.run(() => void this.actions.readNotice(row.noticeId));
    else if (button) {
      // The digest has to run synchronously here: the next statement looks for a button that
      // exists only after the menu has been drawn.
      this.$scope.$apply(() => this.openMenu(button, row.message));
      // It is drawn by now.
      this.$element[0]!.querySelector<HTMLElement>('.menu-content button')?.focus();
    }
  }

  /** Pictures open in front of the page, one after the other. */
  private openPicture(event: Event, id: number): void {
    // Collected in the order of the rows, a notice's file before the message's own files. A notice
    // with image 5 and a message with image 8 and document 9 give 5, 8.
    const pictures = this.messageRows
      .flatMap(({ message }) => [message.notice?.file ?? [], message.files].flat())
      .filter(({ is_image }) => is_image);
    const picture = pictures.find((file) => file.id === id);
    // A file that is not an image is not found here, and since the default action has not been
    // prevented, the browser handles the click.
    if (!picture) return;
    event.preventDefault();
    this.zone.run(() => void this.mediaViewService.open(picture, pictures));
  }

  /**
   * Builds the entries anew for this message and works out the position before anything is drawn.
   * Setting the menu is the last step, and the caller's digest then draws it.
   */
  private openMenu(button: HTMLElement, message: Message): void {
    const thread = this.conversation.thread!;
    const { options } = this;
    // Returns a function, so the quote is set when the entry is chosen and not while the menu is
    // built. Editing and replying differ only in the flag.
    const quote = (isEdit: boolean) => () => this.conversation.patch({ senderQuote: { message, isEdit } });
    // Gives a list of one or none, so that spreading it leaves no gap for an option that is not
    // shown. The key also selects the translated text.
    const entry = (isShown: boolean, key: string, icon: string, run: MenuEntry['run']): MenuEntry[] =>
      isShown ? [{ key, icon, run, text: this.trans(`chat.context_options.${key}`) }] : [];
    const entries = [
      ...entry(options.displayEditOption(thread, message), 'edit', 'ri-pencil-line', quote(true)),
      ...entry(options.displayReplyOption(thread, message), 'reply', 'ri-reply-line', quote(false)),
      ...entry(options.displayCopyOption(thread, message), 'copy', 'ri-file-copy-line', () => this.copy(message)),
      ...entry(options.displayForwardOption(thread, message), 'forward', 'ri-share-forward-line', () => this.forward(message)),
      ...entry(options.displayDeleteOption(thread, message), 'delete_message', 'ri-delete-bin-line', () => void this.delete(message)),
      ...entry(
        options.displayMarkAsUnreadOption(thread, message),
        'mark_as_unread',
        'ri-mail-unread-line',
        () => void this.markAsUnread(message),
      ),
    ];
    // A message of nothing but one file goes as a whole.
    const isSplit = !!message.body || message.files.length > 1;
    // With a text and one file there is one such entry, with three files and no text there are
    // three, and with a single file and no text there is none. The permission is that of deleting
    // the message.
    if (isSplit && options.displayDeleteOption(thread, message)) {
      entries.push(
        ...message.files.map((file) => ({
          key: `delete-file-${file.id}`,
          icon: 'ri-file-reduce-line',
          text: this.trans('chat.context_options.delete_file', { name: file.name }),
          run: () => void this.deleteFile(message, file),
        })),
      );
    }
    this.menuButton = button;
    // Both rectangles are relative to the window; subtracting the frame's top turns the result
    // into a position within this component.
    const { bottom, top } = button.getBoundingClientRect();
    const frame = this.$element[0]!.getBoundingClientRect();
    // Calculated, because the menu is not drawn yet and cannot be measured: five entries give 192.
    // In a frame from 100 to 700, a button from 200 to 230 puts the menu at 230 - 100 = 130. A
    // button from 620 to 650 would need 842, so the menu goes above it, at 620 - 192 - 100 = 328.
    // A negative result becomes 0, which keeps the menu's top inside the frame.
    const height = entries.length * 36 + 12;
    // Above the button, where there is no room below it.
    this.menu = { entries, top: Math.max(0, (bottom + height > frame.bottom ? top - height : bottom) - frame.top) };
  }

  /** Phones show one pane at a time: the list comes back for the choice. */
  private forward(message: Message): void {
    this.conversation.forwarded = message;
    if (this.media.$mdMedia('xs-max')) this.conversation.open(undefined);
  }

  private copy({ body }: Message): void {
    // The success notice waits until the clipboard has really been written.
    void navigator.clipboard.writeText(toTypedText(body)).then(() => this.notifyService.success(this.trans('chat.copied')));
  }

  private readonly delete = this.$async(async (message: Message): Promise<void> => {
    const answer = await this.actions.deleteMessage(message);
    // Without an answer the message stays in the list.
    if (answer) this.conversation.removeMessage(message, answer.for_everyone);
  });

  private readonly deleteFile = this.$async(async (message: Message, file: StoredFile): Promise<void> => {
    if (!(await this.actions.deleteFileInMessage(file))) return;
    // Passes on a copy without the file instead of changing the message in place, in keeping with
    // rows that are drawn once.
    this.conversation.changeMessage({ ...message, files: message.files.filter(({ id }) => id !== file.id) });
  });

  /** Whoever looks at it would have read it at once. */
  private readonly markAsUnread = this.$async(async ({ id }: Message): Promise<void> => {
    // Closed before the request is sent, and it stays closed whatever the request's outcome.
    this.conversation.open(undefined);
    await this.rest.markAsUnread(id);
  });
}

/**
 * The messages of the open conversation. Their rows are drawn once: what changes is drawn anew. Each `ng-if` that holds costs a scope in
 * thousands of rows, at every key press: pieces that most of them have are hidden while they are empty.
 */
export const messagesList: IComponentOptions = {
  controller: MessagesListController,
  template: `
    <div class="scroller" tabindex="0" role="region" aria-label="{{ ::('chat.messages' | trans) }}" walk-rows=".row">
      <div data-rows role="list">
        <p class="note" ng-if="$ctrl.conversation.hasFailed" data-test="messages-failed" role="listitem">
          {{ ::('chat.messages_failed' | trans) }}
          <button type="button" class="is-link m-link-color m-link" ng-click="$ctrl.conversation.tryAgain()">{{ ::('chat.try_again' | trans) }}</button>
        </p>
        <messenger-content-loader
          ng-if="!$ctrl.conversation.hasFailed && !$ctrl.conversation.isWhole"
          single="true"
          is-idle="!$ctrl.conversation.isLoading"
          role="listitem"
        ></messenger-content-loader>
        <messages-list-connected-info ng-if="$ctrl.conversation.isWhole && !$ctrl.isAboutJob" role="listitem"></messages-list-connected-info>
        <messages-list-bid-info ng-if="$ctrl.conversation.isWhole && $ctrl.isAboutJob" role="listitem"></messages-list-bid-info>
        <div
          class="{{ ::(row.day ? 'day' : 'row') }}"
          role="listitem"
          tabindex="-1"
          ng-repeat="row in $ctrl.rows"
          data-id="{{ ::(row.day ? '' : row.message.id) }}"
        >
          <span ng-if="::!!row.day" data-test="date-label">{{ ::row.day }}</span>
          <div ng-if="::!row.day" class="messenger-message {{ ::row.classes }}">
            <messenger-avatar item="::row" square-side="48"></messenger-avatar>
            <div class="message-content">
              <p class="message-head">
                <b data-test="sender-name">{{ ::row.name }}</b> <time>{{ ::row.time }}</time>
                <span ng-if="::row.isEdited">{{ ::('chat.edited' | trans) }}</span>
              </p>
              <p class="message-removed" ng-if="::row.isRemoved"><i aria-hidden="true" class="ri-delete-bin-line"></i> {{ ::('chat.message_removed' | trans) }}</p>
              <blockquote class="message-quote" ng-if="::(row.quoted && !row.isRemoved)"><b>{{ ::row.quoted }}</b><button type="button" data-quote aria-expanded="false">{{ ::row.quote }}</button>${fileTiles('row.quotedFiles')}</blockquote>
              <p class="message-text" data-test="message-text" ng-bind-html="::row.text"></p>
              <button ng-if="::!!row.noticeId" type="button" class="is-link m-link-color m-link" data-test="preview-notice" data-notice>
                {{ ::('chat.read_notice' | trans) }}
              </button>
              ${fileTiles('row.files')}
              <p class="message-status" data-test="seen">{{ ::row.status }}</p>
            </div>
            <button
              type="button"
              class="menu-button {{ ::(row.hasMenu ? '' : 'is-absent') }} m-button-icon sm neutral no-background ri-more-2-fill"
              data-menu
              title="{{ ::('general.actions' | trans) }}"
              aria-label="{{ ::('general.actions' | trans) }}"
            ></button>
          </div>
        </div>
      </div>
    </div>
    <div
      ng-if="$ctrl.menu"
      class="menu-content clean"
      role="menu"
      walk-rows="button"
      ng-style="{ top: $ctrl.menu.top + 'px' }"
      click-anywhere-but-here="$ctrl.closeMenu()"
      ng-keydown="$event.key === 'Escape' && $ctrl.closeMenu()"
    >
      <button
        ng-repeat="entry in $ctrl.menu.entries track by entry.key"
        type="button"
        role="menuitem"
        data-test="{{ ::entry.key }}"
        ng-click="$ctrl.choose(entry)"
      >
        <i aria-hidden="true" class="{{ ::entry.icon }}"></i> {{ ::entry.text }}
      </button>
    </div>
  `,
};
