/*
 * Draws the part of the tree below one category and, through the table it contains, the parts
 * below that. The component builds its table with categoryTable, and that table draws this
 * component again as the detail of its rows, one level deeper, until the deepest level of the tab
 * is reached. Sub-categories are read when a branch is opened. After a change an event goes round,
 * and the open branches that hear it read their lists again.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { type Column, type RowTable, drawnBy } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { isSameValue } from '@app/ui/services/is-same-value';
import { SYSTEM_CATEGORIES_MAX_LEVEL, type SystemCategory, type SystemCategoryParams } from '../api/system-category';
import { SystemCategoryApi } from '../api/system-category.api';
import { SystemCategoryActionService } from './system-category-action.service';

/** What lies below a category: it opens, and each level looks like the one above. */
@Component({
  selector: 'system-category-branch',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ColumnTableComponent, FailurePlaceholderComponent, LinkDirective],
  template: `
    @let node = category();
    @if (node.subcategories_count || mayAdd()) {
      <button data-test="title" link type="button" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
        <i aria-hidden="true" [class]="isOpen() ? 'ri-arrow-down-s-line' : 'ri-arrow-right-s-line'"></i>
        <ng-container i18n>{node.subcategories_count, plural,
          =1 {1 subcategory}
          other {{{ node.subcategories_count }} subcategories}
        }</ng-container>
      </button>
    }
    @if (isOpen()) {
      @if (below.error()) {
        <failure-placeholder i18n-text text="The sub-categories could not be loaded" (retry)="below.reload()" />
      } @else if (below.hasValue()) {
        @if (below.value().length) {
          <column-table data-test="sub-category" isInLane [rows]="below.value()" [table]="table()" />
        }
        @if (mayAdd()) {
          <button data-test="add-sub-category" i18n link type="button" (click)="add()">Add sub-category</button>
        }
      } @else {
        <div aria-busy="true" class="skeleton-animation"></div>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      flex: 1;
      min-width: 0;
    }

    button {
      display: flex;
      width: fit-content;
    }

    column-table {
      display: block;
      margin: var(--space-2) 0 var(--space-2) var(--space-4);
    }

    .skeleton-animation {
      height: 44px;
    }
  `,
})
export class SystemCategoryBranchComponent {
  readonly category = input.required<SystemCategory>();
  readonly level = input.required<number>();
  readonly params = input.required<SystemCategoryParams>();
  /** What was searched for may stand below. */
  readonly isSearched = input(false);

  private readonly actionService = inject(SystemCategoryActionService);
  private readonly events = inject(ActionEventService);
  private readonly systemCategoryApi = inject(SystemCategoryApi);

  /**
   * Follows the search but can be set by hand: a click opens or closes the branch, and that holds
   * until isSearched itself changes.
   */
  protected readonly isOpen = linkedSignal(() => this.isSearched());
  /**
   * At level 1 of the transaction tree something can be added, at level 2 no longer, as 2 is its
   * deepest. The button that opens the branch shows for an empty category too if this is true,
   * since one has to get to the adding.
   */
  protected readonly mayAdd = computed(() => this.actionService.mayChange && this.level() < SYSTEM_CATEGORIES_MAX_LEVEL[this.params().tab]);
  /** The list above brings a new record with each reload: what is open stays, and so does the focus. */
  private readonly place = computed(() => ({ id: this.category().id, params: this.params() }), { equal: isSameValue });
  protected readonly below = rxResource({
    // Undefined keeps the resource idle, so a closed branch sends no request. Closing drops what
    // was read, and opening again reads it afresh.
    params: () => (this.isOpen() ? this.place() : undefined),
    stream: ({ params: { id, params } }) => this.systemCategoryApi.getSubcategories(id, params),
  });
  /**
   * The rows stand one level below this category. The params are handed over as a signal and read
   * later, so a change of tree reaches the actions without a new table. isSearched is left out, so
   * deeper branches stay closed until they are clicked.
   */
  protected readonly table = computed(() => categoryTable(this.actionService, this.params, this.level() + 1));

  constructor() {
    // A reload keeps the rows on screen while it runs, and on an idle resource it does nothing.
    // The subscription ends with the component; takeUntilDestroyed without an argument needs the
    // constructor for that.
    this.events.action$.pipe(takeUntilDestroyed()).subscribe(() => this.below.reload());
  }

  protected async add(): Promise<void> {
    // A cancelled dialog sends no event. After a success this branch hears its own event and
    // reloads through the subscription above, so there is no direct reload here.
    if (await this.actionService.create(this.params(), this.category())) this.events.action$.next({ type: 'reload' });
  }
}

/** The same for each level. Which tree it is, the address may change. */
export function categoryTable(
  actionService: SystemCategoryActionService,
  params: () => SystemCategoryParams,
  level = 1,
  isSearched = () => false,
): RowTable<SystemCategory> {
  // The sort keys are what the list of main categories is ordered by.
  const columns: Column<SystemCategory>[] = [
    { title: $localize`Name`, text: ({ name }) => name, width: '3fr', sort: 'name' },
    { title: $localize`Associated with`, text: ({ associate_category }) => associate_category?.name, width: '2fr' },
    { title: $localize`Times used`, count: ({ uses_count }) => uses_count, sort: 'uses' },
  ];
  // Deeper levels lose their sorting: getSubcategories sends the tab and the type, and no order.
  // The detail ends the recursion: in the transaction tree a row of level 1 gets a branch, its
  // rows have level 2, and as 2 is not below 2 they get null. A search opens just the branches
  // that have something below them.
  return {
    columns: level === 1 ? columns : columns.map((column) => ({ ...column, sort: undefined })),
    // The params are read when the menu is asked for, so it fits the tree shown at that moment.
    actions: (category) => actionService.actionsFor(category, level, params()),
    detail: drawnBy(SystemCategoryBranchComponent, (category: SystemCategory) =>
      level < SYSTEM_CATEGORIES_MAX_LEVEL[params().tab]
        ? { category, level, params: params(), isSearched: isSearched() && category.subcategories_count > 0 }
        : null,
    ),
  };
}
