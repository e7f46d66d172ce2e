/*
 * Wraps the offers on a request: a total on phones, the slider with the cards, and a button that
 * ignores all of them at once. Everything hangs on the number of offers, so the component can be
 * placed without checking first whether there are any.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceBidActionService } from './maintenance-bid-action.service';
import { MaintenanceViewBiddingSliderComponent } from './maintenance-view-bidding-slider.component';

/** Those who have bid. */
@Component({
  selector: 'maintenance-view-bidding-requests',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, MaintenanceViewBiddingSliderComponent],
  template: `
    @if (count(); as count) {
      @if (isMobile()) {
        <p i18n>
          Total <b>{{ count }}</b>
        </p>
      }
      <maintenance-view-bidding-slider [item]="item()" />
      <button color="danger" data-test="ignore-all" i18n link type="button" (click)="onIgnoreAllClick()">Ignore all</button>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    p {
      margin: 0;
      color: var(--muted);
    }

    b {
      color: var(--ink);
    }

    button {
      justify-self: center;
    }

    @media (max-width: 767.98px) {
      :host {
        grid-template-columns: 1fr auto;
      }

      maintenance-view-bidding-slider {
        grid-row: 2;
        grid-column: 1 / -1;
      }
    }
  `,
})
export class MaintenanceViewBiddingRequestsComponent {
  /**
   * Passed on whole to the slider and to the service; only the count is derived here.
   */
  readonly item = input.required<MaintenanceRequest>();

  private readonly bidActionService = inject(MaintenanceBidActionService);
  /**
   * Decides in the template whether the total is rendered, while the two-column grid that places
   * it beside the button comes from the media query in the styles.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /** Whoever is assigned has it, whatever others have asked for. */
  protected readonly count = computed(() => this.item().bid?.bid_requests.length);

  protected onIgnoreAllClick(): void {
    void this.bidActionService.ignoreAllRequest(this.item());
  }
}
