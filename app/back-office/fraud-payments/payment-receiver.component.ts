/*
 * Renders a payment's name as a button with a note below it. The button's ::after is stretched
 * over the nearest positioned ancestor, so that a press anywhere on it counts as one on the
 * button; nothing here positions the host, so the surrounding row has to. The focus outline is
 * drawn on the same layer.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RowNoteComponent } from '@app/ui/patterns/table/row-note.component';

/** Names whose payment it is, and opens it from wherever its row is pressed. */
@Component({
  selector: 'payment-receiver',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RowNoteComponent],
  template: `
    <button type="button" (click)="open()()">{{ name() }}</button>
    <small><row-note [text]="note()" /></small>
  `,
  styles: `
    button {
      color: var(--ink);
      font-weight: 620;
      text-align: start;

      &::after {
        position: absolute;
        inset: 0;
        content: '';
      }

      &:focus-visible {
        outline: none;

        &::after {
          outline: 2px solid var(--focus);
          outline-offset: -3px;
        }
      }
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 400;
    }
  `,
})
export class PaymentReceiverComponent {
  readonly name = input.required<string>();
  readonly note = input.required<string>();
  /**
   * The value is itself a function, hence the two calls in the template: the first reads the
   * input, the second runs what it holds.
   */
  readonly open = input.required<() => unknown>();
}
