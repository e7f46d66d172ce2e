/*
 * Draws a stored number as a link that dials it, or as bare text in stub mode. Text and address
 * are derived separately from the same value, so the spaces of the readable form don't get into
 * the link.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { PhoneMaskPipe } from './phone-mask.pipe';

/** A phone number to call, or as a stub only to read. */
@Component({
  selector: 'phone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PhoneMaskPipe],
  template: `
    @if (isStub()) {
      {{ value() }}
    } @else {
      <a [href]="address()" [title]="value() | phoneMask">{{ value() | phoneMask }}</a>
    }
  `,
  styles: `
    :host(.is-stub) {
      cursor: default;
      user-select: none;
      pointer-events: none;
    }

    a {
      /* As high as a finger needs, without moving the lines around it. */
      padding-block: 4px;
      white-space: nowrap;

      &:hover {
        text-decoration: underline;
        text-underline-offset: 3px;
      }
    }
  `,
  host: { '[class.is-stub]': 'isStub()' },
})
export class PhoneComponent {
  /**
   * Digits without a leading "+", which the address adds: 442079460958 becomes tel:+442079460958,
   * while 12 doesn't parse and gives tel:12.
   */
  readonly value = input.required<string>();
  /**
   * The bare attribute counts as true. The host class then also turns off selection and pointer
   * events.
   */
  readonly isStub = input(false, { transform: booleanAttribute });

  /** Without its "+", a number of another country would reach somebody else. */
  protected readonly address = computed(() => parsePhoneNumberFromString(`+${this.value()}`)?.getURI() ?? `tel:${this.value()}`);
}
