/*
 * Lays out one card for each offer on a request. Below 768px the cards are stacked; from there on
 * they form a row that scrolls sideways and snaps to the start of a card. The number of offers
 * goes into the styles as --count, so that few cards share the full width: two cards get (100% - 1
 * gap) / 2 each, while five get (100% - 2 gaps) / 3 until the wider breakpoint allows four.
 */
import { ChangeDetectionStrategy, Component, type ElementRef, computed, input, viewChild } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import type { MaintenanceRequest } from '../../api/maintenance';
import { BidRequestCardComponent } from './bid-request-card.component';

/** Cards beside each other: more than fit are reached by the arrows. Phones have them one below the other. */
@Component({
  selector: 'maintenance-view-bidding-slider',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BidRequestCardComponent, BtnIconDirective],
  template: `
    <div #track class="track" [style.--count]="requests().length">
      @for (bidRequest of requests(); track bidRequest) {
        <bid-request-card [bidRequest]="bidRequest" [item]="item()" />
      }
    </div>
    @if (requests().length > 3) {
      <div class="arrows">
        <button
          btn-icon
          color="neutral"
          i18n-title
          icon="ri-arrow-left-s-line"
          title="Previous"
          transparent
          type="button"
          (click)="turn(-1)"
        ></button>
        <button
          btn-icon
          color="neutral"
          i18n-title
          icon="ri-arrow-right-s-line"
          title="Next"
          transparent
          type="button"
          (click)="turn(1)"
        ></button>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }

    .track {
      display: grid;
      gap: var(--space-3);
    }

    .arrows {
      display: none;
    }

    @media (min-width: 768px) {
      .track {
        --shown: min(3, var(--count));

        grid-auto-columns: max(8rem, calc((100% - (var(--shown) - 1) * var(--space-3)) / var(--shown)));
        grid-auto-flow: column;
        overflow-x: auto;
        scroll-snap-type: x mandatory;
        scrollbar-width: thin;

        > * {
          scroll-snap-align: start;
        }
      }

      .arrows {
        display: flex;
        justify-content: center;
        margin-top: var(--space-2);
      }
    }

    @media (min-width: 1024px) {
      .track {
        --shown: min(4, var(--count));
      }
    }
  `,
})
export class MaintenanceViewBiddingSliderComponent {
  readonly item = input.required<MaintenanceRequest>();

  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');
  /**
   * Falls back to an empty list without a bid, so the template can read the length unguarded.
   */
  protected readonly requests = computed(() => this.item().bid?.bid_requests ?? []);

  protected turn(pages: number): void {
    const track = this.track().nativeElement;
    // Moves by the visible width, not by a number of cards: with a track 900px wide, turn(-1) asks
    // for -900px. The browser stops at either end, so no bounds are checked here.
    track.scrollBy({ left: pages * track.clientWidth, behavior: 'smooth' });
  }
}
