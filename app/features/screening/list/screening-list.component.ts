import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { LeasingHeaderPageNavComponent } from '@app/features/listings/pickers/leasing-header-page-nav.component';
import { unitsWith } from '@app/features/properties/shared/units-with';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ScreeningRequestQuery } from '../api/screening-request-query';
import { LandlordScreeningRoute } from '../api/screening-route';
import { ScreeningApi } from '../api/screening.api';
import { ScreeningListCardComponent } from './screening-list-card.component';
import { ScreeningListTableComponent } from './screening-list-table.component';
import { type ListedScreeningRecord, screeningListFilter, toSentFilter } from './screening-list.filter';

@Component({
  selector: 'screening-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeasingHeaderPageNavComponent, ListPageModule, RouterLinkDirective, ScreeningListCardComponent, ScreeningListTableComponent],
  template: `
    <list-page [heading]="heading" [isTable]="!isMobile()" [texts]="texts">
      <leasing-header-page-nav listHeading [title]="heading" />
      <ng-template listActions>
        <a *permissionTooltip="right" btn data-test="screen-a-tenant" i18n icon="ri-add-line" [routerLink]="wizard">Screen tenant</a>
      </ng-template>
      <ng-template let-isInLane="isInLane" let-screenings [listRows]="list">
        @if (isMobile() || isInLane) {
          <div class="card-rows">
            @for (item of screenings; track item.id) {
              <screening-list-card data-test="screening-record" [item]="item" />
            }
          </div>
        } @else {
          <screening-list-table [collection]="screenings" />
        }
      </ng-template>
    </list-page>
  `,
})
export class ScreeningListComponent {
  private readonly screeningApi = inject(ScreeningApi);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly heading = $localize`Screenings`;
  protected readonly texts = {
    icon: 'ri-shield-user-line',
    empty: $localize`No screenings`,
    description: $localize`There are no screenings on this page`,
    next: $localize`A report tells of credit, evictions and offenses, before somebody moves in.`,
    failed: $localize`The screenings could not be loaded`,
  };
  protected readonly right = { section: PermissionSection.Applications, action: PermissionAction.Create };
  protected readonly wizard = LandlordScreeningRoute.Wizard();

  protected readonly list = new ListPage({
    filter: screeningListFilter,
    take: 12,
    follows: ApplicationEvent.Changed,
    load: ({ filter, ...query }) => this.screeningApi.getList({ ...ScreeningRequestQuery.list, ...query, filter: toSentFilter(filter) }),
    lanes: {
      key: Swimlane.Screening,
      by: unitsWith('screenings', (filter: FiltersOf<ListedScreeningRecord>) => toSentFilter(filter)),
      noun: { single: $localize`Screening`, plural: $localize`Screenings` },
    },
  });
}
