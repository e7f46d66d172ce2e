/*
 * Draws one suggested address as a pin and its name. The name is bound as HTML because the search
 * marks the matching text in bold; as plain text the tags themselves would show.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { GeoSuggestion } from './geo.api';

@Component({
  selector: 'geo-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <i aria-hidden="true" class="ri-map-pin-line"></i>
    <span [attr.data-test]="item().name" [innerHTML]="item().name"></span>
  `,
  styles: `
    :host {
      display: flex;
      gap: 10px;
      align-items: center;
      line-height: 1.3;
    }

    i {
      color: var(--muted);
      font-size: 18px;
    }
  `,
  host: { 'data-test': 'address-list-item' },
})
export class GeoItemComponent {
  /**
   * The place id is not asked for, as nothing here reads it.
   */
  readonly item = input.required<Pick<GeoSuggestion, 'name'>>();
}
