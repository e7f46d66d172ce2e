/*
 * Offers a button to find movers, and leaves to RentalOffer both whether it shows and where it
 * leads.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import type { FeedItem } from '../../api/feed-item';
import { RentalOffer } from './rental-offer';

@Component({
  selector: 'rental-feed-find-movers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective],
  template: `
    @if (offer.isOpen(item())) {
      <button btn color="primary" i18n size="sm" type="button" (click)="offer.follow(item())">Find movers</button>
    }
  `,
})
export class RentalFeedFindMoversComponent {
  readonly item = input.required<FeedItem>();
  readonly answered = input<() => void>();

  /**
   * Has to be created in a field initializer: RentalOffer calls inject(), which works only in an
   * injection context.
   */
  protected readonly offer = new RentalOffer(RentalRoute.PaidService);
}
