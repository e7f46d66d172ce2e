/*
 * Sets up the landlord's page of applications: a ListPage object gets the columns, the filter, the
 * loading and the lanes, and the list-page component draws it. The template adds what is special
 * to this page, such as the navigation in the heading, the actions and a picker bound to the
 * control of the property_id filter.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { FiltersOf } from '@app/core/http/api-record';
import { Swimlane } from '@app/core/model/swimlane';
import { unitsWith } from '@app/features/properties/shared/units-with';
import { LeasingHeaderPageNavComponent } from '@app/features/listings/pickers/leasing-header-page-nav.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { HeaderPageSettingsComponent } from '@app/ui/lists/header/header-page-settings.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ApplicationEvent } from '../api/application-event';
import { ApplicationJsonApi } from '../api/application-json.api';
import { SettingsApplicationRoute } from '../api/settings-application-route';
import { ApplicationListActionsComponent } from './application-list-actions.component';
import { applicationTable } from './application-table';
import { listedApplicationQuery } from './listed-application';
import { type ListedApplicationRecord, landlordApplicationListFilter, toSentFilter } from './landlord-application-list.filter';

/** All who apply for one of the landlord’s homes. */
@Component({
  selector: 'landlord-application-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationListActionsComponent,
    HeaderPageSettingsComponent,
    LeasingHeaderPageNavComponent,
    ListPageModule,
    PropertyFilterElementComponent,
    ReactiveFormsModule,
  ],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <leasing-header-page-nav listHeading [title]="heading" />
      @if (!isMobile()) {
        <header-page-settings [route]="settingsLink" />
      }
      <ng-template listActions><application-list-actions /></ng-template>
      <ng-template filterContent="property_id" let-control>
        <property-unit-filter-select type="multiple" [formControl]="control" />
      </ng-template>
    </list-page>
  `,
})
export class LandlordApplicationListComponent {
  private readonly applicationApi = inject(ApplicationJsonApi);

  /**
   * A signal, so the link to the settings comes and goes with the size of the screen; phones don't
   * have it.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly heading = $localize`Applications`;
  protected readonly settingsLink = SettingsApplicationRoute.Fee;
  protected readonly texts = {
    icon: 'ri-file-list-2-line',
    empty: $localize`No applications`,
    description: $localize`There are no applications on this page.`,
    next: $localize`Invite people to apply, or fill in an application for somebody who stands beside you.`,
    failed: $localize`The applications could not be loaded`,
  };

  /**
   * Has to be created in a field or the constructor, because applicationTable() calls inject().
   * The spread keeps the shared columns, link and actions and adds an alignId for this page.
   */
  protected readonly list = new ListPage({
    table: { ...applicationTable(), alignId: 'applications' },
    filter: landlordApplicationListFilter,
    take: 12,
    follows: ApplicationEvent.Changed,
    // The filter is taken out of the query because it has to go through toSentFilter first. The
    // order of the spreads matters: what the page asks for replaces equal keys of
    // listedApplicationQuery, and the converted filter comes last, so neither can override it. The
    // lanes below convert their filter with the same function, which keeps both requests in step.
    load: ({ filter, ...query }) => this.applicationApi.getList({ ...listedApplicationQuery, ...query, filter: toSentFilter(filter) }),
    lanes: {
      key: Swimlane.Application,
      by: unitsWith('applications', (filter: FiltersOf<ListedApplicationRecord>) => toSentFilter(filter)),
      // Applications are sorted into lanes by the id of their unit; one without a unit gives
      // undefined.
      laneOf: ({ unit }) => unit?.id,
      noun: { single: $localize`Application`, plural: $localize`Applications` },
    },
  });
}
