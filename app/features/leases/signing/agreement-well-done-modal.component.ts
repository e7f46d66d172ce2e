/*
 * Confirms to the tenant that the lease is signed, and offers a quote for the move where one is
 * available. The lease comes in as the data of the modal, handed over by the wizard once the
 * signature was accepted, and both the text and the links are made from it. The quote link is
 * written once as a template and placed either among the actions or, on a small screen, in the
 * footer.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MovingOfferService } from '@app/features/moving/api/moving-offer.service';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { TenantRental } from '../api/lease-agreement';

/** After the signature. */
@Component({
  selector: 'agreement-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ModalModule, NgTemplateOutlet, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description i18n
        >You have successfully signed the lease agreement(s) for Lease <b>#{{ rental.name }}</b> at
        <b>{{ rental.property.name }}</b>.</well-done-description
      >
      <well-done-actions>
        <a i18n modalClose wellDoneLink [routerLink]="homeLink">Back to dashboard</a>
        @if (!isMobile()) {
          <ng-container [ngTemplateOutlet]="quote" />
        }
      </well-done-actions>
      @if (isMobile() && isMoving) {
        <well-done-modal-footer><ng-container [ngTemplateOutlet]="quote" /></well-done-modal-footer>
      }
    </well-done-modal>
    <ng-template #quote>
      @if (isMoving) {
        <a btn data-test="get-free-quote" i18n modalClose [routerLink]="quoteLink">Get a free quote</a>
      }
    </ng-template>
  `,
})
export class AgreementWellDoneModalComponent extends ModalBase<TenantRental> {
  /**
   * Has to stay above the fields below, whose initial values read it.
   */
  protected readonly rental = this.modalRef.data;
  protected readonly homeLink = HomeRoute.View;
  /**
   * For the lease with id 10101 this leads to `/rentals/10101/paid_service`.
   */
  protected readonly quoteLink = RentalRoute.PaidService(this.rental.id);
  /**
   * Asked once, when the modal is created. If it is false, the link is rendered in neither place.
   */
  protected readonly isMoving = inject(MovingOfferService).isOffered(this.rental);
  /**
   * A signal, so the link changes places if the window is resized while the modal is open.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
}
