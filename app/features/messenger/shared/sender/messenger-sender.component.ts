/*
 * Holds the form for one conversation and sends it as a new message, a reply or an edit, depending
 * on the quote in the store. A press first records the quote and the number of files, then submits
 * the frame; `send` calls the API and passes the result to the store. During an edit the field
 * holds the old message's text while the interrupted one waits in `draft`. Unfinished work
 * outlives the component: UnsentMessages takes it over on destruction or after a late failure, and
 * the next sender for that thread picks it up.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { closeNotice } from '@app/core/http/error-body';
import { Sending } from '@app/core/http/sending';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { UploadDropzoneComponent } from '@app/ui/files/document-box/upload-dropzone.component';
import { FileDropDirective } from '@app/ui/files/engine/file-drop.directive';
import type { FileUploader } from '@app/ui/files/engine/file-uploader';
import { UploadButtonComponent } from '@app/ui/files/fields/upload-button.component';
import { UploadFileListComponent } from '@app/ui/files/list/upload-file-list.component';
import { EditorDraftService } from '@app/ui/forms/rich-text/editor-draft.service';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { map } from 'rxjs';
import type { SenderQuote } from '../../api/conversation-changes';
import { toMessageBody, toTypedText } from '../../api/message-text';
import { MessengerConfig, MessengerConst } from '../../api/messenger-const';
import { MessengerApi } from '../../api/messenger.api';
import { MessengerAccessStateService } from '../messenger-access-state.service';
import { MessengerThreadHelper } from '../messenger-thread.helper';
import { AddMessage, ClearSenderQuote, SetSenderQuote, UpdateMessage } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';
import { MessengerEventService } from './messenger-event.service';
import { MessengerFileDropzoneDirective } from './messenger-file-dropzone.directive';
import { MessengerSenderMessageComponent } from './messenger-sender-message.component';
import { MessengerSenderQuoteComponent } from './messenger-sender-quote.component';
import { type Unsent, UnsentMessages } from './unsent-messages';

/** Writes to the open conversation, answers and edits. Each conversation has one of its own. */
@Component({
  selector: 'messenger-sender',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    FileDropDirective,
    FormFrameDirective,
    MessengerSenderMessageComponent,
    MessengerSenderQuoteComponent,
    ReactiveFormsModule,
    UploadButtonComponent,
    UploadDropzoneComponent,
    UploadFileListComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './messenger-sender.component.html',
  styleUrl: './messenger-sender.component.css',
})
export class MessengerSenderComponent {
  readonly disabled = input(false);

  protected readonly dropzone = inject(MessengerFileDropzoneDirective);
  private readonly access = inject(MessengerAccessStateService);
  private readonly conversation = inject(ConversationStore);
  private readonly destroyRef = inject(DestroyRef);
  private readonly drafts = inject(EditorDraftService);
  private readonly messengerApi = inject(MessengerApi);
  private readonly messengerEventService = inject(MessengerEventService);
  private readonly unsent = inject(UnsentMessages);
  private readonly userService = inject(UserService);
  private readonly notifyService = inject(NotifyService);
  /** Whatever is opened while a message is on its way. */
  private readonly thread = untracked(this.conversation.selectedThread)!;
  /** What was being written when an edit began. Its files wait in the form. */
  private draft = '';
  /** The store has forgotten it by the time that another conversation opens. */
  private lastQuote?: SenderQuote;
  /**
   * What `begin` saw. It must be set before `send` runs, which reads it without a check.
   */
  private submitted?: { quote?: SenderQuote; fileCount: number };
  private readonly frame = viewChild.required(FormFrameDirective);
  private readonly field = viewChild.required(MessengerSenderMessageComponent);

  protected readonly Const = MessengerConst;
  protected readonly uploads = MessengerConfig.config;
  protected readonly form = new FormGroup({
    message: new FormControl('', { nonNullable: true, validators: Validators.maxLength(MessengerConst.CHARACTER_LIMIT) }),
    files: new FormControl<readonly StoredFile[]>([], { nonNullable: true }),
  });
  /**
   * Taken from getRawValue because the emitted value leaves out disabled controls, and the message
   * is disabled at times.
   */
  protected readonly value = toSignal(this.form.valueChanges.pipe(map(() => this.form.getRawValue())), {
    initialValue: this.form.getRawValue(),
  });
  protected readonly uploader = signal<FileUploader | undefined>(undefined);

  protected readonly sending: Sending;
  protected readonly quote = this.conversation.senderQuote;
  private readonly editedId = computed(() => (this.quote()?.isEdit ? this.quote()!.message.id : undefined));
  protected readonly isSendingMessage = computed(() => this.frame().isSending());
  protected readonly canAddFiles = computed(() => !this.editedId() && !this.disabled());
  /**
   * Files or a reply can go without text, an edit can't: blank text with one file is sendable, but
   * not once an edit is open.
   */
  private readonly isEmptyAllowed = computed(() => !this.editedId() && (!!this.quote() || this.value().files.length > 0));
  protected readonly isSendDisabled = computed(
    () => this.disabled() || this.isSendingMessage() || (!this.value().message.trim() && !this.isEmptyAllowed()),
  );
  protected readonly mentionUsers = this.access.getMentionUsers(this.thread);

  constructor() {
    // Takes over what an earlier sender left for this thread, including its Sending, so both refer
    // to the same one. The entry is deleted below, as the form now owns its content.
    const { quote: unsentQuote, edited: unsentEdit, sending = new Sending(true), ...unsent } = this.unsent.get(this.thread.id) ?? {};
    this.sending = sending;
    this.unsent.delete(this.thread.id);
    this.form.patchValue(unsent);
    if (unsentQuote) this.conversation.dispatch(new SetSenderQuote(unsentQuote));
    // Comes after the form was patched, so that a taken-over text is already there and the stored
    // one doesn't replace it.
    void this.keepThroughReloads();
    this.destroyRef.onDestroy(() => this.keepUnsent());
    // Silent, because a change event here would look like typing and rewrite the stored draft.
    effect(() => this.form.controls.message[this.disabled() ? 'disable' : 'enable']({ emitEvent: false }));
    let edited: number | undefined;
    // Swaps the text when an edit begins, ends or moves to another message. It follows the quote
    // alone; the form is handled untracked.
    effect(() => {
      const quote = this.quote();
      const id = this.editedId();
      untracked(() => {
        const { message } = this.form.controls;
        if (id !== edited) {
          // Saved only when coming from no edit: going from editing 5 straight to editing 8 must
          // not take the text of 5 for the draft.
          if (!edited) this.draft = message.value;
          // An edit that was interrupted continues with its unsaved text; for other edits this is
          // undefined and the body of the message is used.
          const text = quote === unsentQuote ? unsentEdit : undefined;
          message.reset(id ? (text ?? toTypedText(quote!.message.body)) : this.draft);
        }
        edited = id;
        this.lastQuote = quote;
        if (quote) this.field().focus();
      });
    });
  }

  protected press(): void {
    if (this.isSendDisabled()) return;
    this.begin();
    void this.frame().submit();
  }

  /** The form waits for files, and meanwhile the user may go elsewhere. */
  protected begin(): void {
    // Counts finished uploads and those still queued: two done and one on its way make 3, which
    // `send` later compares with what arrived.
    this.submitted = { quote: this.quote(), fileCount: this.value().files.length + (this.uploader()?.queueObs.length ?? 0) };
  }

  protected readonly send = async (): Promise<void> => {
    const { quote, fileCount } = this.submitted!;
    const { id } = this.thread;
    const { message, files } = this.form.getRawValue();
    const body = toMessageBody(message, MessengerThreadHelper.getMentionsNames(this.mentionUsers));
    // Checked again on the converted body, with the same exceptions as the button: files or a
    // reply may go without text.
    if (!body && (quote?.isEdit || (!quote && !files.length))) return;
    // Copied before the request, since the form may change while it runs.
    const unsent = this.read(quote);
    const fail = (error?: unknown) => {
      // While the component lives, the form still holds everything: the rejected await below ends
      // the method before it is cleared.
      if (!this.destroyRef.destroyed) return;
      this.unsent.set(id, unsent);
      closeNotice(error);
      this.notifyService.error($localize`Your message may not have arrived. It waits in its conversation, to be sent again.`);
    };
    if (quote?.isEdit) {
      const editing = this.messengerApi.edit(id, quote.message.id, { body });
      // A side branch for keeping the text. The await on the same promise still rejects, so the
      // caller learns of the failure too.
      editing.catch(fail);
      this.conversation.dispatch(new UpdateMessage(await editing));
    } else {
      // The user has left and some uploads never finished: with 3 counted and 2 arrived, the
      // message is kept rather than sent short.
      if (this.destroyRef.destroyed && files.length < fileCount) return fail();
      const sent = { user_id: Number(this.userService.user().id), parent_id: quote?.message.id, body, files };
      const sending = this.messengerApi.send(id, sent);
      sending.catch(fail);
      this.conversation.dispatch(new AddMessage(await sending));
      this.messengerEventService.messageSent(files.length);
      // Only after success, and with the files that were really sent.
      this.clear(files);
    }
    // From here on the view is needed, and the store may already show another conversation.
    if (this.destroyRef.destroyed) return;
    // The user may have chosen another quote during the request, and that one must stay.
    if (quote && quote === this.quote()) this.conversation.dispatch(new ClearSenderQuote());
    this.field().focus();
  };

  protected dropQuote(): void {
    this.conversation.dispatch(new ClearSenderQuote());
    this.field().focus();
  }

  private read(quote: SenderQuote | undefined): Unsent {
    const { sending } = this;
    const { message, files } = this.form.getRawValue();
    // In an edit the field holds the edited text, so that goes to `edited` and the waiting draft
    // takes the place of the message.
    return quote?.isEdit ? { message: this.draft, files, quote, edited: message, sending } : { message, files, quote, sending };
  }

  /** Whoever loads the page again finds the text. Files and quotes are gone by then. */
  private async keepThroughReloads(): Promise<void> {
    const { message } = this.form.controls;
    const key = `message-${this.thread.id}`;
    // Also after another conversation was opened: the message may arrive only then.
    message.valueChanges.subscribe((text) => {
      // The text of an edit must not overwrite the draft. The id is already set when the field is
      // filled with it.
      if (this.editedId()) return;
      if (text) this.drafts.keep(key, text);
      else void this.drafts.remove(key);
    });
    const text = await this.drafts.read(key);
    // Reading takes time, so text typed or an edit begun meanwhile wins over the stored draft.
    if (text && !message.value && !this.editedId()) message.setValue(text);
  }

  /** What is on its way is kept when it fails. */
  private keepUnsent(): void {
    // Uses the remembered quote, not the one in the store. `edited` is undefined unless that quote
    // is an edit; an emptied edit gives '' and still counts.
    const { edited, ...unsent } = this.read(this.lastQuote);
    const isSending = this.isSendingMessage();
    // A message or reply being sent is left to `fail`; keeping it here too would offer it again
    // after it had arrived.
    if (isSending && edited === undefined) return;
    const kept: Unsent = isSending ? { ...unsent, quote: undefined } : { ...unsent, edited };
    // An entry without text, files or quote would restore nothing, so none is made.
    if (kept.message || kept.files.length || kept.quote) this.unsent.set(this.thread.id, kept);
  }

  /** An edit may have begun while the message was on its way, and files may have been dropped. */
  private clear(sent: readonly StoredFile[]): void {
    const { files, message } = this.form.controls;
    // During an edit the field shows another message's text, so the sent one is dropped from
    // `draft` instead.
    if (this.editedId()) this.draft = '';
    else message.reset();
    // Compared by identity: with a and b sent and c added since, c stays.
    files.reset(files.value.filter((file) => !sent.includes(file)));
  }
}
