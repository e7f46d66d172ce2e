/*
 * Lists the requests for custom domains, twelve to a page, with the landlord, the present site,
 * the wanted domain and the status. The list page passes its query to load, which adds a fixed
 * order and the user data that the columns need. Both site columns are drawn by the site link
 * component from a computed address. What can be done with a row is left to the domain actions
 * service, which looks at its status.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { SiteUrlService } from '@app/core/links/site-url.service';
import type { DomainRequest, DomainRequestRecord } from '@app/features/website/api/domain-request';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { Company } from '@frontend/global/company/company';
import { DomainRequestApi, domainEStatus } from '../api/domain-request.api';
import { DomainActionsService } from './domain-actions.service';
import { domainRequestFilter } from './domain-request.filter';
import { SiteLinkComponent } from './site-link.component';

/** Landlords who want their site at a domain of their own. */
@Component({
  selector: 'domain-request-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Domain requests" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class DomainRequestListComponent {
  private readonly domainActionsService = inject(DomainActionsService);
  private readonly domainRequestApi = inject(DomainRequestApi);
  private readonly siteUrlService = inject(SiteUrlService);

  protected readonly texts = {
    icon: 'ri-global-line',
    empty: $localize`No domain requests`,
    description: $localize`There are no domain requests on this page.`,
    failed: $localize`The domain requests could not be loaded`,
  };
  /**
   * The subdomain column builds the address from the host of the user's company and the subdomain.
   * It uses || rather than ??, so an empty subdomain falls back as well: a user with id 42 and
   * none gets listings42.
   */
  protected readonly list = new ListPage<DomainRequest, DomainRequestRecord>({
    filter: domainRequestFilter,
    take: 12,
    // The fixed parts come after the query and override entries of the same name, so rows stay in
    // descending order of id whatever the query says. A column that needs another field of the
    // user has to have it added to fields.
    load: (query) =>
      this.domainRequestApi.getList({
        ...query,
        sort: ['-id'],
        include: ['user', 'user.avatar'],
        fields: { user: ['role', 'email', 'name', 'organization', 'subdomain'] },
      }),
    table: {
      columns: [
        { title: $localize`Landlord`, person: ({ user }) => user, note: ({ user }) => user.email, width: '3fr' },
        {
          title: $localize`Subdomain`,
          cell: drawnBy(SiteLinkComponent, ({ user }: DomainRequest) => ({
            url: this.siteUrlService.getPublicUrl(
              window.company.config.hosts[Company.getIdFromUserOrDefault(user)],
              user.subdomain || `listings${user.id}`,
            ),
          })),
          width: '3fr',
        },
        {
          title: $localize`Custom domain`,
          key: 'domain',
          cell: drawnBy(SiteLinkComponent, ({ domain }: DomainRequest) => ({ url: `https://${domain}` })),
          width: '3fr',
        },
        { title: $localize`Status`, status: ({ status }) => status, options: domainEStatus },
      ],
      // A row leads to the profile of the landlord, not to the request. The path depends on the
      // role, which is why role is among the requested fields and is asserted here.
      link: ({ user }) => UserProfileRoute.Stats(user.role!, user.id),
      // Asked with the request itself, so the entries follow the status of that row.
      actions: (request) => this.domainActionsService.actionsFor(request),
    },
  });
}
