/*
 * Shows an address as a mailto link that is cut with an ellipsis when space is short, its title
 * still giving it in full. As a stub it is bare text that takes neither pointer nor selection.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';

/** An e-mail address to write to, or as a stub only to read. */
@Component({
  selector: 'email',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (isStub()) {
      {{ value() }}
    } @else {
      <a [attr.data-test]="value()" [href]="'mailto:' + value()" [title]="value()">{{ value() }}</a>
    }
  `,
  styles: `
    :host {
      /* A long address ends where its line ends, in flex rows too. */
      min-width: 0;
    }

    :host(.is-stub) {
      cursor: default;
      user-select: none;
      pointer-events: none;
    }

    a {
      display: inline-block;
      max-width: 100%;
      /* As high as a finger needs, without moving the lines around it. */
      margin-block: -2px;
      padding-block: 2px;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      vertical-align: bottom;

      &:hover {
        text-decoration: underline;
        text-underline-offset: 3px;
      }
    }
  `,
  host: { '[class.is-stub]': 'isStub()' },
})
export class EmailComponent {
  readonly value = input.required<string>();
  /**
   * The bare attribute is enough: booleanAttribute reads its empty string as true, but the string
   * "false" as false.
   */
  readonly isStub = input(false, { transform: booleanAttribute });
}
