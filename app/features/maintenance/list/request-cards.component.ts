/*
 * Turns maintenance requests into rows that are ready to draw. The parent supplies the requests
 * and a function that tells, for each one, the person, the text in place of a missing person and
 * the actions; that is how one component serves several roles. All of it meets in a single
 * computed list, which is worked out again when the requests, the function, the lane setting or
 * the chat permission change.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { AvatarItem } from '@app/ui/display/avatar/avatar.component';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import { maintenanceEStatus } from '../api/maintenance-labels';
import { isRecurring } from '../api/maintenance-recurring';
import { MaintenanceRoute } from '../api/maintenance-route';
import { Priority } from '../api/maintenance-terms';
import { MaintenanceService } from '../api/maintenance.service';
import { HIDDEN } from '../shared/assigned-to';
import { MaintenanceApprovalIconComponent } from '../shared/maintenance-approval-icon.component';
import { RequestChatComponent } from '../shared/request-chat.component';
import { RequestPriorityComponent } from '../shared/request-priority.component';

/** What differs from role to role. */
export interface RequestCard {
  /** With whom the reader has to do. */
  person: AvatarItem | null | undefined;
  /** Stands in their place: "Unassigned". */
  nobody?: string;
  /**
   * In the order in which the menu is meant to show them.
   */
  actions: Action[];
}

/** Requests as rows. */
@Component({
  selector: 'request-cards',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    CardModule,
    EStatusComponent,
    MaintenanceApprovalIconComponent,
    MenuBtnIconDirective,
    RequestChatComponent,
    RequestPriorityComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    TooltipDirective,
  ],
  templateUrl: './request-cards.component.html',
  styleUrl: './request-cards.component.css',
})
export class RequestCardsComponent {
  readonly items = input.required<readonly MaintenanceRequest[]>();
  /**
   * Called once per request within the computed list, so signals it reads are tracked there too.
   * It should therefore only read and have no side effects.
   */
  readonly tell = input.required<(request: MaintenanceRequest) => RequestCard>();
  /** Then the property stands above the lane. */
  readonly isInLane = input(false, { transform: booleanAttribute });

  private readonly maintenanceService = inject(MaintenanceService);
  /**
   * A signal, so the chat appears or goes when the permission changes.
   */
  private readonly mayChat = permissionSignal({ section: PermissionSection.Messages, action: PermissionAction.View });
  protected readonly Priority = Priority;
  protected readonly viewLink = MaintenanceRoute.View;
  protected readonly statuses = maintenanceEStatus;
  /**
   * Copies each request and then overwrites or adds fields, so the request itself is not altered.
   * Approval shrinks from an object to its status, or to undefined where there is none. The
   * messenger check runs only for readers who may see messages.
   */
  protected readonly cards = computed(() =>
    this.items().map((request) => {
      const { approval, property, unit } = request;
      // Goes into the line of details as well. Number 12 at Maple Court with Ann gives "#12 ·
      // Maple Court · Ann". Without a person the third part is the hidden text if nobody equals
      // HIDDEN; any other text, such as "Unassigned", gives false and is filtered out together
      // with its separator.
      const { person, nobody, actions } = this.tell()(request);
      // Both property and unit can shape the name of the place; a request without a unit passes
      // undefined. An empty result drops out of the line of details.
      const place = PropertyHelper.getSwimlaneName(this.isInLane(), property, unit?.name);
      return {
        ...request,
        approval: approval?.status,
        person,
        nobody,
        actions,
        about: [`#${request.original_id}`, place, person?.name ?? (nobody === HIDDEN && HIDDEN)].filter(Boolean).join(' · '),
        isRecurring: isRecurring(request),
        hasChat: this.mayChat() && this.maintenanceService.isShowMessenger(request),
      };
    }),
  );
}
