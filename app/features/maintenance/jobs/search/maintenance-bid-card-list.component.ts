/*
 * Lays out jobs as cards, in one column and from 768px on in two. The cards share one selection
 * through two-way binding: a click in one card goes up through `selected` to the parent and down
 * again to the other cards.
 */
import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import type { MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidCardComponent } from './maintenance-bid-card.component';

@Component({
  selector: 'maintenance-bid-card-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceBidCardComponent],
  template: `
    @for (bid of bids(); track bid.id) {
      <maintenance-bid-card [bid]="bid" [(selected)]="selected" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    @media (min-width: 768px) {
      :host {
        grid-template-columns: 1fr 1fr;
      }
    }
  `,
})
export class MaintenanceBidCardListComponent {
  readonly bids = input.required<readonly MaintenanceBid[]>();
  readonly selected = model<MaintenanceBid['id'] | null>();
}
