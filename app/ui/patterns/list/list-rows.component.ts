import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  ElementRef,
  type Signal,
  TemplateRef,
  ViewEncapsulation,
  type WritableSignal,
  booleanAttribute,
  computed,
  contentChild,
  effect,
  inject,
  input,
} from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Pagination } from '@app/core/http/json-api.service';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { ActionEventService } from '../../display/menu/action-event.service';
import { FailurePlaceholderComponent } from '../../display/placeholders/failure-placeholder.component';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '../../display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '../../display/placeholders/placeholder.component';
import { PaginationPageTotalComponent } from '../../lists/pagination/pagination-page-total';
import { PaginationComponent } from '../../lists/pagination/pagination.component';
import { PaginationHelper } from '../../lists/pagination/pagination.helper';
import { SwimlaneComponent, SwimlaneListComponent, SwimlaneSubtitleDirective, SwimlaneTitleDirective } from '../../lists/swimlane/swimlane';
import { PanelMainPlaceholderComponent } from '../../panels/panel-main-placeholder.component';
import { PermissionPlaceholderComponent } from '../../permissions/permission-placeholder.component';
import { scrollIntoView } from '../../services/scroll-into-view';
import { pluralForm } from '../../services/text/plural-form';
import { RecordPage } from '../record/record-page';
import { AlignType } from '../../forms/options/align-type.options';
import { MediaService } from '../../services/viewport/media.service';
import type { RowTable } from '../table/column';
import { ColumnTableComponent, type SortChange, type Sorting } from '../table/column-table.component';
import { focusKeeper } from './keep-focus';
import { LaneRowsComponent } from './lane-rows.component';
import type { ShownLane } from './list-lanes';
import type { Selection } from './selection';
import { MoreRowsComponent } from './more-rows.component';
import { PageSizeComponent } from './page-size.component';
import { RowsSkeletonComponent } from './rows-skeleton.component';

/** What the rows need of `ListPage`. */
export interface ShownList<Row> extends Partial<Sorting> {
  readonly items: Signal<readonly Row[] | undefined>;
  /** Under which the rows stand. */
  readonly lanes?: Signal<readonly ShownLane<Row>[] | undefined>;
  /** Whether they are to stand in lanes. */
  readonly grouping?: { readonly isUsed: Signal<boolean> };
  /** What its rows show, unless a template draws them. */
  readonly table?: RowTable<Row>;
  readonly align?: Signal<AlignType>;
  readonly isCompact?: Signal<boolean>;
  readonly hasCards?: WritableSignal<boolean>;
  /** What the rows answer: another filter, another page. */
  readonly question?: Signal<unknown>;
  readonly pagination: Signal<Pagination | undefined>;
  /** Of rows, wherever they stand. */
  readonly total?: Signal<number>;
  readonly isLoading: Signal<boolean>;
  readonly hasFailed: Signal<boolean>;
  /** The user has no right to it. */
  readonly isForbidden?: boolean;
  readonly isOutdated?: Signal<boolean>;
  readonly isFiltered: Signal<boolean>;
  /** What is hidden while it is empty. */
  readonly elsewhere?: Signal<{ total: number; isArchived: boolean } | undefined>;
  reload(): void;
  /** All rows are there. */
  readonly isWhole?: boolean;
  /** Further rows are added to the others. */
  readonly isAppending?: boolean;
  readonly hasNext?: Signal<boolean>;
  /** How many rows a page has, and how many it can have. */
  readonly size?: Signal<number | undefined>;
  readonly sizes?: readonly number[];
  setSize?(size: number): void;
  showNext?(): void;
  goTo(page: number): void;
  clearFilter(): void;
  showElsewhere?(): void;
}

/** What a list says without rows. */
export interface ListTexts {
  /** "No tenants" */
  empty: string;
  description?: string;
  /** What to do then. A template can have links. */
  next?: string | TemplateRef<unknown>;
  /** "The tenants could not be loaded" */
  failed: string;
  icon?: string;
}

export interface RowsContext<Row> {
  $implicit: readonly Row[];
  /** What a lane is stands above it. */
  isInLane: boolean;
}

/** Draws the rows of a list: `<ng-template [listRows]="list" let-rows>`. In lanes, those of each by themselves. */
@Directive({ selector: 'ng-template[listRows]' })
export class ListRowsDirective<Row> {
  readonly listRows = input.required<ShownList<Row>>();
  readonly template = inject<TemplateRef<RowsContext<Row>>>(TemplateRef);

  static ngTemplateContextGuard<Row>(_directive: ListRowsDirective<Row>, _context: unknown): _context is RowsContext<Row> {
    return true;
  }
}

/**
 * The rows of a list with all that may stand in their place: that they load, that there are none yet, that none was found, or that
 * the request has failed. What menus inside report through `ActionEventService` loads them again.
 */
@Component({
  selector: 'list-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    FailurePlaceholderComponent,
    LaneRowsComponent,
    LinkDirective,
    MoreRowsComponent,
    NgTemplateOutlet,
    PaginationComponent,
    PageSizeComponent,
    PaginationPageTotalComponent,
    PanelMainPlaceholderComponent,
    PermissionPlaceholderComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RowsSkeletonComponent,
    SwimlaneComponent,
    SwimlaneListComponent,
    SwimlaneSubtitleDirective,
    SwimlaneTitleDirective,
  ],
  templateUrl: './list-rows.component.html',
  styleUrl: './list-rows.component.css',
  host: { tabindex: '-1' },
  providers: [ActionEventService],
})
export class ListRowsComponent<Row> {
  readonly texts = input.required<ListTexts>();
  /** What to do while there are no rows yet. */
  readonly actions = input<TemplateRef<unknown>>();
  /** Of rows that a template draws: they share one white surface with the pager. */
  readonly isTable = input(false, { transform: booleanAttribute });

  /** With a `table`: `<list-rows [list]="list" [texts]="texts" />`. */
  readonly ownList = input<ShownList<Row>>(undefined, { alias: 'list' });
  readonly selection = input<Selection<Row & { id: number | string }>>();

  /** Given by a frame that has it as its own content. */
  readonly template = input<ListRowsDirective<Row>>();

  /** An action has changed a row, which may concern what stands around the list. */
  readonly changed = outputFromObservable(inject(ActionEventService, { self: true }).action$);

  private readonly content = contentChild<ListRowsDirective<Row>>(ListRowsDirective);
  /** Draws the rows, unless the list says what they show. */
  protected readonly rows = computed(() => this.template() ?? this.content());
  protected readonly list = computed(() => (this.ownList() ?? this.rows()?.listRows())!);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly isGrid = computed(() => !this.isMobile() && this.list().align?.() === AlignType.Horizontal);
  protected readonly hasCards = computed(() => this.isMobile() || this.isGrid());
  /** Where a list has both, its template draws the cards of the desk. */
  protected readonly isTableShown = computed(() => !!this.list().table && !this.isGrid());
  /** Rows and pager share one white surface. */
  protected readonly isSurface = computed(() => this.isTable() || (!!this.list().table && !this.hasCards()));
  protected readonly hasRows = computed(() => !!(this.list().lanes?.() ?? this.list().items())?.length);
  protected readonly sorting = computed(() => {
    const { sort, sorted } = this.list();
    return sort && sorted ? { sorted, sort: (change: SortChange) => this.list().sort!(change) } : undefined;
  });
  /** Lanes on a single page have pagers of their own, and the total above. */
  protected readonly pagination = computed(() => {
    const { isWhole, lanes, pagination } = this.list();
    return isWhole || (lanes?.() && !PaginationHelper.hasPagination(pagination())) ? undefined : pagination();
  });
  /** Rows that belong to the lanes of this page. */
  protected readonly inLanes = computed(() =>
    this.list()
      .lanes?.()
      ?.reduce((all, { total }) => all + total, 0),
  );
  /** Why a filtered list is empty. */
  protected readonly nothingFound = computed(() => {
    const { total, isArchived } = this.list().elsewhere?.() ?? {};
    if (!total) return $localize`Try another search or fewer filters.`;
    return isArchived
      ? pluralForm(total, { single: $localize`One match is archived.`, plural: $localize`${total}:count: matches are archived.` })
      : pluralForm(total, {
          single: $localize`Your filters hide one match.`,
          plural: $localize`Your filters hide ${total}:count: matches.`,
        });
  });

  protected readonly nextTemplate = computed(() => {
    const { next } = this.texts();
    return next instanceof TemplateRef ? next : null;
  });

  /** On the page of a record it is one of several, and says in one line that it is empty. */
  protected readonly isSection = !!inject(RecordPage, { optional: true });
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly keepFocus = focusKeeper();

  constructor() {
    reloadAfterActions(this.list);
    effect(() => {
      this.list().items();
      this.list().hasFailed();
      this.keepFocus();
    });
  }

  /** The next rows begin above the pager. */
  protected goTo(page: number): void {
    this.list().goTo(page);
    if (this.host.getBoundingClientRect().top < 0) scrollIntoView(this.host, 'start');
  }
}

/** What menus inside a list report changes its rows. The list provides `ActionEventService`. */
export function reloadAfterActions(list: Signal<Pick<ShownList<unknown>, 'reload'>>): void {
  inject(ActionEventService)
    .action$.pipe(takeUntilDestroyed())
    .subscribe(() => list().reload());
}
