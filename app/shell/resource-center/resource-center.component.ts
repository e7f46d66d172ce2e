/*
 * Draws the common help menu and gives its template the FAQ page, the support path and whether
 * support is on offer. The header styles reach only header tags written in this component's own
 * template, because Angular scopes them by default; the item component turns that scoping off for
 * its own styles.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { HelpCenterFaqUrlConfig } from '@app/core/links/support-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { NavigationService } from '../sidebar/navigation.service';
import { ResourceCenterItemComponent } from './resource-center-item.component';
import {
  ResourceCenterHeaderDescriptionDirective,
  ResourceCenterHeaderDirective,
  ResourceCenterHeaderTitleDirective,
  ResourceCenterItemDescriptionDirective,
  ResourceCenterItemLinkDirective,
  ResourceCenterItemTitleDirective,
} from './resource-center-slots';

/** Where to find help, behind the question mark of the header. A role's own center puts its offers around the common ones. */
@Component({
  selector: 'resource-center',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MenuModule,
    ResourceCenterHeaderDescriptionDirective,
    ResourceCenterHeaderDirective,
    ResourceCenterHeaderTitleDirective,
    ResourceCenterItemComponent,
    ResourceCenterItemDescriptionDirective,
    ResourceCenterItemLinkDirective,
    ResourceCenterItemTitleDirective,
    RouterLinkDirective,
    SupportSiteUrlDirective,
  ],
  templateUrl: './resource-center.component.html',
  styles: `
    .resource-center-header {
      display: block;
      padding: var(--space-2) var(--space-3) var(--space-3);
    }

    .resource-center-header-title {
      display: block;
      color: var(--ink);
      font-size: var(--text-lg);
      font-weight: 650;
    }

    .resource-center-header-description {
      color: var(--muted);
    }
  `,
})
export class ResourceCenterComponent {
  protected readonly helpCenter = HelpCenterFaqUrlConfig.GENERAL_OVERVIEW;
  /**
   * Has to stand before hasSupport: fields are set from top to bottom, and the check would
   * otherwise ask for an undefined route.
   */
  protected readonly supportLink = '/support';
  /**
   * NavigationService is asked once, at creation, about the same path that the template gets as
   * the link, so check and target can't drift apart.
   */
  protected readonly hasSupport = inject(NavigationService).isOpen({ route: this.supportLink });
}
