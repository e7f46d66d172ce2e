/*
 * Holds the sample data and the state of a guideline page about tables. The order of the rows is
 * derived: rows reads direction through order and is computed again when that signal changes.
 * Selection and page are signals too, and select and open give them new objects instead of
 * changing the old ones, which is what makes the view follow.
 */
import { ChangeDetectionStrategy, Component, computed, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { SortDirection } from '@app/core/model/sort-direction';
import { LinkDirective } from '../../buttons/link.directive';
import { AvatarCounterComponent } from '../../display/avatar/avatar-counter.component';
import { AvatarComponent } from '../../display/avatar/avatar.component';
import { MenuModule } from '../../display/menu/menu.module';
import type { EStatusOptions } from '../../display/status/e-status-options';
import { ControlCheckboxComponent } from '../../forms/checkbox/control-checkbox.component';
import { PaginationSample } from '../../guideline/samples/pagination-sample';
import { SampleRandom } from '../../guideline/samples/sample-random';
import { PaginationPageTotalComponent } from '../pagination/pagination-page-total';
import { PaginationComponent } from '../pagination/pagination.component';
import { TableAvatarListComponent, TableAvatarListDataPipe } from './table-avatar-list.component';
import { TablePlaceholderComponent } from './table-placeholder.component';
import { TableRowIsActiveDirective, TableTitleDirective } from './table-pieces';
import { TableHostDirective, TableToggleSizeBtnDirective } from './table-size';
import { TableSortDirective } from './table-sort';
import { TableStatusComponent } from './table-status.component';
import { TableComponent } from './table.component';

@Component({
  selector: 'guideline-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    AvatarCounterComponent,
    ControlCheckboxComponent,
    FormsModule,
    LinkDirective,
    MenuModule,
    PaginationComponent,
    PaginationPageTotalComponent,
    TableAvatarListComponent,
    TableAvatarListDataPipe,
    TableComponent,
    TableHostDirective,
    TablePlaceholderComponent,
    TableRowIsActiveDirective,
    TableSortDirective,
    TableStatusComponent,
    TableTitleDirective,
    TableToggleSizeBtnDirective,
  ],
  templateUrl: './table.guideline.html',
  styles: `
    header,
    footer {
      display: flex;
      gap: var(--space-4);
      align-items: center;
      justify-content: space-between;
    }

    footer {
      flex-wrap: wrap;
      margin-top: var(--space-4);
    }
  `,
})
export default class TableGuideline {
  static readonly replaced = { what: 'Rows with a pager, a filter or ticks', by: 'list' };

  protected readonly profiles = ['John', 'Patrick', 'Mark', 'Sara', 'Michael'].map((name) => ({ name }));
  /**
   * The keys are the status values that homes uses, so a new status there needs an entry here.
   */
  protected readonly statuses: EStatusOptions = {
    valid: { text: 'Valid', color: 'primary', icon: 'ri-checkbox-circle-fill' },
    error: { text: 'Error', color: 'danger', icon: 'ri-close-circle-fill' },
  };
  /**
   * Null stands for unsorted, and rows then keeps the order of homes.
   */
  protected readonly direction = signal<SortDirection | null>(SortDirection.ASC);
  /**
   * The copy matters: sort works in place and would lose the order that a null direction goes back
   * to. As "error" comes before "valid", ASC gives the ids 2, 4, 1, 3 and DESC gives 1, 3, 2, 4;
   * rows of equal status keep their order because sort is stable.
   */
  protected readonly rows = computed(() => [...this.homes].sort((one, other) => this.order * one.status.localeCompare(other.status)));
  protected readonly selected = signal<ReadonlySet<number>>(new Set([1]));
  protected readonly pagination = signal(new PaginationSample({ current_page: 3, per_page: 4, count: 4, total: 20, total_pages: 5 }));
  protected readonly size = signal(25);
  protected readonly isLoading = signal(false);

  /**
   * Fields are set in the order they are written, so profiles has to stay above this one. Home 1
   * gets two people and home 4 all five.
   */
  private readonly homes = [1, 2, 3, 4].map((id) => ({
    id,
    status: id % 2 ? 'valid' : 'error',
    title: `Home ${id}`,
    street: SampleRandom.street(),
    city: SampleRandom.city(),
    people: this.profiles.slice(0, id + 1),
  }));

  /**
   * A factor for the comparison in rows: 0 makes all rows equal, -1 turns the order round.
   */
  private get order(): number {
    if (!this.direction()) return 0;
    return this.direction() === SortDirection.DESC ? -1 : 1;
  }

  /**
   * Taking the id out first serves both cases. From {1}, select(2, true) gives {1, 2} and
   * select(1, false) gives an empty set. The set must be a new one, since a signal that gets the
   * same object back tells nobody.
   */
  protected select(id: number, isSelected: boolean): void {
    const others = [...this.selected()].filter((other) => other !== id);
    this.selected.set(new Set(isSelected ? [...others, id] : others));
  }

  protected open(current_page: number): void {
    this.pagination.update((page) => new PaginationSample({ ...page, current_page }));
  }
}
