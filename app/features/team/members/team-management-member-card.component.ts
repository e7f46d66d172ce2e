/*
 * Shows one team member as a card with an Active or Invited badge, contact data, an action menu
 * and a permissions button. The card changes nothing itself: the menu and the button hand the
 * member to `TeamMemberActionService`, which opens the dialogs and updates the store. The parent
 * passes the member in through `item`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { CardModule } from '@app/ui/display/cards/card.module';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { TeamMember } from '../api/team-member';
import { TeamMemberActionService } from './team-member-action.service';

/**
 * Permissions can be reached in two ways, from the menu and from the footer button. Both end in
 * `editPermissions` of the service, so a change there serves both.
 */
@Component({
  selector: 'team-management-member-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, AvatarComponent, BadgeComponent, BtnDefaultDirective, CardModule, MenuBtnIconDirective, PhoneComponent],
  template: `
    @let member = item();
    <card [align]="isMobile() ? 'horizontal' : 'column'" [attr.data-test]="member.name">
      <card-header-left>
        @if (member.is_confirmed) {
          <badge color="primary" data-test="status" i18n>Active</badge>
        } @else {
          <badge color="info" data-test="status" i18n>Invited</badge>
        }
      </card-header-left>
      <card-header-right>
        <action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
      </card-header-right>
      <card-avatar><avatar size="lg" [item]="member" /></card-avatar>
      <card-title>{{ member.name }}</card-title>
      <card-description>{{ member.email }}</card-description>
      @if (member.phone; as phone) {
        <card-extra-content><phone [value]="phone" /></card-extra-content>
      }
      <card-footer>
        <button
          btn-default
          color="neutral"
          data-test="edit-permissions"
          i18n
          size="sm"
          type="button"
          (click)="service.editPermissions(member)"
        >
          Permissions
        </button>
      </card-footer>
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class TeamManagementMemberCardComponent {
  /**
   * Reading a required input before it is bound throws. It is therefore read in the template and
   * inside a computed, not directly in a field initializer.
   */
  readonly item = input.required<TeamMember>();

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly service = inject(TeamMemberActionService);
  /**
   * Computed lazily, so it first runs after `item` is set. It runs again when `item` gets a new
   * object: a member who has confirmed in the meantime loses the entry for resending the
   * invitation.
   */
  protected readonly actions = computed(() => this.service.actionsFor(this.item()));
}
