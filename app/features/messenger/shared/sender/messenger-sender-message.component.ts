/*
 * A text control for forms that also runs a list of people to mention. Typing goes through `type`,
 * which updates the text, tells the form and looks for a mention before the caret. What it finds
 * sets `mention`, from which `found` derives the people on offer. While that list has entries, key
 * presses steer it; otherwise Enter asks the parent to send.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  afterRenderEffect,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { fitHeight } from '@app/ui/forms/controls/fit-height';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { MentionUser } from '../messenger-thread.helper';
import { findMentioned, insertMention, mentionQuery, placeOfLetter } from '../../api/mention-query';

/** Where one writes. It grows with the text, and offers those who can be mentioned at the caret. */
@Component({
  selector: 'messenger-sender-message',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: provideControl(() => MessengerSenderMessageComponent),
  templateUrl: './messenger-sender-message.component.html',
  styleUrl: './messenger-sender-message.component.css',
})
export class MessengerSenderMessageComponent extends KitControlBase<string> {
  readonly mentionUsers = input<readonly MentionUser[]>();
  /** Unlike a disabled field, it keeps the focus, and phones their keyboard. */
  readonly readonly = input(false, { transform: booleanAttribute });
  readonly onSendMessage = output();

  private readonly isMobile = inject(MediaService).isMobile;
  private readonly field = viewChild.required<ElementRef<HTMLTextAreaElement>>('field');

  protected readonly text = signal('');
  /** What is typed after the trigger, and where that stands. */
  protected readonly mention = signal<{ query: string; left: number; top: number } | undefined>(undefined);
  /**
   * Empty both when no mention is being typed and when nobody matches, and in either case the keys
   * act as usual.
   */
  protected readonly found = computed(() => {
    const mention = this.mention();
    return mention ? findMentioned(this.mentionUsers() ?? [], mention.query) : [];
  });
  /**
   * Index into `found`, set back to 0 by each new lookup so that it can't point past a shorter
   * list.
   */
  protected readonly chosen = signal(0);

  constructor() {
    super();
    afterRenderEffect(() => {
      // Read just to make the effect depend on it. The effect runs after rendering, so the height
      // is measured with the new text in place.
      this.text();
      fitHeight(this.field().nativeElement);
    });
  }

  /**
   * A value from the form replaces the text, so an open list would belong to a place that is gone.
   */
  override writeValue(value: string | null): void {
    this.text.set(value ?? '');
    this.mention.set(undefined);
  }

  focus(): void {
    const { nativeElement } = this.field();
    nativeElement.focus({ preventScroll: true });
    // Puts the caret behind the text, ready to go on writing.
    nativeElement.setSelectionRange(nativeElement.value.length, nativeElement.value.length);
  }

  protected type({ value }: HTMLTextAreaElement): void {
    this.text.set(value);
    this.onChange(value);
    this.lookForMention();
  }

  protected lookForMention(): void {
    const { nativeElement: field } = this.field();
    const caret = field.selectionStart;
    // An empty query is still a mention: right after the trigger it is '' and everybody is
    // offered, while undefined means there is none.
    const query = this.mentionUsers()?.length ? mentionQuery(field.value, caret) : undefined;
    this.mention.set(query === undefined ? undefined : { query, ...placeOfLetter(field, caret - query.length - 1) });
    this.chosen.set(0);
  }

  protected leave(): void {
    this.mention.set(undefined);
    this.onTouched();
  }

  protected press(event: KeyboardEvent): void {
    // Enter ends a word of some scripts.
    if (event.isComposing) return;
    // The list comes first, so Enter picks a person instead of sending. On mobile Enter is left to
    // the field and makes a new line, as does Shift+Enter elsewhere.
    if (this.found().length) this.walk(event);
    else if (event.key === 'Enter' && !event.shiftKey && !this.isMobile()) {
      event.preventDefault();
      this.onSendMessage.emit();
    }
  }

  protected insert(user: MentionUser): void {
    const { nativeElement: field } = this.field();
    const { text, caret } = insertMention(field.value, field.selectionStart, user);
    // Written to the element directly, because the caret must be set in the new text before `type`
    // looks for a mention there. The caret then follows a space, so the lookup closes the list.
    field.value = text;
    field.setSelectionRange(caret, caret);
    this.type(field);
  }

  private walk(event: KeyboardEvent): void {
    const { length } = this.found();
    // Both directions wrap around: with two people, down from 1 gives 2 % 2 = 0, and up from 0
    // gives (0 + 2 - 1) % 2 = 1.
    if (event.key === 'ArrowDown') this.chosen.update((index) => (index + 1) % length);
    else if (event.key === 'ArrowUp') this.chosen.update((index) => (index + length - 1) % length);
    else if (event.key === 'Enter' || event.key === 'Tab') this.insert(this.found()[this.chosen()]!);
    else if (event.key === 'Escape') this.mention.set(undefined);
    else {
      // The caret goes elsewhere, and the name would be written there.
      if (/^(Arrow|Home|End|Page)/.test(event.key)) this.mention.set(undefined);
      // Letters and other keys keep their normal effect, and the input they cause narrows the
      // list.
      return;
    }
    // Keys the list has used neither change the text or the focus nor reach handlers further out.
    event.preventDefault();
    event.stopPropagation();
  }
}
