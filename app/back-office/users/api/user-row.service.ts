/*
 * Decides whether a table row leads to a user's page, by one check of the user's organization.
 * `link` and `tooltip` answer in opposite ways: a row has either an address or the text that says
 * why there is none.
 */
import { Injectable, inject } from '@angular/core';
import { CompanyPermissionService } from '@app/back-office/shell/api/company-permission.service';
import type { User } from '@app/core/user/user';
import { UserProfileRoute } from './user-profile-route';

type ListedUser = Pick<User<number | string>, 'id' | 'organization' | 'role'>;

/** Rows of tables that lead to a user: `link` and `tooltip` of their columns. */
@Injectable({ providedIn: 'root' })
export class UserRowService {
  private readonly companyPermissionService = inject(CompanyPermissionService);

  /**
   * A user without a role goes under the 'all' segment.
   */
  readonly link = (user: ListedUser): string | null => (this.isOpen(user) ? UserProfileRoute.Stats(user.role ?? 'all', user.id) : null);

  readonly tooltip = (user: ListedUser): string | null =>
    this.isOpen(user) ? null : $localize`Access restricted. This user is registered with other organization`;

  private isOpen({ organization }: ListedUser): boolean {
    return this.companyPermissionService.canViewProfile(organization);
  }
}
