/*
 * Lays out a set of equipment as a grid of cards or as rows and hands the chosen layout to each
 * card. It loads and sorts nothing: the cards keep the order of the input. They are tracked by id,
 * so a reloaded list reuses the cards of equipment that is still there.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Equipment } from '../api/equipment';
import { EquipmentCardComponent } from './equipment-card.component';

/** Beside each other, or as rows. */
@Component({
  selector: 'equipment-cards',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EquipmentCardComponent],
  template: `
    <div [class]="isList() ? 'rows' : 'card-grid'">
      @for (item of equipment(); track item.id) {
        <equipment-card data-test="main-card" [isList]="isList()" [isSwimlane]="isSwimlane()" [item]="item" />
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
export class EquipmentCardsComponent {
  readonly equipment = input.required<readonly Equipment[]>();
  /** Phones have room for rows alone. */
  readonly align = input.required<AlignType>();
  readonly isSwimlane = input(false, { transform: booleanAttribute });

  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * The screen goes first: on a phone the result is true whatever align says, elsewhere only
   * AlignType.Column gives rows.
   */
  protected readonly isList = computed(() => this.isMobile() || this.align() === AlignType.Column);
}
