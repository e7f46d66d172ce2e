/*
 * Shows tenants as a table. The rows come in as an input and the markup stands in a template of
 * its own; two small functions give that template a tenant's link and lease text.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import {
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { TenantRoute } from '../../contact/api/contact-route';
import type { UserClientItem } from '../../contact/api/user-client';
import { ContactMessageComponent } from '../../contact/shared/contact-message.component';
import { TenantActionComponent } from '../shared/tenant-action.component';
import { TenantListHelper } from './tenant-list.helper';

/**
 * The second table-info-title rule has to follow the shared one: they are equally specific, so the
 * later gap, space-2, wins over space-3.
 */
@Component({
  selector: 'tenant-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CardConnectionComponent,
    ContactMessageComponent,
    PhoneComponent,
    ShortInfoAvatarComponent,
    TableCellAlignDirective,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
    TableSubtitleDirective,
    TenantActionComponent,
  ],
  templateUrl: './tenant-list-table.component.html',
  styles: `
    .tenant,
    table-info-title {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    table-info-title {
      gap: var(--space-2);
    }

    .tools {
      white-space: nowrap;
    }
  `,
})
export class TenantListTableComponent {
  readonly tenants = input.required<readonly UserClientItem[]>();

  /**
   * Wrapped in a member, since a template cannot reach what the module imports.
   */
  protected readonly viewLink = (id: string) => TenantRoute.View(id);
  /**
   * Passes no lane flag, so getLeaseInfo falls back to false and the property is named: Maple
   * Court, Unit 4B.
   */
  protected readonly place = (tenant: UserClientItem) => TenantListHelper.getLeaseInfo(tenant);
}
