import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { CardMessageComponent } from '@app/ui/display/cards/card-message.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { MaintenanceRequest } from '../api/maintenance';

const roles = [UserClientRole.Tenant, UserClientRole.Professional].map((role) => userClientRoleI18n[role]).join('/');
const NO_THREAD = $localize`To start a chat within this request, make sure the lease is active, and maintenance request is shared with assigned ${roles}:roles:.`;

/** The way to what is said about the request, or why there is none. */
@Component({
  selector: 'request-chat',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CardMessageComponent, RouterLinkDirective, TooltipDirective],
  template: `
    @let thread = item().thread;
    <span data-test="maintenance-messages-tooltip" [tooltip]="refusal()" [tooltipDisabled]="!refusal()">
      @if (isIcon() || isMobile()) {
        <card-message
          data-test="maintenance-messages"
          [channelName]="channel"
          [clientId]="item().id"
          [disabled]="!!refusal()"
          [newMessages]="thread?.meta?.unread_messages_count"
          [threadId]="thread?.id"
        />
      } @else {
        <a
          btn-default
          data-test="maintenance-messages"
          [class.has-news]="thread?.meta?.unread_messages_count"
          [disabled]="!!refusal()"
          [queryParams]="{ clientId: item().id, channel, threadId: thread?.id }"
          [routerLink]="messages"
          ><ng-container i18n>Chat</ng-container> <i aria-hidden="true" class="ri-chat-3-line"></i
        ></a>
      }
    </span>
  `,
  styles: `
    span {
      display: inline-flex;
    }

    i {
      position: relative;
      font-size: 18px;
      font-weight: 400;
    }

    .has-news i::after {
      position: absolute;
      right: -2px;
      bottom: -2px;
      width: 8px;
      height: 8px;
      border: 1px solid var(--surface);
      border-radius: 50%;
      background: var(--danger);
      content: '';
    }
  `,
})
export class RequestChatComponent {
  readonly item = input.required<Pick<MaintenanceRequest, 'id' | 'thread'>>();
  /** On cards. */
  readonly isIcon = input(false, { transform: booleanAttribute });

  private readonly permissionService = inject(PermissionService);
  protected readonly channel = MessengerChannelName.Workorders;
  protected readonly messages = MessengerRoute.List;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly refusal = computed(() => {
    if (!this.permissionService.hasPermission(PermissionSection.Messages)) return PERMISSION_TOOLTIP;
    return this.item().thread ? undefined : NO_THREAD;
  });
}
