/*
 * Draws one row as a button with an icon, a heading, a line of projected text and an arrow. It has
 * no output of its own: a click on the inner button bubbles up to the host element, where the
 * parent listens for it.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';

/** On phones, a part of the form that opens in a dialog. Its content says in a line what is there. */
@Component({
  selector: 'property-edit-mobile-button',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button">
      <i aria-hidden="true" [class]="icon()"></i>
      <span>
        <b>{{ heading() }}</b>
        <small><ng-content /></small>
      </span>
      <i aria-hidden="true" class="ri-arrow-right-s-line"></i>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    :host:not(:first-child) {
      border-top: 1px solid var(--line);
    }

    button {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      width: 100%;
      padding: var(--space-3) 0;
      text-align: start;
    }

    span {
      display: grid;
      flex: 1;
      min-width: 0;
    }

    b {
      font-weight: 620;
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    i {
      color: var(--brand-active);
      font-size: 20px;
    }

    i:last-child,
    :host(.is-empty) i {
      color: var(--muted);
    }
  `,
  host: { '[class.is-empty]': 'isEmpty()' },
})
export class PropertyEditMobileButtonComponent {
  /**
   * Used as the class of the icon element, such as 'ri-attachment-2'.
   */
  readonly icon = input.required<string>();
  readonly heading = input.required<string>();
  /**
   * Puts is-empty on the host, which mutes the leading icon too. An undefined from the parent
   * counts as false.
   */
  readonly isEmpty = input(false, { transform: booleanAttribute });
}
