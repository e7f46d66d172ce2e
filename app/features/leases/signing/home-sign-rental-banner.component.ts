/*
 * Shows one rental as a warning banner, with the names of the property and the landlord and a
 * button that leads to the page for signing. The parent binds the rental, and everything in the
 * banner is read from it, so binding another one changes the text and the link together. Nothing
 * is loaded or stored here.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import type { TenantRental } from '../api/lease-agreement';
import { AgreementRoute } from './agreement-route';

/** A landlord waits for the tenant's signature. */
@Component({
  selector: 'home-sign-rental-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ExplanationBannerModule, RouterLinkDirective],
  template: `
    @let shown = rental();
    <explanation-banner type="warning">
      <explanation-banner-title>{{ shown.property.name }}</explanation-banner-title>
      <explanation-banner-description i18n
        >Your landlord <b>{{ shown.userLandlord.name }}</b> has sent you the lease agreements. Please read and sign
        them.</explanation-banner-description
      >
      <explanation-banner-actions>
        <a btn-default data-test="sign-agreement" i18n size="sm" [routerLink]="link()">Sign agreement</a>
      </explanation-banner-actions>
    </explanation-banner>
  `,
})
export class HomeSignRentalBannerComponent {
  readonly rental = input.required<TenantRental>();

  /**
   * Built from the rental's id alone. As a computed value it is made again only when `rental`
   * changes, not on each run of the template.
   */
  protected readonly link = computed(() => AgreementRoute.Sign(this.rental().id));
}
