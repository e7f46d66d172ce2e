/*
 * The page of screenings: a heading, a button to start a new one and a list described by a single
 * ListPage object. That object holds the filter, the loading, the columns, the row links and
 * actions and the settings for lanes, while the list-page component in the template draws them.
 * The filter picked on the page passes through toSentFilter both for the plain list and for the
 * lanes, so the two views select by the same rule.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { LeasingHeaderPageNavComponent } from '@app/features/listings/pickers/leasing-header-page-nav.component';
import { unitsWith } from '@app/features/properties/shared/units-with';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ScreeningActionService } from '../api/screening-action.service';
import { screeningPackageI18n } from '../api/screening-package-labels';
import { ScreeningRequestQuery } from '../api/screening-request-query';
import { LandlordScreeningRoute, ScreeningRoute } from '../api/screening-route';
import { screeningStatusWithExpiredEStatus } from '../api/screening-status-labels';
import { ScreeningStatusHelper } from '../api/screening-status.helper';
import { ScreeningApi } from '../api/screening.api';
import { ScreeningStatusWithExpiredPipe } from '../api/screening.pipes';
import { type ListedScreeningRecord, screeningListFilter, toSentFilter } from './screening-list.filter';

/**
 * The heading is bound twice: once for the list page itself and once as the title of the
 * navigation placed in its heading slot.
 */
@Component({
  selector: 'screening-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeasingHeaderPageNavComponent, ListPageModule, RouterLinkDirective],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <leasing-header-page-nav listHeading [title]="heading" />
      <ng-template listActions>
        <a *permissionTooltip="right" btn data-test="screen-a-tenant" i18n icon="ri-add-line" [routerLink]="wizard">Screen tenant</a>
      </ng-template>
    </list-page>
  `,
})
export class ScreeningListComponent {
  private readonly screeningActionService = inject(ScreeningActionService);
  private readonly screeningApi = inject(ScreeningApi);

  protected readonly heading = $localize`Screenings`;
  protected readonly texts = {
    icon: 'ri-shield-user-line',
    empty: $localize`No screenings`,
    description: $localize`There are no screenings on this page`,
    next: $localize`A report tells of credit, evictions and offenses, before somebody moves in.`,
    failed: $localize`The screenings could not be loaded`,
  };
  /**
   * Handed to permissionTooltip on the button in the template. Starting a screening is tied to the
   * right to create applications, not to a right of its own.
   */
  protected readonly right = { section: PermissionSection.Applications, action: PermissionAction.Create };
  protected readonly wizard = LandlordScreeningRoute.Wizard();

  /**
   * The callbacks below are arrow functions, so this stays the component when the list calls them
   * later. The injected services are declared above, as fields are set in the order they are
   * written.
   */
  protected readonly list = new ListPage({
    filter: screeningListFilter,
    take: 12,
    follows: ApplicationEvent.Changed,
    // The order of the spreads matters: what the list asks for overrides the defaults of
    // ScreeningRequestQuery.list. The filter is taken out of the query and set last, so that the
    // converted one is sent and not the names picked on the page.
    load: ({ filter, ...query }) => this.screeningApi.getList({ ...ScreeningRequestQuery.list, ...query, filter: toSentFilter(filter) }),
    table: {
      columns: [
        {
          title: $localize`Status`,
          key: 'table-status',
          status: ScreeningStatusWithExpiredPipe.getStatus,
          options: screeningStatusWithExpiredEStatus,
          // Gets the request, not the status shown beside it, so it derives the status again. For
          // a Ready request whose date has passed, badge and tooltip then both speak of Expired.
          tooltip: (screening) => ScreeningStatusHelper.getTooltip(ScreeningStatusWithExpiredPipe.getStatus(screening)),
          width: '180px',
          card: 'line',
        },
        {
          title: $localize`Applicant`,
          key: 'profile-name',
          // Calls the static function behind the userName pipe, since a column is described in
          // code and not in a template.
          person: ({ application }) => ({ name: UserNamePipe.getName(application.profile.name) }),
        },
        { title: $localize`Type`, key: 'package-type', text: ({ package_type }) => screeningPackageI18n[package_type], card: 'note' },
        { title: $localize`Requested on`, key: 'created-at', day: ({ created_at }) => created_at, card: 'end' },
        { title: $localize`Expires on`, key: 'expires-at', day: ({ expires_at }) => expires_at, card: 'none' },
        {
          title: $localize`Application`,
          key: 'application',
          // The id of the application serves as both the text and the target of the link.
          link: ({ application_id: id }) => ({ text: id, to: ApplicationRoute.View(id) }),
          width: '110px',
          card: 'none',
        },
      ],
      // Opens the screening; the link of the application column leads elsewhere, to the
      // application the screening belongs to.
      link: ({ id, application_id }) => ScreeningRoute.View(id, application_id),
      // Asked per row with the full request, from the same service that the card and the table
      // use, so a screening offers the same actions in all three.
      actions: (screening) => this.screeningActionService.actionsFor(screening),
    },
    lanes: {
      key: Swimlane.Screening,
      by: unitsWith('screenings', (filter: FiltersOf<ListedScreeningRecord>) => toSentFilter(filter)),
      noun: { single: $localize`Screening`, plural: $localize`Screenings` },
    },
  });
}
