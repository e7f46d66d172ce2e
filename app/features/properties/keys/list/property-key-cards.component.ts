/*
 * Lays out the keys it is given as a grid of cards or as rows, and hands the same choice of layout
 * on to the cards. It loads nothing: whoever uses it brings the keys and the wished alignment.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { PropertyKey } from '../../api/property-key';
import { PropertyKeyCardComponent } from './property-key-card.component';

/** Beside each other, or as rows. */
@Component({
  selector: 'property-key-cards',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyKeyCardComponent],
  template: `
    <div [class]="isList() ? 'rows' : 'card-grid'">
      @for (key of keys(); track key.id) {
        <property-key-card data-test="main-card" [isList]="isList()" [isSwimlane]="isSwimlane()" [item]="key" />
      }
    </div>
  `,
  styles: `
    .rows {
      display: grid;
      gap: var(--space-2);
    }
  `,
})
export class PropertyKeyCardsComponent {
  readonly keys = input.required<readonly PropertyKey[]>();
  /** Phones have room for rows alone. */
  readonly align = input.required<AlignType>();
  readonly isSwimlane = input(false, { transform: booleanAttribute });

  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * The phone wins over the wish: Horizontal still gives rows there, while on a wider screen rows
   * need AlignType.Column.
   */
  protected readonly isList = computed(() => this.isMobile() || this.align() === AlignType.Column);
}
