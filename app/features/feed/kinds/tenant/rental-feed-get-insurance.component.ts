/*
 * Offers a button to get insurance; RentalOffer decides from the entry's details whether there is
 * anything to open.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import type { FeedItem } from '../../api/feed-item';
import { RentalOffer } from './rental-offer';

@Component({
  selector: 'rental-feed-get-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective],
  template: `
    @if (offer.isOpen(item())) {
      <button btn color="neutral" i18n size="sm" type="button" (click)="offer.follow(item())">Get insurance</button>
    }
  `,
})
export class RentalFeedGetInsuranceComponent {
  readonly item = input.required<FeedItem>();
  readonly answered = input<() => void>();

  /**
   * The route function is passed uncalled, and gets the lease id when the button is clicked.
   * RentalOffer injects its services, so create it here and not in a handler.
   */
  protected readonly offer = new RentalOffer(RentalRoute.InsurancePromo);
}
