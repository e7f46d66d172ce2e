/*
 * Draws a message in short form for three places, which `quoteType` tells apart. The type decides
 * the heading, whether files are shown, and the class on the host that colours the border. The
 * text starts as one line made by `toOneLine`; a click or Enter switches to the whole body and
 * back. A deleted message shows a notice and nothing to open.
 */
import { ChangeDetectionStrategy, Component, computed, input, signal } from '@angular/core';
import { RichTextPipe } from '@app/ui/services/rich-text/rich-text.pipe';
import type { Message } from '../../api/message';
import { toOneLine } from '../../api/message-text';
import { senderName } from '../messenger-thread.helper';
import { MessageFilesComponent } from './message-files.component';

/**
 * The values are also the class names on the host: `edit` and `reply` are matched by the styles
 * below, so a changed value has to be changed there too.
 */
export enum MessengerQuoteType {
  /** In a message that answers it. */
  List = 'list',
  /** Above the field, while the user edits it. */
  Edit = 'edit',
  /** Above the field, while the user answers it. */
  Reply = 'reply',
}

/** A message as another one quotes it. A click shows the whole text. */
@Component({
  selector: 'messenger-quote',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MessageFilesComponent, RichTextPipe],
  host: { '[class]': 'quoteType()' },
  template: `
    <p class="head">
      @if (quoteType() === Type.Edit) {
        <span data-test="action-title" i18n>Edit message:</span>
      } @else {
        @if (quoteType() === Type.Reply) {
          <span data-test="action-title" i18n>Reply to message:</span>
        }
        <b data-test="authors-name">{{ name() }}</b>
      }
    </p>
    @if (message().is_deleted) {
      <p class="text" i18n>Message has been removed</p>
    } @else {
      @if (message().body; as body) {
        <p
          class="text"
          data-test="authors-message"
          role="button"
          tabindex="0"
          [attr.aria-expanded]="isWhole()"
          [class.is-whole]="isWhole()"
          [innerHTML]="(isWhole() ? body : toOneLine(body)) | richText"
          (click)="toggle()"
          (keydown.enter)="toggle()"
        ></p>
      }
      @if (quoteType() !== Type.Edit && message().files.length) {
        <message-files [files]="message().files" />
      }
    }
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
      min-width: 0;
      padding-left: 10px;
      border-left: 3px solid var(--line-strong);
      color: var(--muted);
      font-size: var(--text-sm);
    }

    :host(.edit),
    :host(.reply) {
      border-color: var(--brand);
    }

    .head span {
      margin-right: 0.3em;
    }

    b {
      color: var(--ink);
      font-weight: 600;
    }

    .text {
      overflow: hidden;
      text-overflow: ellipsis;
      cursor: pointer;

      &:not(.is-whole) {
        white-space: nowrap;
      }

      &.is-whole {
        max-height: 40vh;
        overflow: auto;
        overflow-wrap: anywhere;
      }
    }
  `,
})
export class MessengerQuoteComponent {
  readonly message = input.required<Message>();
  /**
   * While editing, the files are left out and the heading names no author. The other two types
   * show both.
   */
  readonly quoteType = input(MessengerQuoteType.List);

  /**
   * A template reaches just the members of its class, so the enum and the function `toOneLine` are
   * passed on as fields.
   */
  protected readonly Type = MessengerQuoteType;
  protected readonly toOneLine = toOneLine;
  /**
   * Belongs to this instance and not to the message: if another message is passed in, an opened
   * quote stays open.
   */
  protected readonly isWhole = signal(false);
  protected readonly name = computed(() => senderName(this.message()));

  /**
   * With an empty body the paragraph is not drawn, so there is nothing to call this.
   */
  protected toggle(): void {
    this.isWhole.update((isWhole) => !isWhole);
  }
}
