import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { InspectionEvent } from '../api/inspection-event';
import { InspectionItemListQuery } from '../api/inspection-query';
import { InspectionItemApi } from '../api/inspection.api';
import { InspectionHelper } from '../api/inspection.helper';
import { HomeInspectionBannerComponent } from './home-inspection-banner.component';
import { HomeInspectionComponent } from './home-inspection.component';

/** Stands on the home page of tenants as long as that has no sections of its own. */
@Component({
  selector: 'home-inspection-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeInspectionBannerComponent, HomeInspectionComponent],
  template: `
    @if (!list.isEmpty()) {
      @for (item of waiting(); track item.id) {
        <home-inspection-banner [item]="item" />
      }
      <home-inspection [list]="list" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      margin-top: var(--space-4);
    }
  `,
})
export class HomeInspectionPieceComponent {
  private readonly inspectionItemApi = inject(InspectionItemApi);
  protected readonly list = new ListPage({
    follows: InspectionEvent.Changed,
    load: ({ custom }) => this.inspectionItemApi.getList(new InspectionItemListQuery({ custom })),
  });
  protected readonly waiting = computed(() =>
    (this.list.items() ?? []).filter(({ status, type }) => InspectionHelper.isPending(status) && InspectionHelper.isMoveIn(type)),
  );
}
