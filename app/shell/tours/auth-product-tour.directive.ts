import { Directive, inject } from '@angular/core';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import { ModalRef } from '@app/ui/modal/modal-ref';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ProductTourService } from './product-tour.service';
import { SidebarProductTourService } from './sidebar-product-tour.service';

/** On a modal that offers the product tour: a result takes the offer, anything else declines it. There is none for phones. */
@Directive({ selector: '[authProductTour]' })
export class AuthProductTourDirective {
  private readonly productTourService = inject(ProductTourService);
  private readonly sidebarProductTourService = inject(SidebarProductTourService);
  private readonly tagManagerService = inject(TagManagerService);

  constructor() {
    if (inject(MediaService).isMobile()) void this.productTourService.skip();
    else inject(ModalRef).afterClosed$.subscribe((result) => this.decide(!!result));
  }

  private decide(isStarted: boolean): void {
    this.tagManagerService.pushEventWithUser({ event: isStarted ? 'product_tour_started' : 'product_tour_skipped' });
    if (isStarted) void this.sidebarProductTourService.openProductTour();
    else void this.productTourService.skip();
  }
}
