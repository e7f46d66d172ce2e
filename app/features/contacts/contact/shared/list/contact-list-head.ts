/*
 * Holds the state above a contact list: whether adding is allowed, which layout applies and how
 * the list is sorted. The sort lives in the list's form and is only read back here, so the form
 * remains the one source for it. Construction has to happen in an injection context, because the
 * fields and the constructor call inject.
 */
import { type Signal, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { SortOf } from '@app/core/http/api-record';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { ImportSocketService } from '@app/core/realtime/import-socket.service';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import type { HeaderPageSortOption } from '@app/ui/lists/header/header-page-sort.component';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { ImportEntity } from '../../../import/api/import-entity';
import type { UserClientRecord } from '../../api/user-client';

type Sort = SortOf<UserClientRecord>;

/** What the lists of all address books have above their rows. For a component's field, after its list. */
export class ContactListHead {
  readonly addRight = { section: PermissionSection.Contacts, action: PermissionAction.Create };
  readonly mayAdd: Signal<boolean>;
  /** Phones have rows, and no choice. */
  readonly isMobile = inject(MediaService).isMobile;
  readonly align: ReturnType<typeof signal<AlignType>>;
  /**
   * On a wide screen with AlignType.Column both this and isTable are true, so a template has to
   * ask for the table first. On a phone only this one is.
   */
  readonly isRows = computed(() => this.isMobile() || this.align() === AlignType.Column);
  readonly isTable = computed(() => !this.isMobile() && this.align() === AlignType.Column);

  /**
   * The isActive functions read sort, which the constructor assigns after this field. That works
   * because they run only when called, not while the array is built.
   */
  readonly sorts: HeaderPageSortOption<Sort>[] = [
    { key: 'name', label: $localize`Name, A to Z`, isActive: () => this.sort() === 'name' },
    { key: '-name', label: $localize`Name, Z to A`, isActive: () => this.sort() === '-name' },
    { key: '-created_at', label: $localize`Newest first`, isActive: () => this.sort() === '-created_at' },
  ];
  /**
   * An unknown sort value matches no option and gives an empty label.
   */
  readonly sorted = computed(() => this.sorts.find(({ isActive }) => isActive())?.label ?? '');
  private readonly sort: Signal<unknown>;

  constructor(
    private readonly list: Pick<ListPage<unknown>, 'form' | 'reload'>,
    readonly alignId: string,
    entity: ImportEntity,
  ) {
    const permissionService = inject(PermissionService);
    this.mayAdd = computed(() => permissionService.hasPermission(this.addRight.section, this.addRight.action));
    // The layout kept under alignId is read once as the starting value; later changes go through
    // this signal.
    this.align = signal(inject(AlignService).get(alignId));
    const value = controlValueSignal(list.form);
    // A missing sort counts as 'name', the counterpart of sortBy storing null for it.
    this.sort = computed(() => value()['sort'] ?? 'name');
    // A finished import of this entity reloads the list. takeUntilDestroyed ends the subscription
    // with the owning component, so no reload reaches a list that is gone.
    inject(ImportSocketService)
      .finish(entity)
      .pipe(takeUntilDestroyed())
      .subscribe(() => list.reload());
  }

  sortBy(key: Sort): void {
    // Choosing 'name' stores null and '-name' stores '-name'. The default thus leaves no value in
    // the form, while the sort signal still reads it as 'name'.
    this.list.form.patchValue({ sort: key === 'name' ? null : key });
  }
}
