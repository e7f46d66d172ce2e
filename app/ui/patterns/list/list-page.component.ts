import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  ElementRef,
  Injector,
  type OnInit,
  TemplateRef,
  afterNextRender,
  booleanAttribute,
  computed,
  contentChild,
  contentChildren,
  inject,
  input,
  signal,
} from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { ActionEventService } from '../../display/menu/action-event.service';
import { controlValueSignal } from '../../forms/model/control-value-signal';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
  HeaderPageTotalComponent,
} from '../../lists/header/header-page';
import { HeaderPageAlignComponent } from '../../lists/header/header-page-align.component';
import { HeaderPageSizeComponent } from '../../lists/header/header-page-size.component';
import { HeaderPageSortComponent } from '../../lists/header/header-page-sort.component';
import { HeaderPageSwimlaneComponent } from '../../lists/header/header-page-swimlane.component';
import { MediaService } from '../../services/viewport/media.service';
import { FILTER_TEMPLATES, FilterTemplateDirective } from './filter/filter-template.directive';
import { FilterComponent } from './filter/filter.component';
import { HeaderPageFilterComponent } from './filter/header-page-filter.component';
import type { ListPage } from './list-page';
import { ListRowsComponent, ListRowsDirective, type ListTexts, type ShownList, reloadAfterActions } from './list-rows.component';

import { orderOptions } from './order-options';
import type { Selection } from './selection';

/** What can be done besides looking: "Add", "Import". It stands in the header, and in the middle of the page while there are no rows yet. */
@Directive({ selector: 'ng-template[listActions]' })
export class ListActionsDirective {
  readonly template = inject(TemplateRef);
}

/**
 * A whole list page. See `list.guideline.ts` for one that shows everything:
 *
 *     <list-page heading="Notes" [list]="list" [texts]="texts">
 *       <ng-template listActions><a btn icon="ri-add-line" routerLink="/notes/add">Add note</a></ng-template>
 *     </list-page>
 *
 * What its rows show is the `table` of the list; `<ng-template [listRows]="list" let-notes>` draws whatever is no table.
 *
 * An element with `listHeading` takes the place of the title. One with `listFigures` stands above the filter, `listFilterTool` beside
 * it, `listTabs` before it, and a `<selection-bar>` above lanes. `listPages` lead to sister lists, also while this one is empty.
 */
@Component({
  selector: 'list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    FilterComponent,
    HeaderPageAlignComponent,
    HeaderPageComponent,
    HeaderPageFilterComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageSizeComponent,
    HeaderPageSortComponent,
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
      gap: 0 var(--space-4);
      align-items: start;
    }

    .list-page-filter > filter {
      flex: 1;
    }

    /* Tabs have a line of their own. */
    @media (max-width: 767.98px) {
      .list-page-filter {
        flex-direction: column;
        align-items: stretch;
      }

      .list-page-filter > filter:not(:first-child) {
        margin-top: var(--space-3);
      }
    }
  `,
  providers: [ActionEventService, { provide: FILTER_TEMPLATES, useExisting: ListPageComponent }],
})
export class ListPageComponent<Row> implements OnInit {
  readonly heading = input.required<string>();
  readonly texts = input.required<ListTexts>();
  /** With a `table`. */
  readonly ownList = input<ShownList<Row>>(undefined, { alias: 'list' });
  readonly selection = input<Selection<Row & { id: number | string }>>();
  readonly isTable = input(false, { transform: booleanAttribute });
  /** Of a frame that has them as its own content. */
  readonly frameFilters = input<readonly FilterTemplateDirective[]>([]);

  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly rows = contentChild<ListRowsDirective<Row>>(ListRowsDirective);
  protected readonly actions = contentChild(ListActionsDirective);
  private readonly ownFilters = contentChildren(FilterTemplateDirective);
  readonly filters = computed(() => [...this.ownFilters(), ...this.frameFilters()]);

  protected readonly list = computed(() => (this.ownList() ?? this.rows()!.listRows()) as ListPage<Row>);
  protected readonly hasFilters = computed(() => Object.values(this.list().filter.fields).some(({ label }) => label));
  private readonly value = controlValueSignal(() => this.list().form);
  protected readonly isSearching = signal(false);
  /** Phones have room for it when somebody searches, or has set a filter. */
  protected readonly hasFilterLine = computed(() => {
    const { searchKey, trackedKeys } = this.list().filter;
    return !this.isMobile() || this.isSearching() || [...trackedKeys, searchKey].some((key) => this.value()[key] != null);
  });
  /** While there is nothing to filter, one thing to do stands in the middle. */
  protected readonly hasTools = computed(() => {
    const { hasFailed, isEmpty, isFiltered, isForbidden } = this.list();
    return !isForbidden && (!isEmpty() || isFiltered() || hasFailed());
  });

  /** Cards have no head whose columns could be pressed. */
  protected readonly orders = computed(() => (this.isMobile() || this.list().hasCards() ? orderOptions(this.list()) : []));

  constructor() {
    reloadAfterActions(this.list);
  }

  ngOnInit(): void {
    this.breadcrumbService.addCrumb(this.heading());
  }

  protected toggleSearch(): void {
    this.isSearching.update((isSearching) => !isSearching);
    const focus = () => this.isSearching() && this.host.querySelector<HTMLElement>('[type=search]')?.focus();
    afterNextRender(() => void focus(), { injector: this.injector });
  }
}
