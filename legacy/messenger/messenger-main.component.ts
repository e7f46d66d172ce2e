/*
 * Keeps the list of conversations, the open conversation and the address in step. openChannel
 * starts a list over: it clears the conversation service, opens a thread if one is given and calls
 * load, whose first page goes through show. The threads live in `conversation.activeConv`;
 * $doCheck turns them into `rows` when that object is replaced, so the other methods patch the
 * conversation and leave `rows` alone. A changed address comes in through $onChanges and follow,
 * and openThread writes it. Socket events are published to the emitter, whose listeners update the
 * same conversation.
 */
import type { MessengerPage, Thread } from '@app/features/messenger/api/message';
import type { MessageEvent, MessageReadEvent } from '@app/features/messenger/api/message';
import type { MessengerSocketService } from '@app/features/messenger/api/messenger-socket.service';
import type { MobileNavService } from '@app/shell/mobile-nav/mobile-nav.service';
import { appendThreads } from '@app/features/messenger/api/conversation-changes';
import type { StateService } from '@uirouter/core';
import type { IComponentOptions, IOnChangesObject, IScope } from 'angular';
import { Subject, fromEvent, takeUntil } from 'rxjs';
import type { AsyncFactory } from '../core/async.factory';
import { EmitterEvent } from '../core/model/emitter-event';
import type { EmitterService } from '../core/utils/emitter.service';
import type { MdMedia } from '../core/utils/md-media';
import { ngUtil } from '../core/utils/ng-util';
import type { ActiveConversationService } from './active-conversation.service';
import { type ChannelName, MessengerChannelName as Channel, activeChannel } from './messenger-names';
import type { MessengerRowsService, ThreadRow } from './messenger-rows.service';
import { type MessengerUsersRestService, type NamedThread, type ThreadFilter, toChannel } from './messenger-users-rest.service';
import { channelOf } from './messenger.service';
import './messenger.css';

class MessengerMainController {
  static readonly $inject = [
    '$async',
    '$scope',
    '$state',
    'ActiveConversationService',
    'EmitterService',
    'GEN2MessengerSocketService',
    'GEN2MobileNavService',
    'MdMediaFactory',
    'MessengerRowsService',
    'MessengerUsersRestService',
  ];

  /** Which there are. Nothing when the host could not be asked. */
  channels?: Partial<Record<string, boolean>>;
  /** The one that a link has led to. */
  excludedThread?: Thread;
  /** Of the address, whenever it changes. */
  params?: NamedThread;

  channel: ChannelName = Channel.tenant;
  q = '';
  /** Of repairs and leads. */
  filter: ThreadFilter = {};
  /**
   * Derived from `conversation.activeConv.threads` in $doCheck; anything written here by another
   * method would be lost at the next rebuild.
   */
  rows: ThreadRow[] = [];
  isLoading = false;
  hasFailed = false;

  /**
   * From the latest accepted answer. It is undefined until a first page has come, which hasMore
   * checks before load(true) may count on it.
   */
  private pagination?: MessengerPage<Thread>['pagination'];
  /** Shown out of their order: later pages leave them out. */
  private excludedThreadIds: readonly number[] = [];
  /**
   * A fresh object for each request, compared by identity: a request whose object is no longer the
   * one kept here has been overtaken, and its outcome is dropped.
   */
  private question?: object;
  /**
   * The `activeConv` from which `rows` were last made. It starts undefined, so the first $doCheck
   * builds them.
   */
  private shown?: object;
  /**
   * The thread that was open last. $doCheck renews it and closing does not empty it, so the getter
   * `thread` keeps a value after `conversation.thread` has gone. Ask `conversation.thread` to
   * learn whether one is open.
   */
  private last?: Thread;
  private readonly destroyed$ = new Subject<void>();

  constructor(
    private readonly $async: AsyncFactory,
    private readonly $scope: IScope,
    private readonly $state: StateService,
    readonly conversation: ActiveConversationService,
    private readonly emitterService: EmitterService,
    private readonly socketService: MessengerSocketService,
    private readonly mobileNavService: MobileNavService,
    private readonly media: Pick<MdMedia, '$mdMedia'>,
    private readonly messengerRowsService: MessengerRowsService,
    private readonly rest: MessengerUsersRestService,
  ) {}

  /** The open one. What shows it is drawn once more while it closes, and still finds it. */
  get thread(): Thread | undefined {
    return this.conversation.thread ?? this.last;
  }

  get isMobile(): boolean {
    return this.media.$mdMedia('xs-max');
  }

  /** Those that somebody may have archived. */
  get isWithContacts(): boolean {
    // The cast is there because the array's element type is narrower than ChannelName, and
    // `includes` would refuse the wider type.
    return !!this.channels?.['archive_client'] && [Channel.tenant, Channel.professional, Channel.owner].includes(this.channel as never);
  }

  get isFiltered(): boolean {
    // A date counts only once it has a bound: `{ date: {} }` with no text is still unfiltered.
    // show and newMessageWasAdded rely on this to decide whether a thread that the host did not
    // return may be put into the list.
    const { assignee, date, listing_id, property_id } = this.filter;
    return !!(this.q || date?.gte || date?.lte || assignee || listing_id || property_id);
  }

  get hasMore(): boolean {
    // With current_page 2 and last_page 3 there is more, with 3 and 3 there is not. It is false
    // while a request runs, which also hides the button that would ask for the same page twice.
    return !this.isLoading && !!this.pagination && this.pagination.current_page < this.pagination.last_page;
  }

  $onInit(): void {
    // Listening comes before the first request, so events that arrive while it is under way are
    // heard.
    this.listen();
    // Used when neither a link nor the session names a channel: admins if there is one, then chat,
    // else tenant.
    const first = [Channel.admins, Channel.chat].find((name) => this.channels?.[name]) ?? Channel.tenant;
    const asked = toChannel(this.params?.channel);
    // A linked thread decides the channel, even against the one in the address. After it come the
    // address, the channel kept in the session and the default. For example, a link to a leads
    // thread opens leads although the session holds tenant.
    this.openChannel(this.excludedThread ? channelOf(this.excludedThread) : (asked ?? activeChannel.read() ?? first), this.excludedThread);
  }

  $onChanges({ params }: { params?: IOnChangesObject['params'] }): void {
    // The first change is left to $onInit, which reads `params` itself; following it as well would
    // open the link twice.
    if (params && !params.isFirstChange()) void this.follow(this.params ?? {});
  }

  /** Rows are made anew where something has changed, and not with every pass over the views. */
  $doCheck(): void {
    const { activeConv, thread } = this.conversation;
    // Must run with each check, before the return below, so that the thread is remembered by the
    // time it closes.
    this.last = this.thread;
    const isNavigationShown = !(thread && this.isMobile);
    // This runs in each digest, so the subject is written only when the value differs; otherwise
    // its subscribers would be called each time.
    if (this.mobileNavService.isShow$.value !== isNavigationShown) this.mobileNavService.isShow$.next(isNavigationShown);
    // Compared by identity: threads changed inside the same `activeConv` would not reach the rows.
    // A change has to come as a new object.
    if (activeConv === this.shown) return;
    this.shown = activeConv;
    // threadRow returns the row it already has for an unchanged thread, so a rebuild renews only
    // the rows that differ.
    this.rows = (activeConv.threads ?? []).map((each) => this.messengerRowsService.threadRow(each, each.id === thread?.id));
    this.conversation.markAsRead();
  }

  $onDestroy(): void {
    // Ends the subscriptions in listen, each of which is bound to this subject by takeUntil.
    this.destroyed$.next();
    this.conversation.clear();
    // An open conversation on a phone has hidden the navigation. With no further $doCheck to bring
    // it back, the next page would lack it.
    this.mobileNavService.isShow$.next(true);
  }

  openChannel(channel: ChannelName, thread?: Thread): void {
    // The fields of the filter stay with their channel.
    if (channel !== this.channel) this.filter = {};
    // Channel, text and filter have to be set before load is called, since it reads them for its
    // request at once.
    this.channel = channel;
    activeChannel.keep(channel);
    this.q = '';
    this.conversation.clear();
    // A linked thread stands in the list alone until the first page comes. Without one `threads`
    // is undefined, and the list is empty meanwhile.
    this.conversation.patch({ threads: thread && [thread] });
    this.openThread(thread);
    void this.load();
  }

  readonly select = this.$async(async (thread: Thread): Promise<void> => {
    // While a message waits to be forwarded, choosing a thread means choosing its receiver. If
    // forwardTo yields nothing truthy, the conversation that was open stays.
    if (this.conversation.forwarded && !(await this.conversation.forwardTo(thread))) return;
    // Choosing the open thread again is no new visit, so neither the conversation nor the address
    // is touched.
    if (thread.id !== this.conversation.thread?.id) this.openThread(thread, true);
    // One writes at once, except on phones, whose keyboard would cover the conversation.
    if (!this.isMobile)
      this.$scope.$applyAsync(() => document.querySelector<HTMLElement>('#js-message-sender')?.focus({ preventScroll: true }));
  });

  search(q = this.q): void {
    this.q = q;
    void this.load();
  }

  narrow(filter: ThreadFilter): void {
    this.filter = filter;
    void this.load();
  }

  /** The first page, or the one that follows. */
  readonly load = this.$async(async (isMore = false): Promise<void> => {
    // From here on each earlier request is out of date. Typing "a" and then "ab" starts two; if
    // the answer to "a" comes last, it fails the comparison below and is ignored.
    const question = (this.question = {});
    this.isLoading = true;
    this.hasFailed = false;
    // A first page is asked for whole, and show then works out anew what to exclude. This must
    // precede the request, which sends these ids.
    if (!isMore) this.excludedThreadIds = [];
    // After current_page 2 this asks for page 3. `isMore` needs an earlier answer; the template
    // passes `hasMore` or shows its button only under it, so `pagination` is there.
    const page = isMore ? this.pagination!.current_page + 1 : 1;
    try {
      const { data, pagination } = await this.rest.get(this.channel, {
        q: this.q,
        ...this.filter,
        page,
        excludeIds: this.excludedThreadIds,
      });
      if (question !== this.question) return;
      this.pagination = pagination;
      // Later pages are added to the list as it stands now and not as it was when asked, so
      // threads put in meanwhile by new messages are kept.
      if (isMore) this.conversation.patch({ threads: appendThreads(this.conversation.activeConv.threads ?? [], data) });
      else this.show(data);
    } catch {
      if (question === this.question) this.hasFailed = true;
    } finally {
      // An overtaken request must not end the loading state, for the newer one is still under way.
      if (question === this.question) this.isLoading = false;
    }
  });

  /**
   * Takes a first page as the new list and fits the open thread into it. A page already holding
   * thread 7 is used as it is; if 7 is open but absent and nothing is filtered, it is put on top.
   */
  private show(threads: readonly Thread[]): void {
    const { thread } = this.conversation;
    // What has come to it meanwhile is read now.
    const selectedThread = threads.find(({ id }) => id === thread?.id) ?? thread;
    // In the answer to a search it would look as if it had been found.
    const isAdded = thread && !this.isFiltered && !threads.some(({ id }) => id === thread.id);
    // With thread 7 on top of the first page, the request for page 2 carries excludeIds [7], and 7
    // is not delivered a second time.
    if (isAdded) this.excludedThreadIds = [thread.id];
    this.conversation.patch({ selectedThread, threads: isAdded ? [thread, ...threads] : threads });
    // Beside the list there is room for a conversation, so the first one is opened unasked. A
    // phone shows the list instead. For an empty page this passes undefined, and nothing is open.
    if (!thread && !this.isFiltered && !this.isMobile) this.openThread(threads[0]);
  }

  /** The address names it: so "Back" leads back to the list on phones, and another visit to the same conversation. */
  private openThread(thread: Thread | undefined, isChosen = false): void {
    // The conversation has to be opened before the address changes: the change returns through
    // `params` to follow, which recognises it by the id of the open thread.
    this.conversation.open(thread);
    // Only a choice made on a phone adds an entry to the history. The others replace the present
    // one, so "Back" does not step through each conversation opened on a wide screen.
    const location = isChosen && this.isMobile ? true : 'replace';
    // Client and channel are emptied because they only served to find the thread. Left in the
    // address, they would get past the first check in follow.
    void this.$state.go('messages.list', { threadId: thread?.id ?? null, clientId: null, channel: null }, { location });
  }

  close(): void {
    // Counts as chosen, so on a phone closing adds an entry of its own to the history.
    this.openThread(undefined, true);
  }

  /** A link to this very page, or the way back. */
  private readonly follow = this.$async(async ({ threadId, clientId, channel }: NamedThread): Promise<void> => {
    const id = Number(threadId ?? 0);
    // The address that openThread has just written ends here: it holds the id of the open thread
    // and neither client nor channel. With nothing open, a missing id becomes 0 on both sides.
    if (!clientId && !channel && id === (this.conversation.thread?.id ?? 0)) return;
    const asked = toChannel(channel);
    // An address that names no thread opens the named channel. With no channel, or an unknown one,
    // it just closes the conversation, as when "Back" leads from a thread to the list; the address
    // is already right and is not written again.
    if (!id && !clientId) return asked ? this.openChannel(asked) : this.conversation.open(undefined);
    const known = this.conversation.activeConv.threads?.find((thread) => thread.id === id);
    // A listed thread needs no request. openThread also clears client and channel from the
    // address.
    if (known) return this.openThread(known);
    const thread = await this.rest.indexThread({ threadId, clientId, channel });
    // The channel of the thread that was found goes before the one in the link. If the link yields
    // neither, everything stays as it is.
    if (thread ?? asked) this.openChannel(thread ? channelOf(thread) : asked!, thread);
  });

  private listen(): void {
    const { messageCreated$, messageUpdated$, messageRead$, rejoined$ } = this.socketService;
    // Makes the subscriber for one kind of event. Sockets report outside Angular's digest, so
    // publishing goes through safeApply; the listeners below then hear the event from the emitter.
    const publish = (event: EmitterEvent) => (data: unknown) =>
      ngUtil.safeApply(this.$scope, () => this.emitterService.publish(event, data));
    messageCreated$.pipe(takeUntil(this.destroyed$)).subscribe(publish(EmitterEvent.messengerNewMessageReceived));
    messageUpdated$.pipe(takeUntil(this.destroyed$)).subscribe(publish(EmitterEvent.messengerMessageChanged));
    messageRead$.pipe(takeUntil(this.destroyed$)).subscribe(publish(EmitterEvent.messengerThreadWasRead));
    // Fires when the page is hidden as well as when it is shown, and markAsRead is called both
    // times.
    fromEvent(document, 'visibilitychange')
      .pipe(takeUntil(this.destroyed$))
      .subscribe(() => ngUtil.safeApply(this.$scope, () => this.conversation.markAsRead()));
    // Events may have been missed while the connection was gone, so the list and the open
    // conversation are both fetched again. The list starts over at its first page, without the
    // later pages loaded before.
    rejoined$.pipe(takeUntil(this.destroyed$)).subscribe(() => {
      void this.load();
      void this.conversation.readAgain();
    });
    this.emitterService.listen(this.$scope, EmitterEvent.messengerNewMessageReceived, (event: MessageEvent) =>
      this.newMessageWasAdded(event),
    );
    this.emitterService.listen(this.$scope, EmitterEvent.messengerMessageChanged, (event: MessageEvent) =>
      this.conversation.hear(event, false),
    );
    this.emitterService.listen(this.$scope, EmitterEvent.messengerThreadWasRead, (event: MessageReadEvent) =>
      this.conversation.hearRead(event),
    );
  }

  private newMessageWasAdded(event: MessageEvent): void {
    const { thread } = event.message;
    // The conversation hears of each message, whatever its channel. The checks below concern only
    // the list.
    this.conversation.hear(event, true);
    // Read after `hear`, so that the patch below builds on what it has left and does not undo it.
    const { threads = [] } = this.conversation.activeConv;
    const isListed = threads.some(({ id }) => id === thread.id);
    // Under a filter an unlisted thread stays out, for nothing here can tell whether it matches. A
    // listed one is still renewed.
    if (channelOf(thread) !== this.channel || (!isListed && this.isFiltered)) return;
    // If 7 is excluded and a message comes in unlisted thread 12, later pages are asked for
    // without 7 and 12.
    if (!isListed) this.excludedThreadIds = [...this.excludedThreadIds, thread.id];
    // The thread comes first and the present list after it, the reverse of what load does with a
    // later page.
    this.conversation.patch({ threads: appendThreads([thread], threads) });
  }
}

/** All conversations of a channel, and the one that is open. */
export const messengerMain: IComponentOptions = {
  bindings: { channels: '<', excludedThread: '<', params: '<?' },
  controller: MessengerMainController,
  template: `
    <div class="messenger-layout" ng-class="{ 'is-open': $ctrl.conversation.thread }">
      <h1 class="visually-hidden">{{ ::('chat.title' | trans) }}</h1>
      <aside class="messenger-sidebar">
        <messenger-channels ng-if="::!$ctrl.channels.client" class="messenger-channel-list" [active]="$ctrl.channel"></messenger-channels>
        <div class="messenger-list-pane">
          <search-field class="messenger-search" q="$ctrl.q" change="$ctrl.search(q)"></search-field>
          <conversation-filter
            ng-if="$ctrl.channel === 'maintenance_requests'"
            (filter-change)="$ctrl.narrow($event)"
          ></conversation-filter>
          <conversation-filter
            ng-if="$ctrl.channel === 'leads'"
            [is-about-leads]="true"
            (filter-change)="$ctrl.narrow($event)"
          ></conversation-filter>
          <div class="messenger-threads" aria-busy="{{ $ctrl.isLoading && !$ctrl.rows.length }}">
            <p class="forwarding" ng-if="$ctrl.conversation.forwarded" role="status" data-test="forwarding">
              {{ ::('chat.forwarding' | trans) }}
              <button type="button" class="is-link m-link-color m-link" ng-click="$ctrl.conversation.forwarded = undefined">
                {{ ::('chat.cancel' | trans) }}
              </button>
            </p>
            <div role="list" walk-rows=".messenger-thread-item">
              <div role="listitem" ng-repeat="row in $ctrl.rows">
                <div
                  class="messenger-thread-item {{ ::row.classes }}"
                  role="button"
                  tabindex="0"
                  data-test="users-list"
                  aria-current="{{ ::row.isActive }}"
                  ng-click="$ctrl.select(row.thread)"
                  ng-keydown="$event.key === 'Enter' && $ctrl.select(row.thread)"
                >
                  <span class="thread-picture">
                    <messenger-avatar item="::row" square-side="48"></messenger-avatar>
                    <span ng-if="::row.isUnread" class="thread-mark" data-test="unread"
                      ><span class="visually-hidden">{{ ::('chat.unread' | trans) }}</span></span
                    >
                  </span>
                  <span class="thread-name" title="{{ ::row.name }}">{{ ::row.name }}</span>
                  <span class="thread-time">{{ ::row.time }}</span>
                  <span class="thread-text" ng-if="::row.text">{{ ::row.text }}</span>
                </div>
              </div>
            </div>
            <messenger-content-loader ng-if="$ctrl.isLoading && !$ctrl.rows.length"></messenger-content-loader>
            <p class="end" ng-if="$ctrl.hasFailed" data-test="threads-failed">
              {{ ::('chat.threads_failed' | trans) }}
              <button type="button" class="is-link m-link-color m-link" ng-click="$ctrl.load($ctrl.hasMore)">{{ ::('chat.try_again' | trans) }}</button>
            </p>
            <p class="end" ng-if="!$ctrl.isLoading && !$ctrl.hasFailed && !$ctrl.rows.length" data-test="no-threads">
              {{ ($ctrl.isFiltered ? 'general.no_search.title' : 'chat.no_threads') | trans }}
            </p>
            <p class="end" ng-if="$ctrl.hasMore && !$ctrl.hasFailed">
              <button type="button" class="is-link m-link-color m-link" data-test="load-more" ng-click="$ctrl.load(true)">
                {{ ::('chat.load_more' | trans) }}
              </button>
            </p>
            <p class="end" ng-if="$ctrl.isWithContacts && !$ctrl.isLoading">
              <button type="button" class="is-link m-link-color m-link" data-test="archived" ng-click="$ctrl.openChannel('archive_client')">
                {{ ::('chat.archived' | trans) }}
              </button>
            </p>
          </div>
        </div>
      </aside>
      <section class="messenger-details" aria-label="{{ ::('chat.conversation' | trans) }}">
        <messages-header ng-if="$ctrl.conversation.thread" thread="$ctrl.thread" hide-conversation="$ctrl.close()"></messages-header>
        <messages-list ng-if="$ctrl.conversation.thread"></messages-list>
        <message-sender ng-if="$ctrl.conversation.thread" thread="$ctrl.thread"></message-sender>
        <placeholder ng-if="!$ctrl.conversation.thread" columns="1" icon="ri-chat-3-line" set-class="no-height" is-loading="$ctrl.isLoading">
          <heading>{{ ($ctrl.rows.length ? 'chat.choose' : 'chat.no_threads') | trans }}</heading>
          <description>{{ ::('chat.connected_only' | trans) }}</description>
        </placeholder>
      </section>
    </div>
  `,
};
