/*
 * Shows two links to the same maintenance request that differ only in a query parameter,
 * assign_modal or job_request_modal. The component sends nothing itself: the choice travels with
 * the navigation, and both links depend on the right to edit work orders.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { FeedItem } from '../../api/feed-item';

/** Who shall do it: somebody from the address book, or somebody to be found. */
@Component({
  selector: 'maintenance-feed-request-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <a *permissionTooltip="right" btn-default i18n size="sm" [queryParams]="{ assign_modal: 1 }" [routerLink]="link()">Assign SP</a>
    <a *permissionTooltip="right" btn i18n size="sm" [queryParams]="{ job_request_modal: 1 }" [routerLink]="link()">Find a SP</a>
  `,
  styleUrl: '../../shared/feed-buttons.css',
})
export class MaintenanceFeedRequestActionsComponent {
  readonly item = input.required<FeedItem>();
  /**
   * Optional, since a click only navigates and gives the feed no answer.
   */
  readonly answered = input<() => void>();

  /**
   * Handed to the permissionTooltip directive of both links, so they ask for the same right.
   */
  protected readonly right = { section: PermissionSection.Workorders, action: PermissionAction.Edit };
  /**
   * Follows the item input. The details must hold maintenance_request_id, as Number() turns a
   * missing value into NaN.
   */
  protected readonly link = computed(() => MaintenanceRoute.View(Number(this.item().details['maintenance_request_id'])));
}
