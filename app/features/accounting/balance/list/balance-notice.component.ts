/*
 * Draws the link that opens the notice screen for one tenant, whose id travels as the query
 * parameter "tenant_id". Whether a notice is possible isn't checked here: the list creates this
 * cell only for a sole client whom canGetNotice accepts.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { NoticeRoute } from '@app/features/leases/api/notice-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';

/** Reminds somebody who owes alone. */
@Component({
  selector: 'balance-notice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <a *permissionTooltip="right" data-test="send-notice" i18n link [queryParams]="{ tenant_id: tenantId() }" [routerLink]="path">
      Send notice
    </a>
  `,
})
export class BalanceNoticeComponent {
  readonly tenantId = input.required<number | string>();

  protected readonly path = NoticeRoute.Send;
  /**
   * Editing leases, not accounting, is what counts. Without that right the link stays visible but
   * disabled.
   */
  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
}
