/*
 * Lists the reports as cards or as a table, and can split them into lanes by type. The plain list
 * and the lanes both draw on `load`, which asks the host, sorts by name and narrows by type;
 * `whole` then wraps the result as a single page. A click on a star in either view ends in
 * `toggle`, which saves the mark and loads the list again.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import { ListPage, type ListAnswer, type ListQuery } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type Observable, map } from 'rxjs';
import { ReportApi } from '../api/report.api';
import { type ReportFunctionalityType, type ReportItem, reportFunctionalityTypeI18n, reportListDescriptionI18n } from '../api/report-item';
import { reportPage } from '../api/report-route';
import { ReportActionService } from './report-action.service';
import { favouriteIcon, specialOffer } from './report-icons';
import { ReportListCardComponent } from './report-list-card.component';
import { reportListFilter } from './report-list.filter';
import { orderByName } from './report-order';

/**
 * Used for the list and its lanes alike, so that both ask for the same permission.
 */
const right = { section: PermissionSection.Reports, action: PermissionAction.View };

/** There are no more than a screen holds. */
function whole<Row>(list: Row[]): ListAnswer<Row> {
  // Twelve reports give a page of 12 out of 12. An empty list gives zeros, but still one page.
  return { list, pagination: { current_page: 1, per_page: list.length, count: list.length, total: list.length, total_pages: 1 } };
}

/** All that landlords can find out. */
@Component({
  selector: 'report-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ColumnTableComponent, ListPageModule, ReportListCardComponent],
  template: `
    <list-page [heading]="heading" [texts]="texts">
      <header-page-align [alignId]="alignId" [(align)]="align" />
      <ng-template let-reports [listRows]="list">
        @if (isTable()) {
          <column-table class="m-panel-main-shadow" data-test="report-table" [rows]="reports" [table]="table" />
        } @else {
          <div class="cards">
            @for (report of reports; track report.key) {
              <report-list-card [report]="report" (toggled)="toggle(report)" />
            }
          </div>
        }
      </ng-template>
    </list-page>
  `,
  styles: `
    .cards {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 300px), 1fr));
      gap: var(--space-3) var(--space-4);
    }
  `,
})
export class ReportListComponent {
  private readonly reportActionService = inject(ReportActionService);
  private readonly reportApi = inject(ReportApi);

  protected readonly heading = $localize`Reports`;
  protected readonly texts = {
    icon: 'ri-pie-chart-line',
    empty: $localize`No reports`,
    failed: $localize`The reports could not be loaded`,
  };

  protected readonly alignId = 'reports';
  /**
   * `alignId` has to stand above this line: fields are initialised in order, and it would still be
   * undefined here.
   */
  protected readonly align = signal(inject(AlignService).get(this.alignId, { default: AlignType.Horizontal }));
  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * Mobile gets cards whatever alignment was chosen. The choice itself is left alone, so the table
   * returns on a wider screen.
   */
  protected readonly isTable = computed(() => !this.isMobile() && this.align() === AlignType.Column);
  protected readonly table: RowTable<ReportItem> = {
    columns: [
      {
        title: $localize`Report`,
        key: 'report-name',
        text: ({ name }) => name,
        // Best sellers get an icon without `run`, so they can't be toggled here, just as their
        // card has no star.
        icon: (report) => (report.is_best_seller ? specialOffer : { ...favouriteIcon(report), run: () => this.toggle(report) }),
      },
      { title: $localize`Type`, key: 'report-type', text: ({ type }) => reportFunctionalityTypeI18n[type] },
    ],
    link: ({ key }) => reportPage(key),
  };

  protected readonly list = new ListPage({
    filter: reportListFilter,
    right,
    isWhole: true,
    load: (query) => this.load(query).pipe(map(whole)),
    lanes: {
      key: Swimlane.Report,
      noun: { single: $localize`Report`, plural: $localize`Reports` },
      by: {
        label: $localize`Swimlane by type`,
        right,
        // Loads the same reports as the list, but answers with lanes in place of rows. The query
        // goes along because each lane builds its own filter on it.
        load: (query) => this.load(query).pipe(map((reports) => whole(toLanes(reports, query)))),
      },
    },
  });

  protected async toggle({ key }: ReportItem): Promise<void> {
    await this.reportActionService.toggleFavourite(key);
    // Reached only if the update succeeded. Loading again brings the new `is_active` from the
    // host, as the item at hand is not changed.
    this.list.reload();
  }

  private load({ filter }: ListQuery): Observable<ReportItem[]> {
    // The cast is not checked at runtime, so the names must match the keys that the filter really
    // uses.
    const { q, type } = filter as { q?: string; type?: ReportFunctionalityType };
    // The host searches by `q` alone; the type is applied here, and without one every report
    // passes.
    return this.reportApi.getList({ q }).pipe(map((reports) => orderByName(reports).filter((report) => !type || report.type === type)));
  }
}

/**
 * Makes a lane for each type that occurs among the loaded reports, so none is empty. Lanes stand
 * in descending order of the type's value, not of its title. Reports of types `a`, `b`, `a` give
 * lane `b` with a total of 1, then `a` with 2. Each lane's filter keeps the current search and
 * adds its type, which `load` then uses to fetch that lane's rows.
 */
function toLanes(reports: readonly ReportItem[], { filter }: ListQuery) {
  const types = [...new Set(reports.map(({ type }) => type))].sort().reverse();
  return types.map((type) => ({
    id: type,
    title: reportFunctionalityTypeI18n[type],
    description: reportListDescriptionI18n[type],
    total: reports.filter((report) => report.type === type).length,
    filter: { ...filter, type },
  }));
}
