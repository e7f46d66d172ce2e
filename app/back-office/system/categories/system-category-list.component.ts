/*
 * Shows the system categories as a list page with four tabs: three for account types and one for
 * maintenance. Clicking a tab patches its params into the list form, and that form decides what is
 * shown. The highlighted tab, the table and the add button read the form through placeOf, and load
 * puts the filter it receives through the same function, so they agree on a default while nothing
 * is chosen. After adding, the list is reloaded only if the action service reports a change.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import type { FilterValue } from '@app/ui/lists/filter/filter-storage.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { type SystemCategory, type SystemCategoryParams, SystemCategoryTab } from '../api/system-category';
import { SystemCategoryApi } from '../api/system-category.api';
import { SystemCategoryActionService } from './system-category-action.service';
import { categoryTable } from './system-category-branch.component';
import { systemCategoryFilter } from './system-category.filter';

const { Maintenance, Transaction } = SystemCategoryTab;
const { Expense, Income, Liability } = TransactionAccountType;

/**
 * Maintenance spells out type: null because patchValue leaves omitted controls untouched. Without
 * it, the type of the account tab shown before would stay in the form.
 */
const tabs = [
  { test: 'Liability', label: $localize`Liability`, params: { tab: Transaction, type: Liability } },
  { test: 'Income', label: $localize`Income`, params: { tab: Transaction, type: Income } },
  { test: 'Expense', label: $localize`Expense`, params: { tab: Transaction, type: Expense } },
  { test: 'Maintenance', label: $localize`Maintenance`, params: { tab: Maintenance, type: null } },
] as const;

/** The trees with which all accounts work. */
@Component({
  selector: 'system-category-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent, TabActionDirective, TabsComponent],
  template: `
    <list-page heading="System categories" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <tabs aria-label="Categories" i18n-aria-label listTabs (tabChange)="list.form.patchValue($any($event))">
        @for (tab of tabs; track tab.test) {
          <button tabAction type="button" [attr.data-test]="tab.test" [isActive]="isShown(tab.params)" [key]="tab.params">
            {{ tab.label }}
          </button>
        }
      </tabs>
      <ng-template listActions>
        @if (mayAdd) {
          <button btn data-test="add" i18n icon="ri-add-line" type="button" (click)="add()">Add new category</button>
        }
      </ng-template>
    </list-page>
  `,
})
export class SystemCategoryListComponent {
  private readonly actionService = inject(SystemCategoryActionService);
  private readonly systemCategoryApi = inject(SystemCategoryApi);

  protected readonly tabs = tabs;
  protected readonly mayAdd = this.actionService.mayChange;
  protected readonly texts = {
    icon: 'ri-node-tree',
    empty: $localize`No categories`,
    description: $localize`There are no categories on this page!`,
    failed: $localize`The categories could not be loaded`,
  };
  /**
   * The table callbacks read this.list and this.params when they are called, not while this
   * initializer runs, because the field has no value until ListPage has been built.
   */
  protected readonly list: ListPage<SystemCategory> = new ListPage<SystemCategory>({
    filter: systemCategoryFilter,
    // The search text and the sort order are left out of the request when empty. The place is
    // spread after custom, so its tab and type win over entries of the same name.
    load: ({ custom, filter, sort }) => {
      const { q, ...place } = filter as FilterValue;
      return this.systemCategoryApi.getCategories({ ...custom, ...placeOf(place), ...(!!q && { q }), ...(!!sort && { sort }) });
    },
    table: categoryTable(
      this.actionService,
      () => this.params,
      1,
      () => !!this.list.value()['q'],
    ),
  });

  private get params(): SystemCategoryParams {
    return placeOf(this.list.form.getRawValue());
  }

  /**
   * A maintenance tab carries type null while placeOf leaves the type out, so null is turned into
   * undefined before comparing. With an empty form, params are Transaction and Income, which makes
   * Income the active tab.
   */
  protected isShown({ tab, type }: { tab: SystemCategoryTab; type: TransactionAccountType | null }): boolean {
    return tab === this.params.tab && (type ?? undefined) === this.params.type;
  }

  protected async add(): Promise<void> {
    if (await this.actionService.create(this.params)) this.list.reload();
  }
}

/**
 * Maintenance drops whatever type is given. Anything else counts as a transaction tree, with
 * Income when the type is null or undefined. Number() turns a type held as text into the number
 * that the strict comparison in isShown needs.
 */
function placeOf({ tab, type }: FilterValue): SystemCategoryParams {
  return tab === Maintenance ? { tab } : { tab: Transaction, type: Number(type ?? Income) };
}
