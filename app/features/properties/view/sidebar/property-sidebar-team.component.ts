/*
 * Shows the members assigned to a property and lets a landlord change them. The list comes from
 * the property input but is held in a writable linked signal. Editing fetches the team, hands it
 * to the editing action together with the current members, and writes the returned admins into
 * that signal, so the new list shows without the property being fetched again.
 */
import { ChangeDetectionStrategy, Component, inject, input, linkedSignal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { type AssignedMember, TeamManagementActionService } from '@app/features/team/api/team-management-action.service';
import { TeamManagementApi } from '@app/features/team/api/team-management.api';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AvatarMenuComponent } from '@app/ui/display/avatar/avatar-menu.component';
import { AvatarBorderDirective, AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuAvatarItemDirective, MenuAvatarTextDirective } from '@app/ui/display/menu/menu-avatar-item.directive';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { firstValueFrom } from 'rxjs';
import type { Property } from '../../api/property';

/** As many stand beside each other. */
const IN_ROW = 4;

/** Who works with the property. The landlord decides it. */
@Component({
  selector: 'property-sidebar-team',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarBorderDirective,
    AvatarComponent,
    AvatarListDirective,
    AvatarMenuComponent,
    BtnDefaultDirective,
    MenuAvatarItemDirective,
    MenuAvatarTextDirective,
    PanelMainPlaceholderComponent,
  ],
  template: `
    <h2><i aria-hidden="true" class="ri-team-line"></i> <ng-container i18n>Assigned team</ng-container></h2>
    @if (members().length) {
      <avatar-list>
        @for (member of members().slice(0, IN_ROW); track member.id) {
          <avatar avatarBorder data-test="assigned-member" [item]="member" [title]="member.name" />
        }
        @if (members().length > IN_ROW) {
          <avatar-menu>
            @for (member of members().slice(IN_ROW); track member.id) {
              <menu-avatar-item>
                <avatar size="sm" [item]="member" /><menu-avatar-text>{{ member.name }}</menu-avatar-text>
              </menu-avatar-item>
            }
          </avatar-menu>
        }
      </avatar-list>
    } @else {
      <panel-main-placeholder i18n>No members assigned</panel-main-placeholder>
    }
    @if (isLandlord()) {
      <button btn-default color="warning" data-test="assign-team-member" size="sm" type="button" (click)="edit()">
        @if (members().length) {
          <ng-container i18n>Edit</ng-container>
        } @else {
          <ng-container i18n>Assign</ng-container>
        }
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-4) var(--space-5) var(--space-5);
      border-top: 1px solid var(--line);
    }

    h2 {
      display: flex;
      grid-column: 1 / -1;
      gap: var(--space-2);
      color: var(--ink);
      font-size: var(--text-md);
      font-weight: 620;
    }

    i {
      color: var(--muted);
      font-weight: 400;
    }

    p {
      color: var(--muted);
    }
  `,
})
export class PropertySidebarTeamComponent {
  readonly property = input.required<Pick<Property, 'id' | 'name' | 'assignedAdmins'>>();

  private readonly teamManagementActionService = inject(TeamManagementActionService);
  private readonly teamManagementApi = inject(TeamManagementApi);
  private readonly userService = inject(UserService);

  /**
   * A template reads the members of its class, not the constants of its module, hence the copy.
   * With six members, `slice(0, 4)` fills the row and `slice(4)` puts two into the menu; with
   * exactly four no menu is rendered.
   */
  protected readonly IN_ROW = IN_ROW;
  protected readonly isLandlord = () => this.userService.isLandlord();
  /** Those of another property come with it. */
  protected readonly members = linkedSignal((): readonly AssignedMember[] => this.property().assignedAdmins ?? []);

  protected async edit(): Promise<void> {
    // Read before the first await, because the input can move on to another property while the
    // request or the editor is pending. The edit keeps the id and name it began with.
    const { id, name } = this.property();
    // A failed request becomes undefined, so the method ends without opening the editor and
    // without a rejection left over from the click. An empty array would still be truthy and go
    // on.
    const team = await firstValueFrom(this.teamManagementApi.list()).catch(() => undefined);
    // `saved` is falsy when the team didn't load or when the action returned nothing; in both
    // cases the members stay as they are.
    const saved = team && (await this.teamManagementActionService.editProperty({ id, name, assignedAdmins: this.members() }, team));
    // The signal belongs to whichever property is shown now. If the edit began on property 7 and
    // the input has since moved to 9, the admins of 7 must not be written under 9, so the result
    // is dropped here. A value that is set lasts until the input changes, when the list is derived
    // from `assignedAdmins` again.
    if (saved && this.property().id === id) this.members.set(saved.admins);
  }
}
