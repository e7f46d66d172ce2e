import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  type OnInit,
  TemplateRef,
  booleanAttribute,
  computed,
  contentChild,
  contentChildren,
  inject,
  input,
} from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { ActionEventService } from '../../display/menu/action-event.service';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
  HeaderPageTotalComponent,
} from '../../lists/header/header-page';
import { HeaderPageSwimlaneComponent } from '../../lists/header/header-page-swimlane.component';
import { FILTER_TEMPLATES, FilterTemplateDirective } from './filter/filter-template.directive';
import { FilterComponent } from './filter/filter.component';
import type { ListPage } from './list-page';
import { ListRowsComponent, ListRowsDirective, type ListTexts, reloadAfterActions } from './list-rows.component';

/** What can be done besides looking: "Add", "Import". It stands in the header, and in the middle of the page while there are no rows yet. */
@Directive({ selector: 'ng-template[listActions]' })
export class ListActionsDirective {
  readonly template = inject(TemplateRef);
}

/**
 * A whole list page. See `list.guideline.ts` for one that shows everything:
 *
 *     <list-page heading="Notes" [texts]="texts">
 *       <ng-template listActions><a btn icon="ri-add-line" routerLink="/notes/add">Add note</a></ng-template>
 *       <ng-template [listRows]="list" let-notes>…</ng-template>
 *     </list-page>
 *
 * An element with `listHeading` takes the place of the title. One with `listFigures` stands above the filter, `listFilterTool` beside
 * it, and `listTabs` between it and the rows, as does a `<selection-bar>` above lanes.
 */
@Component({
  selector: 'list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilterComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageSwimlaneComponent,
    HeaderPageTitleComponent,
    HeaderPageTotalComponent,
    ListRowsComponent,
    NgTemplateOutlet,
  ],
  templateUrl: './list-page.component.html',
  styles: `
    .list-page-filter {
      display: flex;
      gap: var(--space-4);
      align-items: start;
    }

    .list-page-filter > filter {
      flex: 1;
    }
  `,
  providers: [ActionEventService, { provide: FILTER_TEMPLATES, useExisting: ListPageComponent }],
})
export class ListPageComponent<Row> implements OnInit {
  readonly heading = input.required<string>();
  readonly texts = input.required<ListTexts>();
  readonly isTable = input(false, { transform: booleanAttribute });
  /** Of a frame that has them as its own content. */
  readonly frameFilters = input<readonly FilterTemplateDirective[]>([]);

  private readonly breadcrumbService = inject(BreadcrumbService);
  protected readonly rows = contentChild.required<ListRowsDirective<Row>>(ListRowsDirective);
  protected readonly actions = contentChild(ListActionsDirective);
  private readonly ownFilters = contentChildren(FilterTemplateDirective);
  readonly filters = computed(() => [...this.ownFilters(), ...this.frameFilters()]);

  protected readonly list = computed(() => this.rows().listRows() as ListPage<Row>);
  /** While there is nothing to filter, one thing to do stands in the middle. */
  protected readonly hasTools = computed(() => {
    const { hasFailed, isEmpty, isFiltered, isForbidden } = this.list();
    return !isForbidden && (!isEmpty() || isFiltered() || hasFailed());
  });

  constructor() {
    reloadAfterActions(this.list);
  }

  ngOnInit(): void {
    this.breadcrumbService.addCrumb(this.heading());
  }
}
