/*
 * Provides the logic of an address book's list page: the right to add, the reason an import is
 * refused and the sort options. The book brings wording and links, the list brings rows, form and
 * meta. A chosen sort is written into the list's form and comes back through the signals below,
 * which mark the active option and its label.
 */
import { ChangeDetectionStrategy, Component, computed, contentChildren, input } from '@angular/core';
import type { SortOf } from '@app/core/http/api-record';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { HeaderPageSortComponent, type HeaderPageSortOption } from '@app/ui/lists/header/header-page-sort.component';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import type { FilteredList } from '@app/ui/patterns/list/filter/filter.component';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { ShownList } from '@app/ui/patterns/list/list-rows.component';
import type { ImportForbidReason } from '../../../import/api/import-entity';
import { ImportBtnComponent } from '../../../import/shared/import-btn.component';
import type { UserClientItem, UserClientRecord } from '../../api/user-client';
import { ContactHeaderPageNavComponent } from '../contact-header-page-nav.component';
import type { ContactListBook } from './contact-list';

type Sort = SortOf<UserClientRecord>;

/** The list of an address book. Its content are filters that are no plain choice. */
@Component({
  selector: 'contact-list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactHeaderPageNavComponent, HeaderPageSortComponent, ImportBtnComponent, ListPageModule],
  templateUrl: './contact-list-page.component.html',
})
export class ContactListPageComponent {
  readonly book = input.required<ContactListBook>();
  /**
   * Only the form and meta of ListPage are asked for, next to what the rows and filters need, so a
   * smaller object can stand in for a whole list page.
   */
  readonly list = input.required<ShownList<UserClientItem> & FilteredList & Pick<ListPage<UserClientItem>, 'form' | 'meta'>>();
  /** Where the list itself doesn't tell it. */
  readonly forbidReason = input<ImportForbidReason | null>();

  /**
   * Collects the filter templates that the using page places between this component's tags.
   */
  protected readonly filters = contentChildren(FilterTemplateDirective);
  protected readonly addRight = { section: PermissionSection.Contacts, action: PermissionAction.Create };
  protected readonly mayAdd = permissionSignal(this.addRight);
  /**
   * The input wins when it holds a reason. Both null and undefined fall through to the list's
   * meta, so passing null can't lift a refusal that meta reports. Before meta is there, the result
   * is undefined.
   */
  protected readonly importRefusal = computed(
    () => this.forbidReason() ?? (this.list().meta()?.['import_forbid_reason'] as ImportForbidReason | null | undefined),
  );

  /**
   * The isActive functions refer to sort, declared further down. They are called only after all
   * fields are set, so the order does no harm.
   */
  protected readonly sorts: HeaderPageSortOption<Sort>[] = [
    { key: 'name', label: $localize`Name, A to Z`, isActive: () => this.sort() === 'name' },
    { key: '-name', label: $localize`Name, Z to A`, isActive: () => this.sort() === '-name' },
    { key: '-created_at', label: $localize`Newest first`, isActive: () => this.sort() === '-created_at' },
  ];
  protected readonly sorted = computed(() => this.sorts.find(({ isActive }) => isActive())?.label ?? '');
  /**
   * Handed over as a function because list is a required input: reading it while the fields are
   * being initialised would throw.
   */
  private readonly value = controlValueSignal(() => this.list().form);
  /**
   * No sort in the form means 'name', matching what sortBy stores for that key.
   */
  private readonly sort = computed(() => this.value()['sort'] ?? 'name');

  protected sortBy(key: Sort): void {
    // The default is stored as null: after '-created_at', choosing 'name' clears the value, and
    // sort reads 'name' again.
    this.list().form.patchValue({ sort: key === 'name' ? null : key });
  }
}
