/*
 * Shows the two address lines of a property beside a map pin, laid out as a two-column grid in
 * which the icon spans both text rows.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { Property } from '../../api/property';

@Component({
  selector: 'unit-card-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <i aria-hidden="true" class="ri-map-pin-line"></i>
    <span>{{ item().address1 }}</span>
    <span>{{ item().cityAddress }}</span>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      column-gap: var(--space-1);
      width: fit-content;
      margin: 0 auto;
      text-align: start;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    i {
      grid-row: 1 / 3;
    }

    span {
      grid-column: 2;
    }
  `,
})
export class UnitCardAddressComponent {
  /**
   * Narrowed to the two fields the template reads, so a partial property record is enough.
   */
  readonly item = input.required<Pick<Property, 'address1' | 'cityAddress'>>();
}
