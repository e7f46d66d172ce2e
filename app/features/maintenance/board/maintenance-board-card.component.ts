/*
 * Draws one request as a card for the boards of both roles. What it shows is derived by signals
 * from `item`, so a new request object refreshes the chat, the place and the link without any
 * method being called. What differs between the roles stays outside: the board passes `tell`, and
 * `card` holds its result for the present request.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { RemoveHtmlTagsPipe } from '@app/ui/services/text/remove-html-tags.pipe';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceService } from '../api/maintenance.service';
import type { RequestCard } from '../list/request-cards.component';
import { RequestChatComponent } from '../shared/request-chat.component';
import { RequestPriorityComponent } from '../shared/request-priority.component';

/** A request among others of its status. */
@Component({
  selector: 'maintenance-board-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    BadgeComponent,
    MenuBtnIconDirective,
    RemoveHtmlTagsPipe,
    RequestChatComponent,
    RequestPriorityComponent,
    RouterLinkDirective,
    TooltipDirective,
  ],
  templateUrl: './maintenance-board-card.component.html',
  styleUrl: './maintenance-board-card.component.css',
})
export class MaintenanceBoardCardComponent {
  readonly item = input.required<MaintenanceRequest>();
  /**
   * The boards pass this without its object, so it must not rely on being called as a method of
   * the action service.
   */
  readonly tell = input.required<(request: MaintenanceRequest) => RequestCard>();

  private readonly maintenanceService = inject(MaintenanceService);
  private readonly navigationService = inject(NavigationService);
  private readonly mayChat = permissionSignal({ section: PermissionSection.Messages, action: PermissionAction.View });
  protected readonly card = computed(() => this.tell()(this.item()));
  /**
   * Both must agree. Without the permission the service is not asked at all.
   */
  protected readonly hasChat = computed(() => this.mayChat() && this.maintenanceService.isShowMessenger(this.item()));
  /**
   * A request may have no unit; the helper then gets undefined for the unit's name.
   */
  protected readonly place = computed(() => PropertyHelper.getName(this.item().property, this.item().unit?.name));
  /**
   * Undefined when the navigation service does not report the route as open, so the template has
   * to cope with a card that leads nowhere.
   */
  protected readonly link = computed(() => {
    const route = MaintenanceRoute.View(this.item().id);
    return this.navigationService.isOpen({ route }) ? route : undefined;
  });
}
