/*
 * Lists tenants who are contacts of a landlord but have no account. `ListPage` hands its query to
 * `UserContactsApi`, which adds the restriction to such tenants, and each row shows the tenant
 * next to the user who keeps them. The tabs of `tenant-display` lead between this list and that of
 * registered tenants.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import type { UserClientItem, UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { UserRowService } from '../api/user-row.service';
import { staffRoleLabel } from '../api/user-state-labels';
import { TenantDisplayComponent } from '../list/tenant-display.component';
import { UserHeaderPageNavComponent } from '../list/user-header-page-nav.component';
import { notRegisteredFilter } from './contacts.filters';
import { UserContactsApi } from './user-contacts.api';

/** Tenants whom only their landlords know. */
@Component({
  selector: 'not-registered-tenants',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, TenantDisplayComponent, UserHeaderPageNavComponent],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <user-header-page-nav listHeading [title]="heading" />
      <tenant-display listPages />
    </list-page>
  `,
})
export class NotRegisteredComponent {
  private readonly userContactsApi = inject(UserContactsApi);
  private readonly userRowService = inject(UserRowService);

  /**
   * The same heading as on the list of registered tenants, since the two are tabs of one page.
   */
  protected readonly heading = userRolePluralI18n[UserRole.Tenant];
  protected readonly texts = {
    icon: 'ri-user-unfollow-line',
    empty: $localize`No tenants`,
    description: $localize`All tenants of landlords have an account.`,
    failed: $localize`The tenants could not be loaded`,
  };
  protected readonly list = new ListPage<UserClientItem, UserClientRecord>({
    filter: notRegisteredFilter,
    take: 12,
    // The query goes on whole; `NotRegisteredTenantQuery` then sets the fields and relations that
    // the columns below read.
    load: (query) => this.userContactsApi.getNotRegistered(query),
    table: {
      columns: [
        { title: $localize`Tenant`, person: (tenant) => tenant, sort: 'name' },
        { title: $localize`Kept by`, text: ({ user }) => user && staffRoleLabel(user) },
        {
          title: $localize`Name`,
          // `user` is whoever keeps the contact, not the tenant. Their name is shown even when the
          // link is null because their organization may not be viewed.
          link: ({ user }) => user && { text: user.name, to: this.userRowService.link(user) },
          // It rests on the same check as the link, so the explanation appears just where the link
          // is null.
          tooltip: ({ user }) => user && this.userRowService.tooltip(user),
        },
      ],
    },
  });
}
