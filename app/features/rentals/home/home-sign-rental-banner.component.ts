import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { isAllowedUnitType } from '@app/features/insurance/api/insurance-rules';
import { type Lease, LeaseStatusHelper } from '@app/features/leases/api/lease';
import { AgreementRoute } from '@app/features/leases/api/agreement-route';
import { LeaseMoveInHelper } from '@app/features/leases/api/lease-move-in.helper';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { linkToInsurance, linkToOwnInsurance } from '../api/insurance-links';
import { RentalService } from '../api/rental.service';

/** What a landlord still waits for: the signature, and a policy. */
@Component({
  selector: 'home-sign-rental-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ExplanationBannerModule, PropertyNamePipe, RouterLinkDirective],
  template: `
    @let home = rental().property | propertyName: rental().unit?.name;
    @if (mustSign()) {
      <explanation-banner class="is-request" data-po="signature-banner" type="warning">
        <explanation-banner-description i18n>
          You have been sent an invitation to sign the Lease <b>#{{ rental().name }}</b> at <b>{{ home }}.</b>
        </explanation-banner-description>
        <explanation-banner-actions>
          <a btn-default data-test="sign-agreement" i18n size="sm" [routerLink]="signLink()">Sign agreement</a>
        </explanation-banner-actions>
      </explanation-banner>
    }
    @if (mustInsure()) {
      <explanation-banner class="is-request" data-po="insurance-banner" type="warning">
        <explanation-banner-description i18n>
          You are required to provide renters insurance for the Lease <b>#{{ rental().name }}</b> at <b>{{ home }}.</b>
        </explanation-banner-description>
        <explanation-banner-actions>
          @if (rental().insurance_details?.isMobileHome || !isAllowedUnitType(rental().unit?.type)) {
            @let own = ownInsurance();
            <a btn-default data-test="add-insurance" i18n size="sm" [queryParams]="own.queryParams" [routerLink]="own.routerLink">
              Add own insurance
            </a>
          } @else {
            @let offer = insurance();
            <a btn-default data-test="get-insurance" i18n size="sm" [queryParams]="offer.queryParams" [routerLink]="offer.routerLink">
              Get insurance
            </a>
          }
        </explanation-banner-actions>
      </explanation-banner>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class HomeSignRentalBannerComponent {
  readonly rental = input.required<Lease>();

  private readonly rentalService = inject(RentalService);
  protected readonly isAllowedUnitType = isAllowedUnitType;
  /** Nobody, once the lease is over: then nothing is asked for any more. */
  private readonly roommate = computed(() => {
    const { lease_status, roommates } = this.rental();
    return LeaseStatusHelper.isEnded(lease_status) ? undefined : this.rentalService.getCurrentRoommate(roommates);
  });
  protected readonly mustSign = computed(() => !!this.roommate() && !LeaseMoveInHelper.hasSignedAgreement(this.roommate()!));
  protected readonly mustInsure = computed(() => !!this.roommate() && !LeaseMoveInHelper.hasProvidedInsurance(this.roommate()!));
  protected readonly signLink = computed(() => AgreementRoute.Sign(this.rental().id));
  protected readonly insurance = computed(() => linkToInsurance(this.rental().id, true));
  protected readonly ownInsurance = computed(() => linkToOwnInsurance(this.rental().id, true));
}
