/*
 * Draws the title of a user list together with links to the lists of the other roles. The page
 * gives the title; the links are the same wherever it is used.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { UserProfileRoute } from '../api/user-profile-route';

/**
 * Landlord admins are left out, as `List` would give them the same address as landlords.
 */
const roles = ['all', UserRole.Landlord, UserRole.Tenant, UserRole.Owner, UserRole.Professional] as const;

/** The title of a list of users, which leads to those of the other roles. */
@Component({
  selector: 'user-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent],
  template: '<header-page-nav [pages]="pages" [title]="title()" />',
})
export class UserHeaderPageNavComponent {
  readonly title = input.required<string>();

  protected readonly pages = roles.map((role) => ({ label: userRolePluralI18n[role], route: UserProfileRoute.List(role) }));
}
