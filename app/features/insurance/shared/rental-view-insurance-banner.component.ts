/*
 * Draws the offer of insurance for a home: a link to buy a policy, a link to record one's own, or
 * both. The parent decides what is allowed and passes it as flags, and nothing is loaded or worked
 * out about policies here. The flags choose the links in the template, while the rental's id and
 * the requirement shape their targets. With neither link allowed, the host is hidden as a whole.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { linkToInsurance, linkToOwnInsurance } from '@app/features/rentals/api/insurance-links';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import {
  BannerActionDirective,
  BannerDescriptionDirective,
  BannerImageDirective,
  BannerTitleDirective,
} from '@app/ui/display/banners/banner-slots';
import { BannerComponent } from '@app/ui/display/banners/banner.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';

/** How somebody can be insured for a home. */
@Component({
  selector: 'rental-view-insurance-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    BannerActionDirective,
    BannerComponent,
    BannerDescriptionDirective,
    BannerImageDirective,
    BannerTitleDirective,
    BtnDefaultDirective,
    ImageUrlPipe,
    LinkDirective,
    RouterLinkDirective,
  ],
  template: `
    <banner>
      <banner-image>
        <img alt="Insurance protection" height="96" i18n-alt width="96" [src]="'shared/leases/insurance-protection.svg' | imageUrl" />
      </banner-image>
      <banner-title>
        <ng-container i18n>Insurance</ng-container>
        @if (isPending()) {
          <badge color="warning" data-test="pending" i18n>Pending</badge>
        }
      </banner-title>
      <banner-description i18n>
        {{ brand }} has partnered with Assurant to make buying Renters Insurance easy and simple for you.
      </banner-description>
      <banner-action align="horizontal" data-test="banner-action">
        @if (canRequestInsurance()) {
          @let offer = promo();
          <a btn-default data-test="get-insurance" i18n [queryParams]="offer.queryParams" [routerLink]="offer.routerLink">Get insurance</a>
        }
        @if (canAddInsurance()) {
          @let own = wizard();
          <a link data-test="add-insurance" i18n [queryParams]="own.queryParams" [routerLink]="own.routerLink">Add own insurance</a>
        }
      </banner-action>
    </banner>
  `,
  styles: `
    /* There the offer itself has to fit on the screen. */
    @media (max-width: 767.98px) {
      banner-image {
        display: none;
      }
    }
  `,
  host: { '[hidden]': '!canAddInsurance() && !canRequestInsurance()' },
})
export class RentalViewInsuranceBannerComponent {
  readonly rentalId = input.required<number | string>();
  /**
   * Together with canRequestInsurance this decides whether the banner is seen. With both false the
   * host gets the hidden attribute, so a pending badge is not seen either, even if isPending is
   * true.
   */
  readonly canAddInsurance = input.required<boolean>();
  readonly canRequestInsurance = input.required<boolean>();
  /**
   * Has no effect on what the banner shows. It is handed on to both links, so that the page behind
   * them can know of it.
   */
  readonly isInsuranceRequired = input.required<boolean>();
  readonly isPending = input.required<boolean>();

  /**
   * Read once when the component is created, so window.company has to be set before that.
   */
  protected readonly brand = window.company.title;
  /**
   * Worked out when the template first reads it, which happens inside the block for
   * canRequestInsurance. The result holds routerLink and queryParams, and both must be bound or
   * part of the target is lost.
   */
  protected readonly promo = computed(() => linkToInsurance(this.rentalId(), this.isInsuranceRequired()));
  protected readonly wizard = computed(() => linkToOwnInsurance(this.rentalId(), this.isInsuranceRequired()));
}
