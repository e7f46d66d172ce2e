/*
 * Lists the contacts of one landlord, who is named by the id in the address, while the role there
 * picks the kind of contacts. The heading, the tabs and the requests all come from these two
 * parameters. `ListPage` calls `load` with the chosen filters, and the rows lead to the account
 * behind a contact where there is one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRole } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { UIRouter } from '@uirouter/core';
import { UserProfileRoute } from '../api/user-profile-route';
import { UserRowService } from '../api/user-row.service';
import { connectionsFilter } from './contacts.filters';
import { type ConnectedContact, UserContactsApi } from './user-contacts.api';

/**
 * The kinds that get a tab, in the order shown.
 */
const roles = [UserRole.Tenant, UserRole.Owner, UserRole.Professional] as const;

/** The address book of a landlord, one kind of contacts at a time. */
@Component({
  selector: 'user-connections',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent, ListPageModule],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <header-page-nav listHeading [pages]="pages" [title]="heading" />
    </list-page>
  `,
})
export class ConnectionsComponent {
  private readonly userContactsApi = inject(UserContactsApi);
  private readonly userRowService = inject(UserRowService);
  /**
   * The type names only Tenant, yet the tabs lead here with Owner and Professional too. It is a
   * cast, so nothing checks the values at run time.
   */
  private readonly params = inject(UIRouter).globals.params as unknown as { id: string; role: UserRole.Tenant };

  protected readonly heading = userRolePluralI18n[this.params.role];
  /**
   * Each tab keeps the landlord's id and changes only the role: for landlord 7 they are the
   * tenants, the owners and the professionals of 7.
   */
  protected readonly pages = roles.map((role) => ({
    label: userRolePluralI18n[role],
    route: UserProfileRoute.Connections(role, this.params.id),
  }));
  protected readonly texts = {
    icon: 'ri-contacts-book-line',
    empty: $localize`No contacts`,
    description: $localize`This landlord has no contacts of this kind.`,
    failed: $localize`The contacts could not be loaded`,
  };
  protected readonly list = new ListPage<ConnectedContact>({
    filter: connectionsFilter,
    take: 12,
    // The role is spread last, so no filter can replace the one from the address.
    load: ({ filter, custom }) => this.userContactsApi.getConnections(this.params.id, { ...filter, ...custom, role: this.params.role }),
    table: {
      columns: [
        { title: $localize`Contact`, person: ({ name }) => ({ name }), note: ({ email }) => email },
        {
          title: $localize`Phone`,
          cell: drawnBy(PhoneComponent, ({ phone }: ConnectedContact) => (phone ? { value: phone } : null)),
          width: '156px',
        },
        {
          title: $localize`Connection`,
          // The column needs a key of `options`, hence the boolean is turned into one of two
          // words.
          status: ({ is_connected }) => (is_connected ? 'connected' : 'not'),
          options: {
            connected: { text: $localize`Connected`, color: 'primary' },
            not: { text: $localize`Not connected`, color: 'inactive' },
          },
        },
      ],
      // A contact with no account behind it has `user` null and gets no link. The others still
      // have to pass the organization check of `UserRowService`.
      link: ({ user }) => user && this.userRowService.link(user),
    },
  });

  constructor() {
    // The id is the landlord's and not a contact's, so the crumb names the Landlord role itself
    // instead of taking `params.role`.
    inject(BreadcrumbService).addLinkCrumb($localize`Landlord`, UserProfileRoute.Stats(UserRole.Landlord, this.params.id));
  }
}
