/*
 * Draws one tenant as a card with avatar, name link, menu and a line about the lease. The item and
 * two flags come in as inputs; the link and the lease line are computed from them, the latter by
 * TenantListHelper, so they are worked out again only when an input changes.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TenantRoute } from '../../contact/api/contact-route';
import type { UserClientItem } from '../../contact/api/user-client';
import { ContactMessageComponent } from '../../contact/shared/contact-message.component';
import { TenantActionComponent } from '../shared/tenant-action.component';
import { TenantListHelper } from './tenant-list.helper';

/**
 * archived_at decides much of the card. Once it is set, the badge shows, and both contact-message
 * and the connection status go; the action menu stays in both cases.
 */
@Component({
  selector: 'tenant-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CardConnectionComponent,
    CardModule,
    ContactMessageComponent,
    MenuBtnIconDirective,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    TenantActionComponent,
  ],
  template: `
    @let tenant = item();
    <card [align]="isRow() ? 'horizontal' : 'column'">
      @if (tenant.archived_at) {
        <card-header-left><badge color="default" data-test="archived" i18n>Archived</badge></card-header-left>
      }
      <card-header-right>
        @if (!tenant.archived_at) {
          <contact-message channel="tenant" [contact]="tenant" />
        }
        <tenant-action [item]="tenant"><button menuBtnIcon type="button"></button></tenant-action>
      </card-header-right>
      <card-avatar><short-info-avatar [item]="tenant" [size]="isRow() ? 'md' : 'xl'" /></card-avatar>
      <card-title-group>
        <card-title>
          <a cardLink data-test="tenant-name" [routerLink]="link()">{{ tenant.name }}</a>
        </card-title>
        @if (!tenant.archived_at) {
          <card-connection [status]="tenant.status" />
        }
      </card-title-group>
      <card-description data-test="lease-info">{{ place() }}</card-description>
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class TenantListCardComponent {
  readonly item = input.required<UserClientItem>();
  /** Then the property stands above the lane. */
  readonly isSwimlane = input(false, { transform: booleanAttribute });
  /**
   * Changes the layout alone: horizontal with an md avatar, otherwise a column with an xl one. As
   * with isSwimlane, booleanAttribute makes the bare attribute count as true.
   */
  readonly isRow = input(false, { transform: booleanAttribute });

  protected readonly link = computed(() => TenantRoute.View(this.item().id));
  /**
   * For a single lease in a lane this leaves out the property, as in Unit 4B in place of Maple
   * Court, Unit 4B. Several leases give the same text either way.
   */
  protected readonly place = computed(() => TenantListHelper.getLeaseInfo(this.item(), this.isSwimlane()));
}
