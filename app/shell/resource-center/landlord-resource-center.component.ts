/*
 * Supplies the landlord's help offers with what their template needs: the organization's title,
 * the promotional pages and the sidebar tour. The imported slot directives and the common resource
 * center do the rest.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyKSUserDirective } from '@app/core/user/company-ks-user.directive';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';
import { SidebarProductTourService } from '../tours/sidebar-product-tour.service';
import { PromoSiteUrlDirective } from './promo-site-url.directive';
import { PromoUrlConfig } from './promo-url-config';
import { ResourceCenterItemComponent } from './resource-center-item.component';
import {
  ResourceCenterItemDescriptionDirective,
  ResourceCenterItemLinkDirective,
  ResourceCenterItemTitleDirective,
} from './resource-center-slots';
import { ResourceCenterComponent } from './resource-center.component';

@Component({
  selector: 'landlord-resource-center',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CompanyKSUserDirective,
    MediaDesktopDirective,
    PromoSiteUrlDirective,
    ResourceCenterComponent,
    ResourceCenterItemComponent,
    ResourceCenterItemDescriptionDirective,
    ResourceCenterItemLinkDirective,
    ResourceCenterItemTitleDirective,
  ],
  templateUrl: './landlord-resource-center.component.html',
})
export class LandlordResourceCenterComponent {
  /**
   * Read once, when the component is created: window.company must be set by then, and a later
   * change doesn't show.
   */
  protected readonly company = window.company.title;
  /**
   * The class itself, not an instance, since its paths are static and a template reaches only
   * members of its component.
   */
  protected readonly pages = PromoUrlConfig;
  protected readonly sidebarProductTourService = inject(SidebarProductTourService);
}
