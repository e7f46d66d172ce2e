/*
 * Holds the list of threads in one channel and the messages of the open thread, and changes them
 * by actions. FetchThreads fills the list, settles which thread is open and, if that is another
 * one than before, starts FetchPreviousMessages, which loads one page at a time. Requests run
 * through two helpers: one drops an answer that is no longer wanted and repeats realtime news
 * heard during the wait, the other turns an error into a flag. Handlers therefore read the state
 * again when an answer arrives, since it may have changed since the request.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { Action, Actions, State, type StateContext, ofActionDispatched } from '@ngxs/store';
import {
  EMPTY,
  type MonoTypeOperatorFunction,
  type Observable,
  catchError,
  defer,
  finalize,
  map,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import type { Message, MessengerPage, Thread } from '../../api/message';
import { MessengerApi, MessengerThreadApi } from '../../api/messenger.api';
import { MessengerConfig } from '../../api/messenger-const';
import { isInChannel } from '../messenger-thread.helper';
import {
  AddMessage,
  ClearConversation,
  ClearSenderQuote,
  FetchMoreThreads,
  FetchPreviousMessages,
  FetchThreads,
  HearMessage,
  HearRead,
  MarkThreadAsRead,
  ReadAgain,
  RemoveMessage,
  RemoveMessageFile,
  RemoveThread,
  SelectThread,
  SetSenderQuote,
  type ThreadFilter,
  UnselectThread,
  UpdateMessage,
} from './conversation.actions';
import {
  type Conversation,
  appendThreads,
  mergeMessages,
  onePageBack,
  withChanges,
  withMessage,
  withThread,
  withoutMessage,
  withoutMessages,
} from '../../api/conversation-changes';

type Pagination = MessengerPage<unknown>['pagination'];

export interface ConversationModel extends Conversation {
  /**
   * Absent until a channel is fetched; without it, handlers that need a channel do nothing.
   */
  filter?: ThreadFilter;
  /** Of the selected thread, also while it is not there yet. */
  thread_id?: FetchThreads['thread_id'];
  threadsLoading: boolean;
  threadsFailed: boolean;
  /**
   * Absent means that no page counts as read, so the next request for more starts with the first
   * page.
   */
  threadsPagination?: Pagination;
  messageIsLoading: boolean;
  messagesFailed: boolean;
  /** The newest could not be read again after a lost connection: some may be missing. */
  messagesOutdated: boolean;
}

type Context = StateContext<ConversationModel>;

/**
 * Everything that belongs to the open conversation, for one patch. The undefined values must be
 * spelled out: patchState merges, and a key left out would keep what the last thread had.
 */
const nothingSelected = {
  thread_id: undefined,
  selectedThread: undefined,
  messages: undefined,
  messagePagination: undefined,
  senderQuote: undefined,
  messageIsLoading: false,
  messagesFailed: false,
  messagesOutdated: false,
};
const defaults: ConversationModel = { threadsLoading: false, threadsFailed: false, ...nothingSelected };

const read = { is_never_read: false, unread_messages_count: 0 };

/** The channel that is on screen, and the conversation that is open in it. */
@State<ConversationModel>({ name: 'messenger_conversation', defaults })
@Injectable()
export class MessengerConversationState {
  private readonly actions$ = inject(Actions);
  private readonly media = inject(MediaService);
  private readonly messengerApi = inject(MessengerApi);
  private readonly messengerThreadApi = inject(MessengerThreadApi);
  private readonly userService = inject(UserService);

  @Action(ClearConversation)
  clear({ setState }: Context): void {
    // Replaces the whole state. A patch would leave the filter and the threads, which the defaults
    // don't name.
    setState(defaults);
  }

  @Action(FetchThreads, { cancelUncompleted: true })
  fetchThreads(context: Context, { filter, thread_id }: FetchThreads): Observable<unknown> {
    const { patchState, getState, dispatch } = context;
    // The id is stored before the request, so that the answer can tell whether the user has chosen
    // another thread since.
    patchState({ filter, thread_id, threadsLoading: true, threadsFailed: false });
    // The missing thread is looked up before the until step, so clearing the conversation ends
    // both requests, and a failure of either one sets threadsFailed.
    return this.messengerThreadApi.getList({ ...filter, page: 1 }).pipe(
      switchMap(({ data, pagination }) => this.findThread(context, data, thread_id).pipe(map((found) => ({ data, pagination, found })))),
      this.until(context),
      tap(({ data, pagination, found }) => {
        // Asked for thread 1 while the user went on to 2: chosen is 2, so 2 is taken from the new
        // page, or kept as it was if the page lacks it.
        const { selectedThread, thread_id: chosen } = getState();
        // The user may have gone to another one meanwhile.
        const thread = chosen === thread_id ? found : (data.find(({ id }) => id === chosen) ?? selectedThread);
        // In the answer to a search it would look as if it had been found.
        const isAdded = thread && !filter.q && !data.includes(thread);
        // Also true when there is no thread before or after. When the list is read again for the
        // same thread, its messages, paging and quote stay, and only the thread itself is renewed.
        const isOpen = thread?.id === selectedThread?.id;
        // All at once, for the address follows.
        patchState({
          threads: isAdded ? appendThreads([thread], data) : data,
          threadsPagination: pagination,
          threadsLoading: false,
          ...(!isOpen && nothingSelected),
          selectedThread: thread,
          thread_id: thread?.id,
        });
        // Must follow the patch, because the handler takes the thread and its paging from the
        // state. Without a thread it returns at once.
        if (!isOpen) dispatch(new FetchPreviousMessages());
      }),
      // Also when others are shown still: the next try begins with the first page again.
      this.orElse(() => patchState({ threadsLoading: false, threadsFailed: true, threadsPagination: undefined })),
    );
  }

  @Action(FetchMoreThreads, { cancelUncompleted: true })
  fetchMoreThreads(context: Context): Observable<unknown> | void {
    const { getState, patchState, dispatch } = context;
    const { filter, thread_id, threads = [], threadsPagination } = getState();
    if (!filter) return;
    // After a failed first page there is nothing to continue from, so the whole fetch runs again
    // with the same thread.
    if (!threadsPagination) return dispatch(new FetchThreads(filter, thread_id));
    patchState({ threadsLoading: true, threadsFailed: false });
    return this.messengerThreadApi.getList({ ...filter, page: threadsPagination.current_page + 1 }).pipe(
      this.until(context, FetchThreads),
      tap(({ data, pagination }) => {
        // The list is taken from the state now, not from before the request: news may have moved
        // or added threads in between.
        patchState({ threads: appendThreads(getState().threads ?? threads, data), threadsPagination: pagination, threadsLoading: false });
      }),
      this.orElse(() => patchState({ threadsLoading: false, threadsFailed: true })),
    );
  }

  @Action(SelectThread)
  selectThread({ patchState, dispatch }: Context, { thread }: SelectThread): Observable<unknown> {
    // The reset comes first, or it would wipe the new thread. With the paging gone, the fetch that
    // follows asks for the newest page.
    patchState({ ...nothingSelected, selectedThread: thread, thread_id: thread.id });
    return dispatch(new FetchPreviousMessages());
  }

  @Action(UnselectThread)
  unselectThread({ patchState }: Context): void {
    patchState(nothingSelected);
  }

  @Action(RemoveThread)
  removeThread({ getState, patchState }: Context, { thread }: RemoveThread): void {
    // With one thread less, later ones move up a place. If pages held 10, the 11th would become
    // the 10th, on a page already read, and going straight on would skip it. Hence the paging
    // steps back.
    const { threads = [], selectedThread, threadsPagination } = getState();
    patchState({
      ...(selectedThread?.id === thread.id && nothingSelected),
      threads: threads.filter(({ id }) => id !== thread.id),
      threadsPagination: onePageBack(threadsPagination),
    });
  }

  /** The newest page, or the one before those that are there. */
  @Action(FetchPreviousMessages, { cancelUncompleted: true })
  fetchPreviousMessages(context: Context): Observable<unknown> | void {
    const { getState, patchState } = context;
    const { selectedThread, messagePagination: known } = getState();
    // Stops when no thread is open or the last page is there: with page 3 of 3 nothing is asked,
    // with 1 of 3 page 2 is next.
    if (!selectedThread || (known && known.current_page >= known.last_page)) return;
    // The paging stays untouched until an answer comes, so another try after a failure asks for
    // the same page.
    patchState({ messageIsLoading: true, messagesFailed: false });
    const page = known ? known.current_page + 1 : MessengerConfig.messagesPage;
    return this.messengerApi.getList(selectedThread.id, { page }).pipe(
      this.until(context, SelectThread, UnselectThread, RemoveThread),
      tap(({ data, pagination }) => {
        // What has arrived meanwhile is newer than the answer.
        patchState({ messages: mergeMessages(data, getState().messages ?? []), messagePagination: pagination, messageIsLoading: false });
      }),
      this.orElse(() => patchState({ messageIsLoading: false, messagesFailed: true })),
    );
  }

  @Action(AddMessage)
  addMessage({ getState, patchState }: Context, { message }: AddMessage): void {
    patchState(withMessage(getState(), message));
  }

  @Action(UpdateMessage)
  updateMessage({ getState, patchState }: Context, { message }: UpdateMessage): void {
    patchState(withChanges(getState(), message));
  }

  @Action(RemoveMessage)
  removeMessage({ getState, patchState }: Context, { message, isForEveryone }: RemoveMessage): void {
    // Only the state changes here; no request is sent. The emptied copy keeps its id and its place
    // in the conversation.
    const removed: Message = { ...message, body: null, files: [], is_deleted: true };
    patchState(isForEveryone ? withChanges(getState(), removed) : withoutMessage(getState(), message));
  }

  @Action(RemoveMessageFile)
  removeMessageFile({ getState, patchState }: Context, { message, fileId }: RemoveMessageFile): void {
    patchState(withChanges(getState(), { ...message, files: message.files.filter(({ id }) => id !== fileId) }));
  }

  @Action(MarkThreadAsRead)
  async markAsRead({ getState, patchState }: Context, { thread: { id } }: MarkThreadAsRead): Promise<void> {
    // The count goes to zero before the server has answered, and stays so if the request fails.
    patchState(withThread(getState(), id, (thread) => ({ ...thread, meta: read })));
    // Without a connection, it is asked for again with the next message.
    await this.messengerThreadApi.markAsRead(id).catch(() => undefined);
  }

  @Action(SetSenderQuote)
  setSenderQuote({ patchState }: Context, { quote }: SetSenderQuote): void {
    patchState({ senderQuote: quote });
  }

  @Action(ClearSenderQuote)
  clearSenderQuote({ patchState }: Context): void {
    patchState({ senderQuote: undefined });
  }

  /** Unlike what the user writes here, it moves nobody who reads further up. */
  @Action(HearMessage)
  hearMessage({ getState, patchState }: Context, { event, isNew }: HearMessage): void {
    // The thread is split off, so that the message is stored without a copy of it.
    const { thread, ...message } = event.message;
    const { filter, threads } = getState();
    // While the first page is on its way there are no threads yet, and the event is dropped here.
    // It isn't lost: the running fetch has collected it and dispatches it again once the list is
    // in place.
    if (!threads || !filter || !isInChannel(thread, filter.channel)) return;
    patchState(withThread(getState(), thread.id, () => thread));
    // During a search, a thread outside the results stays out. Without one, a new message brings
    // in a thread that wasn't loaded.
    const isListed = threads.some(({ id }) => id === thread.id) || !filter.q;
    // Reads the state again, since the patch above has already renewed the thread. Passed first,
    // it leads the list. An update moves nothing.
    if (isNew && isListed) patchState({ threads: appendThreads([thread], getState().threads!) });
    // A hidden message goes alone while its thread still has a last message; with none left, the
    // whole conversation is emptied.
    if (message.is_hidden) patchState(thread.last_message ? withoutMessage(getState(), message) : withoutMessages(getState(), thread));
    else patchState((isNew ? withMessage : withChanges)(getState(), message));
  }

  @Action(HearRead)
  hearRead({ getState, patchState }: Context, { event }: HearRead): void {
    const {
      thread: { id },
      reader_id,
    } = event;
    const { messages, selectedThread } = getState();
    // The user's own reading, perhaps in another tab, clears the unread count. Anybody else's
    // marks the messages of the open thread as read.
    if (reader_id === Number(this.userService.master().id)) {
      patchState(withThread(getState(), id, (thread) => ({ ...thread, meta: read })));
    } else if (selectedThread?.id === id) {
      // Messages already read keep their object, so only those that change are new.
      patchState({ messages: messages?.map((message) => (message.is_read ? message : { ...message, is_read: true })) });
    }
  }

  @Action(ReadAgain, { cancelUncompleted: true })
  readAgain(context: Context): Observable<unknown> | void {
    const { getState, patchState, dispatch } = context;
    const { filter, selectedThread, thread_id } = getState();
    if (!filter) return;
    // Runs beside the request for messages below. As the thread stays the same, the list's answer
    // leaves the messages alone.
    dispatch(new FetchThreads(filter, thread_id));
    if (!selectedThread) return;
    return this.messengerApi.getList(selectedThread.id, { page: MessengerConfig.messagesPage }).pipe(
      this.until(context, SelectThread, UnselectThread, RemoveThread),
      tap(({ data, pagination }) => {
        const { messages = [] } = getState();
        // Finds where the fresh page meets what is there, by its oldest message. With 1 to 30 held
        // and 21 to 35 read, joint is 20: the first 20 stay and the page follows, giving 1 to 35.
        // An empty page meets nothing, so it replaces them all.
        const joint = messages.findIndex(({ id }) => id === data[0]?.id);
        patchState({
          messagesFailed: false,
          messagesOutdated: false,
          // More has come than a page holds: the older ones are read again when the user scrolls there.
          ...(joint < 0 ? { messages: data, messagePagination: pagination } : { messages: [...messages.slice(0, joint), ...data] }),
        });
      }),
      this.orElse(() => patchState({ messagesOutdated: true })),
    );
  }

  /** Which is not in the first page, unless it happens to be. */
  private findThread({ getState }: Context, threads: readonly Thread[], asked: FetchThreads['thread_id']): Observable<Thread | undefined> {
    const { filter, selectedThread } = getState();
    // An id that was asked for wins. Otherwise a thread opens by itself only on a desktop and
    // outside a search: the one already open, else the first. In the other cases id is falsy and
    // none is chosen.
    const id = asked || (this.media.isDesktop() && !filter?.q && (selectedThread ?? threads[0])?.id);
    // An id from the address may be text, so '7' has to become 7 before it is compared.
    const known = threads.find((thread) => thread.id === Number(id));
    // The filter is there, because fetchThreads stores it before it asks.
    return known || !id ? of(known) : this.messengerThreadApi.getItem([id], filter!.channel);
  }

  /** The answer, as long as it is wanted. News that come before it may be missing there: they are told once more. */
  private until<Item>({ dispatch }: Context, ...ends: Parameters<typeof ofActionDispatched>): MonoTypeOperatorFunction<Item> {
    return (answer) =>
      defer(() => {
        // A list of its own for each subscription, begun before the request so that nothing told
        // during it is overlooked.
        const missed: object[] = [];
        // These actions are also handled right when they come. Handling one twice must therefore
        // give the same result as once.
        const news = this.actions$.pipe(ofActionDispatched(HearMessage, HearRead)).subscribe((action) => missed.push(action));
        return answer.pipe(
          takeUntil(this.actions$.pipe(ofActionDispatched(ClearConversation, ...ends))),
          finalize(() => {
            // Must stop before the repeat, or the repeated actions would be collected here again.
            // Since finalize runs after the answer has been handled, they act on the new state.
            news.unsubscribe();
            dispatch(missed);
          }),
        );
      });
  }

  /** The list says by itself that it could not be read. */
  private orElse<Item>(tell: () => void): MonoTypeOperatorFunction<Item> {
    // The stream ends without a value instead of failing, so the dispatch completes and whoever
    // waits for it gets no error.
    return catchError(() => {
      tell();
      return EMPTY;
    });
  }
}
