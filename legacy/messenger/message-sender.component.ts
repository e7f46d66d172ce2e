/*
 * Runs the field in which the user writes to a thread, replies and edits. The quote belongs to the
 * shared conversation, and $doCheck takes it over from there. Sending empties the field at once
 * and shows a preview; then the stored message takes its place, or the draft joins a queue for its
 * user and thread, from which takeDraft refills an empty field. The draft service keeps the text
 * alone, for a reload of the page. In group threads typing can open a list of mentions, which gets
 * the keys before the field does.
 */
import { closeNotice } from '@app/core/http/error-body';
import { Sending } from '@app/core/http/sending';
import type { HybridRouter } from '@app/core/router/hybrid-router';
import type { StoredFile } from '@app/core/model/stored-file';
import type { SenderQuote } from '@app/features/messenger/api/conversation-changes';
import type { Message, Thread } from '@app/features/messenger/api/message';
import { type Mentioned, findMentioned, insertMention, mentionQuery } from '@app/features/messenger/api/mention-query';
import {
  MENTION_PROPERTY_TRIGGER_CHAR,
  MENTION_USER_TRIGGER_CHAR,
  toMessageBody,
  toTypedText,
} from '@app/features/messenger/api/message-text';
import { MessengerConfig } from '@app/features/messenger/api/messenger-const';
import { NoticeRoute } from '@app/features/leases/api/notice-route';
import type { PropertySelectApi } from '@app/features/properties/api/property-select.api';
import { fitHeight } from '@app/ui/forms/controls/fit-height';
import type { EditorDraftService } from '@app/ui/forms/rich-text/editor-draft.service';
import type { NotifyService } from '@app/ui/notify/notify.service';
import type { IComponentOptions, IOnChangesObject } from 'angular';
import { firstValueFrom } from 'rxjs';
import type { AsyncFactory } from '../core/async.factory';
import type { AuthTransformer } from '../core/user/auth-transformer';
import type { StoreService } from '../core/user/store.service';
import type { MdMedia } from '../core/utils/md-media';
import type { Notify } from '../widgets/dialogs/notify.service';
import type { Translate } from '../widgets/texts/text-filters';
import type { ActiveConversationService } from './active-conversation.service';
import { MessengerThreadType as Type } from './messenger-names';
import type { MessengerUsersRestService } from './messenger-users-rest.service';
import type { MessengerService } from './messenger.service';

interface Draft {
  body: string;
  files: readonly StoredFile[];
  quote?: SenderQuote;
  /**
   * Present once a try has failed: the next try passes the same object to the request, while a
   * draft without one gets a new one.
   */
  sending?: Sending;
}

/**
 * Spread into a new object wherever it becomes the current draft, because the template writes the
 * text and the files into that object.
 */
const empty: Draft = { body: '', files: [] };
const isEmpty = ({ body, files }: Draft): boolean => !body.trim() && !files.length;

/** The newer messenger has the same: it is the same text. */
const textKey = (threadId: number): string => `message-${threadId}`;

/** By user and thread: what was being written when it was left. Behind that stands what could not be sent. */
const drafts = new Map<string, Draft[]>();

class MessageSenderController {
  static readonly $inject = [
    '$async',
    '$element',
    'ActiveConversationService',
    'GEN2EditorDraftService',
    'GEN2PropertySelectApi',
    'HybridRouter',
    'MdMediaFactory',
    'MessengerService',
    'MessengerUsersRestService',
    'Notify',
    'NotifyService',
    'StoreService',
    'transFilter',
  ];

  thread!: Thread;

  newMessage: Draft = { ...empty };
  quote?: SenderQuote;
  refusal = '';
  placeholder = '';
  noticeAddress = '';
  isUploading = false;
  /** As whom the user may write, where there is a choice. */
  writers: readonly Mentioned[] = [];
  chosenRole = 0;
  /**
   * The chosen one is an index into the found ones. Those are never empty: without a match there
   * is no mention at all.
   */
  mention?: { trigger: string; found: readonly Mentioned[]; chosen: number };
  readonly limit = MessengerConfig.messageCharactersLimit;
  readonly uploads = MessengerConfig.config;
  /** What was being written when an edit began. */
  private before?: Draft;
  /**
   * Undefined until they are asked for, and again after a failure; an empty list while the answer
   * is on its way.
   */
  private properties?: readonly Mentioned[];
  /** The text whose height the field has. */
  private fitted?: string;

  constructor(
    private readonly $async: AsyncFactory,
    private readonly $element: JQLite,
    private readonly conversation: ActiveConversationService,
    private readonly editorDraftService: EditorDraftService,
    private readonly propertySelectApi: PropertySelectApi,
    private readonly router: HybridRouter,
    private readonly media: Pick<MdMedia, '$mdMedia'>,
    private readonly messengerService: MessengerService,
    private readonly rest: MessengerUsersRestService,
    private readonly notify: Notify,
    private readonly notifyService: NotifyService,
    private readonly storeService: StoreService,
    private readonly trans: Translate,
  ) {}

  get isSendDisabled(): boolean {
    const { body, files } = this.newMessage;
    // Files can go without text, but an edit sends its text alone and so needs some. The limit
    // counts the text as typed, with its outer spaces.
    return !!this.refusal || this.isUploading || body.length > this.limit || (!body.trim() && (!!this.quote?.isEdit || !files.length));
  }

  $onChanges({ thread }: { thread: IOnChangesObject['thread'] }): void {
    const former = thread?.previousValue as Thread | undefined;
    this.refusal = this.messengerService.refusal(this.thread);
    const { client, meta } = this.thread;
    this.noticeAddress = meta.has_active_lease && client?.id ? NoticeRoute.SendNoticeFromMessenger(client.id, true) : '';
    this.placeholder = ['xs', 'md'].find((width) => this.media.$mdMedia(width)) ?? 'lg';
    // A changed thread comes as a new record with the same id, for instance when it has been read.
    // The lines above follow each such change, while the text, the quote and the chosen writer
    // stay.
    if (former?.id === this.thread.id) return;
    // This has to run before the fields below are emptied, since keep reads the draft and the
    // quote from them. On the first call the former value has no id, and nothing is kept.
    if (former?.id) this.keep(former.id);
    this.mention = undefined;
    const writers = this.messengerService.writersIn(this.thread);
    this.chosenRole = writers[0]!;
    this.writers = writers.length > 1 ? writers.map((id) => ({ id, name: this.writerOf(id).name ?? '' })) : [];
    this.before = this.quote = undefined;
    this.newMessage = { ...empty };
    this.takeDraft();
    // Comes after takeDraft, so a draft from the queue, with its files and quote, wins over the
    // bare text.
    void this.readText();
  }

  /** Whoever loads the page again finds the text. Files and quotes are gone by then. */
  private readonly readText = this.$async(async (): Promise<void> => {
    const { thread, newMessage } = this;
    const body = await this.editorDraftService.read(textKey(thread.id));
    // The answer may come late. After a change of thread the draft is another object, and when the
    // user has typed meanwhile it is the same object but no longer empty: in both cases the field
    // is left alone.
    if (body && newMessage === this.newMessage && isEmpty(newMessage)) this.newMessage = { ...empty, body };
  });

  keepText(): void {
    // During an edit the field holds the text of a stored message, which must not replace the kept
    // text of the unsent one.
    if (this.quote?.isEdit) return;
    const [key, text] = [textKey(this.thread.id), this.newMessage.body];
    if (text) this.editorDraftService.keep(key, text);
    else void this.editorDraftService.remove(key);
  }

  $doCheck(): void {
    // Code changes the text too, without any input event, so the height is checked in each digest.
    this.fitField();
    const { senderQuote } = this.conversation.activeConv;
    if (senderQuote === this.quote) return;
    const wasEdit = this.quote?.isEdit;
    this.quote = senderQuote;
    if (senderQuote?.isEdit) {
      // Going from one edit straight to another keeps the first draft: by then the field holds the
      // text of the former edit, not what the user was writing.
      this.before ??= this.newMessage;
      this.newMessage = { body: toTypedText(senderQuote.message.body), files: [] };
    } else if (wasEdit) {
      // An edit that is sent ends here as well as one that is dropped, since both remove the
      // quote. Either way the interrupted draft comes back.
      this.newMessage = this.before ?? { ...empty };
      this.before = undefined;
    }
    if (senderQuote) this.focus();
  }

  $onDestroy(): void {
    this.keep(this.thread.id);
  }

  dropQuote(): void {
    // Only the shared state changes here; the next $doCheck notices it and restores the draft if
    // this was an edit.
    this.conversation.patch({ senderQuote: undefined });
    this.focus();
  }

  /** The page of notices knows the tenant. What was typed waits here, but nobody leaves it by mistake. */
  redirectConfirmation(event: Event): void {
    event.preventDefault();
    const go = () => void this.router.navigateByUrl(this.noticeAddress);
    if (isEmpty(this.newMessage)) return go();
    void this.notify.confirmNew({ description: this.trans('general.redirect_confirmation') }).then((isConfirmed) => isConfirmed && go());
  }

  /** Offers those who take part after "@", and properties after "#", where more than two talk. */
  lookForMention({ target }: Pick<Event, 'target'>): void {
    const field = target as HTMLTextAreaElement;
    this.mention = undefined;
    if (![Type.team, Type.maintenanceRequests].includes(this.thread.type as never)) return;
    for (const trigger of [MENTION_USER_TRIGGER_CHAR, MENTION_PROPERTY_TRIGGER_CHAR]) {
      const query = mentionQuery(field.value, field.selectionStart, trigger);
      // Compared with undefined because an empty query is still looked up.
      if (query === undefined) continue;
      const found = findMentioned(trigger === MENTION_USER_TRIGGER_CHAR ? this.people : this.propertiesFor(field), query).slice(0, 8);
      this.mention = found.length ? { trigger, found, chosen: 0 } : undefined;
    }
  }

  insertMention(item: Mentioned): void {
    const field = this.$element[0]!.querySelector('textarea')!;
    const { text, caret } = insertMention(field.value, field.selectionStart, item, this.mention!.trigger);
    this.mention = undefined;
    // Setting the value fires no input event, so ng-model and ng-change don't notice. The draft
    // and the kept text are therefore updated by hand below, and the caret is set after the value
    // because the new value moves it.
    field.value = text;
    field.setSelectionRange(caret, caret);
    this.newMessage.body = text;
    this.keepText();
    field.focus();
  }

  private get people(): Mentioned[] {
    const own = Number(this.storeService.auth._masterOrSelf().id);
    const reader = this.messengerService.readerIn(this.thread);
    // Leaves out participants without an owner, the user's own account and the one that reads for
    // the user in this thread.
    return this.thread.participants.flatMap(({ owner }) => (owner && ![own, reader].includes(owner.id) ? owner : []));
  }

  /** Asked for once, when somebody first types a "#". They show as soon as they are there. */
  private propertiesFor(field: HTMLTextAreaElement): readonly Mentioned[] {
    if (!this.properties) {
      // The empty list marks the request as begun, so further keys don't start another. A failure
      // sets it back to undefined, and the next lookup tries again.
      this.properties = [];
      firstValueFrom(this.propertySelectApi.getOptions({ take: 9999 })).then(
        (options) => {
          this.properties = options.map(({ key, value }) => ({ id: key, name: value }));
          // Looks again with the text and caret of this moment, as the user may have typed on.
          this.lookForMention({ target: field });
        },
        () => (this.properties = undefined),
      );
    }
    return this.properties;
  }

  private walkMentions(event: KeyboardEvent): boolean {
    const { mention } = this;
    const { length } = mention?.found ?? [];
    // A step up is written as length - 1 so that the remainder never gets negative: with 5 found,
    // going up from 0 gives 4 % 5 = 4, and from 3 it gives 7 % 5 = 2.
    const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: length - 1 };
    if (!mention) return false;
    if (steps[event.key]) mention.chosen = (mention.chosen + steps[event.key]!) % length;
    else if (['Enter', 'Tab'].includes(event.key)) this.insertMention(mention.found[mention.chosen]!);
    else if (event.key === 'Escape') this.mention = undefined;
    else return false;
    event.preventDefault();
    return true;
  }

  onKeyDown(event: KeyboardEvent): void {
    // First, so that Enter picks the chosen mention instead of sending the unfinished message.
    if (this.walkMentions(event)) return;
    // Enter ends a word of some scripts.
    if (event.key !== 'Enter' || event.isComposing || event.shiftKey) return;
    const hasKey = event.ctrlKey || event.metaKey;
    // Up to 768px wide, Enter alone is left to the browser, which breaks the line, and Ctrl or Cmd
    // with Enter sends. On wider windows it is the other way round: Enter sends, and with the key
    // the line is broken by breakLine.
    if (this.media.$mdMedia('sm') ? !hasKey : hasKey) return void (hasKey && this.breakLine(event));
    event.preventDefault();
    this.addMessage();
  }

  addMessage(): void {
    if (this.isSendDisabled) return;
    // Taken before the field is emptied. The request works with these, even if the user opens
    // another thread meanwhile.
    const { newMessage: draft, quote, thread } = this;
    this.newMessage = { ...empty };
    // The draft is empty by now, so this removes the kept text. After an edit, that text still
    // belongs to the interrupted draft.
    if (!quote?.isEdit) this.keepText();
    this.conversation.patch({ senderQuote: undefined });
    if (quote?.isEdit) void this.editMessage(thread, quote, draft.body);
    else void this.sendMessage(thread, { ...draft, quote: quote ?? draft.quote, user_id: this.chosenRole });
    this.focus();
  }

  private readonly sendMessage = this.$async(async (thread: Thread, draft: Draft & { user_id: number }): Promise<void> => {
    const { files, quote, sending = new Sending(true) } = draft;
    const { user_id } = draft;
    const body = toMessageBody(draft.body);
    const message = this.preview(thread, user_id, body, draft);
    this.conversation.addPending(message);
    try {
      const stored = await this.rest.storeMessage(thread.id, { user_id, parent_id: quote?.message.id, body, files }, sending);
      this.conversation.addMessage(stored);
      // Another message that failed earlier may be waiting for an empty field.
      this.takeDraft();
    } catch (error) {
      // It may have arrived, and then it isn't stored again.
      this.giveBack(thread, { ...draft, sending }, error);
    } finally {
      // After a failure the text is in the field or in the queue, so the preview goes in either
      // case. If the realtime service was faster and hear has dropped it already, nothing changes
      // here.
      this.conversation.dropPending(message);
    }
  });

  private readonly editMessage = this.$async(async (thread: Thread, quote: SenderQuote, text: string): Promise<void> => {
    const { message } = quote;
    const body = toMessageBody(text);
    this.conversation.changeMessage({ ...message, body, is_updated: true });
    try {
      this.conversation.changeMessage(await this.rest.editMessage(thread.id, message.id, body));
    } catch (error) {
      // The change was shown before the host answered; the untouched former record undoes it.
      this.conversation.changeMessage(message);
      this.giveBack(thread, { body: text, files: [] }, error);
    }
  });

  /** Nothing that was typed since is lost: what could not be sent waits until the field of its conversation is empty. */
  private giveBack({ id }: Thread, draft: Draft, error: unknown): void {
    const key = this.keyOf(id);
    // Stored under the thread it was written for, which the user may have left. takeDraft looks
    // only under the open one, so the draft waits there until its thread is opened again.
    drafts.set(key, [...(drafts.get(key) ?? []), draft]);
    this.takeDraft();
    // takeDraft puts the queued object itself into the field, so being the same object means that
    // the user sees the text again. Otherwise it stays hidden in the queue, and a notice of its
    // own says that it was not sent.
    if (this.newMessage === draft) return;
    closeNotice(error);
    this.notifyService.error(this.trans('chat.not_sent'));
  }

  private takeDraft(): void {
    const key = this.keyOf(this.thread.id);
    const [draft, ...rest] = drafts.get(key) ?? [];
    // A quote blocks it too: a reply or an edit that has just begun must not be filled with
    // another message.
    if (!draft || !isEmpty(this.newMessage) || this.quote) return;
    drafts.set(key, rest);
    this.newMessage = draft;
    this.keepText();
    // The field shows this quote after the next $doCheck, which reads it from the conversation.
    if (draft.quote) this.conversation.patch({ senderQuote: draft.quote });
  }

  private keep(threadId: number): void {
    // While an edit is open, the interrupted draft is kept and the changed text of the edit is
    // not.
    const [draft, key] = [this.before ?? this.newMessage, this.keyOf(threadId)];
    if (isEmpty(draft)) return;
    const quote = this.quote?.isEdit ? undefined : this.quote;
    // Put in front of those that failed, so what was being written last comes back first. A quote
    // without text or files does not get this far.
    drafts.set(key, [{ ...draft, quote }, ...(drafts.get(key) ?? [])]);
  }

  private keyOf(threadId: number): string {
    return `${this.storeService.auth.id}-${threadId}`;
  }

  /** As it will look, until the host has answered. */
  private preview(thread: Thread, userId: number, body: string, { files, quote }: Draft): Message {
    const name = this.writerOf(userId).name ?? '';
    return {
      id: -Date.now(),
      thread_id: thread.id,
      body,
      files: [...files],
      created_at: new Date().toISOString(),
      is_updated: false,
      is_deleted: false,
      is_read: false,
      system_type: null,
      sender: { owner: { id: userId, name }, contact: null },
      sender_name: name,
      notice: null,
      parent: quote?.message ?? null,
    };
  }

  private writerOf(userId: number): AuthTransformer {
    const { auth } = this.storeService;
    // Whoever writes under another id than the signed-in user writes as the account that
    // _masterOrSelf returns.
    return userId === Number(auth.id) ? auth : auth._masterOrSelf();
  }

  private breakLine(event: KeyboardEvent): void {
    event.preventDefault();
    const field = event.target as HTMLTextAreaElement;
    // Replaces the selected text and puts the caret behind the new line. It fires no input event,
    // so the next line sends one for ng-model to read the field.
    field.setRangeText('\n', field.selectionStart, field.selectionEnd, 'end');
    field.dispatchEvent(new Event('input'));
  }

  private fitField(): void {
    const field = this.$element[0]!.querySelector('textarea');
    if (!field || field.value === this.fitted) return;
    this.fitted = field.value;
    fitHeight(field);
  }

  private focus(): void {
    // Without preventScroll the browser could move the page to bring the field into view.
    this.$element[0]!.querySelector('textarea')?.focus({ preventScroll: true });
  }
}

/** Writes to the open conversation, answers and edits. */
export const messageSender: IComponentOptions = {
  bindings: { thread: '<' },
  controller: MessageSenderController,
  template: `
    <p class="attention" ng-if="$ctrl.refusal" data-test="attention" role="status">
      <i aria-hidden="true" class="ri-information-line"></i> {{ $ctrl.refusal | trans }}
    </p>
    <form ng-class="{ 'is-closed': $ctrl.refusal }" ng-submit="$ctrl.addMessage()">
      <message-quote ng-if="$ctrl.quote" context-data="$ctrl.quote" remove="$ctrl.dropQuote()"></message-quote>
      <message-attachments
        ng-if="!$ctrl.refusal && !$ctrl.quote.isEdit"
        [file-type]="::$ctrl.uploads.fileType"
        [max-count]="::$ctrl.uploads.maxCount"
        name="files"
        ng-model="$ctrl.newMessage.files"
        (is-uploading)="$ctrl.isUploading = $event"
      ></message-attachments>
      <textarea
        id="js-message-sender"
        data-test="message"
        rows="1"
        enterkeyhint="enter"
        aria-label="{{ ::('chat.message' | trans) }}"
        placeholder="{{ 'chat.placeholder_' + $ctrl.placeholder | trans }}"
        ng-disabled="$ctrl.refusal"
        ng-model="$ctrl.newMessage.body"
        ng-change="$ctrl.keepText()"
        ng-trim="false"
        ng-keydown="$ctrl.onKeyDown($event)"
        ng-keyup="$event.key.length === 1 || $event.key === 'Backspace' ? $ctrl.lookForMention($event) : null"
        ng-click="$ctrl.lookForMention($event)"
        aria-controls="{{ $ctrl.mention ? 'js-mentions' : '' }}"
        aria-activedescendant="{{ $ctrl.mention ? 'js-mention-' + $ctrl.mention.chosen : '' }}"
      ></textarea>
      <ul class="mentions menu-content" id="js-mentions" role="listbox" ng-if="$ctrl.mention">
        <li
          class="menu-item"
          role="option"
          id="js-mention-{{ ::$index }}"
          ng-repeat="item in $ctrl.mention.found track by item.id"
          aria-selected="{{ $index === $ctrl.mention.chosen }}"
          ng-mousedown="$event.preventDefault(); $ctrl.insertMention(item)"
        >
          {{ ::item.name }}
        </li>
      </ul>
      <label class="writer" ng-if="$ctrl.writers.length && !$ctrl.refusal">
        {{ ::('chat.write_as' | trans) }}
        <select data-test="write-as" ng-model="$ctrl.chosenRole" ng-options="writer.id as writer.name for writer in $ctrl.writers"></select>
      </label>
      <span class="count" data-test="character-count" ng-class="{ 'is-over': $ctrl.newMessage.body.length > $ctrl.limit }"
        >{{ $ctrl.newMessage.body.length }} / {{ ::$ctrl.limit }}</span
      >
      <a
        ng-if="$ctrl.noticeAddress && !$ctrl.refusal"
        class="m-button-icon md neutral no-background ri-file-warning-line"
        data-test="send-notice"
        ng-href="{{ $ctrl.noticeAddress }}"
        ng-click="$ctrl.redirectConfirmation($event)"
        title="{{ ::('chat.send_notice' | trans) }}"
        aria-label="{{ ::('chat.send_notice' | trans) }}"
      ></a>
      <button
        type="submit"
        class="send m-button-icon md primary ri-send-plane-2-fill"
        data-test="send"
        title="{{ ::('chat.send' | trans) }}"
        aria-label="{{ ::('chat.send' | trans) }}"
        ng-disabled="$ctrl.isSendDisabled"
      ></button>
    </form>
  `,
};
