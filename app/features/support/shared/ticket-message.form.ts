import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { toMessageBody, toTypedText } from '@app/features/messenger/api/message-text';
import { EditorDraftService } from '@app/ui/forms/rich-text/editor-draft.service';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { TicketComment } from '../api/ticket';
import type { WrittenComment } from '../api/ticket-comment.api';
import { TicketLimits } from '../api/ticket-terms';

const { required } = Validators;

/**
 * A reply that is being written. Phones have a plain field for it, all else the editor, and either keeps it in the browser until it is sent.
 * For a component's field.
 */
export class TicketMessageForm extends FormGroup<{ message: FormControl<string | null>; files: FormControl<StoredFile[]> }> {
  readonly isPlain = inject(MediaService).isMobile();
  readonly draftKey = signal<string | undefined>(undefined);
  private readonly drafts = inject(EditorDraftService);

  constructor() {
    super({ message: new FormControl<string | null>(null), files: new FormControl<StoredFile[]>([], { nonNullable: true }) });
    const { message } = this.controls;
    const limit = TicketLimits.DESCRIPTION_CHARACTERS_LIMIT;
    message.addValidators([required, this.isPlain ? Validators.maxLength(limit) : RichTextValidators.maxCharacters(limit)]);
    if (this.isPlain) message.valueChanges.pipe(takeUntilDestroyed(inject(DestroyRef))).subscribe((text) => this.keep(text));
  }

  get written(): WrittenComment {
    const { message, files } = this.getRawValue();
    // What is typed into a plain field is no markup.
    return { message: this.isPlain ? toMessageBody(message ?? '') : (message ?? ''), files };
  }

  /** For this ticket, and this user: with what they have written last, or else with a reply that the host keeps. */
  async begin(ticketId: string, kept?: Pick<TicketComment, 'files' | 'message'> | null): Promise<void> {
    const key = `ticket:${ticketId}${this.isPlain ? ':plain' : ''}`;
    this.draftKey.set(key);
    const text = await this.drafts.read(key);
    if (key !== this.draftKey()) return;
    if (kept) this.controls.files.setValue(kept.files as unknown as StoredFile[]);
    // A colleague has sent or deleted what stood here.
    if (!kept && !text && this.pristine) this.clear();
    // The editor finds its own text by itself.
    if (text ? this.isPlain : kept) this.controls.message.setValue(text || (this.isPlain ? toTypedText(kept!.message) : kept!.message));
  }

  /** The host has the text now, also when its writer has left the page before the answer: else they would find it here, and send it again. */
  async forget(): Promise<void> {
    const key = this.draftKey();
    if (key) await this.drafts.remove(key);
  }

  clear(): void {
    this.reset({ message: null, files: [] }, { emitEvent: false });
  }

  private keep(text: string | null): void {
    const key = this.draftKey();
    if (key) this.drafts.keep(key, text ?? '');
  }
}
