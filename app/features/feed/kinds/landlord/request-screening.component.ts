/*
 * Offers the landlord a screening report for the applicant behind an application entry. It only
 * links to the screening wizard for that application and starts no request itself.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LandlordScreeningRoute } from '@app/features/screening/api/screening-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { FeedItem } from '../../api/feed-item';

@Component({
  selector: 'request-screening',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <p i18n>Protect Your Investment:<br />Request a <b>tenant screening</b> report for this applicant.</p>
    <a *permissionTooltip="right" btn i18n size="sm" [routerLink]="link()">Request screening report</a>
  `,
})
export class RequestScreeningComponent {
  readonly item = input.required<FeedItem>();
  /**
   * Optional, as following the link reports nothing back to the feed.
   */
  readonly answered = input<() => void>();

  /**
   * The link asks for Create on applications; a right to edit them is a different one.
   */
  protected readonly right = { section: PermissionSection.Applications, action: PermissionAction.Create };
  /**
   * An application_id of '15' gives the wizard route for 15. The value must be present, as
   * undefined would become NaN.
   */
  protected readonly link = computed(() => LandlordScreeningRoute.Wizard(Number(this.item().details['application_id'])));
}
