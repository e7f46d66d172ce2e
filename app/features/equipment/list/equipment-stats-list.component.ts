/*
 * Shows counters above the equipment list and lets a click on one filter that list. The numbers
 * come from the meta of a small request of their own, sent when the list isn't loading and again
 * each time it finishes. A click patches the list's form; once the list has loaded for the new
 * filter, the counts are asked for again. The form is also read back to mark the counter that
 * matches it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FiltersOf } from '@app/core/http/api-record';
import { inBackground } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { catchError, filter, map, of, switchMap } from 'rxjs';
import {
  EquipmentAssignmentStatus,
  EquipmentCheckUpStatus,
  EquipmentListMeta,
  type EquipmentRecord,
  EquipmentWarrantyStatus,
} from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';

interface Stat {
  /**
   * Used twice: sent in `with_meta` to ask for the number, and then as the property of the
   * answer's meta that holds it.
   */
  key: EquipmentListMeta;
  label: string;
  /** Finds what is counted. */
  filter: FiltersOf<EquipmentRecord>;
}

/** How much equipment there is, and how much of it needs attention. A click shows that, whatever was filtered before. */
@Component({
  selector: 'equipment-stats-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListFiguresComponent],
  template: '<list-figures [figures]="figures()" />',
})
export class EquipmentStatsListComponent {
  readonly list = input.required<Pick<ListPage<unknown, EquipmentRecord>, 'filter' | 'form' | 'isLoading'>>();

  private readonly equipmentApi = inject(EquipmentApi);
  /**
   * The permission is read once, at creation, so a right that changes later neither adds nor
   * removes a counter. A filter here holds one value at most, because `shown` looks at the first
   * one alone.
   */
  private readonly stats: readonly Stat[] = [
    { key: EquipmentListMeta.TotalCount, label: $localize`Total`, filter: {} },
    {
      key: EquipmentListMeta.UnassignedCount,
      label: $localize`Unassigned`,
      filter: { assignment_status: EquipmentAssignmentStatus.Unassigned },
    },
    // Whoever doesn't see the check-ups would find none.
    ...(permissionSignal({ section: PermissionSection.Workorders, action: PermissionAction.View })()
      ? [
          {
            key: EquipmentListMeta.NotScheduledCount,
            label: $localize`Without check up`,
            filter: { service_check_up: EquipmentCheckUpStatus.NotScheduled },
          },
        ]
      : []),
    {
      key: EquipmentListMeta.ExpireSoonCount,
      label: $localize`Warranty ends soon`,
      filter: { warranty_status: EquipmentWarrantyStatus.ExpireSoon },
    },
  ];

  /** Anew with every answer of the list, which may follow a change. */
  private readonly counts = toSignal(
    toObservable(computed(() => this.list().isLoading())).pipe(
      filter((isLoading) => !isLoading),
      switchMap(() => this.load()),
    ),
  );
  /**
   * Given as a function, because a required input can't be read yet while the fields are
   * initialised.
   */
  private readonly value = controlValueSignal(() => this.list().form);
  /** The counter whose rows are shown, and no others. */
  private readonly shown = computed(() => {
    // The sort order is in the form too but doesn't change which rows are found, so it must not
    // count as a filter.
    const { sort: _sort, ...value } = this.value();
    const set = Object.values(value).filter((each) => each != null);
    // Values are compared, not keys, so they have to differ between the counters. With
    // `Unassigned` as the single value set, that counter is marked; with a property chosen too
    // there are two values and none is. Total has no value to match and is not marked, even when
    // nothing is filtered.
    return this.stats.find((stat) => set.length === 1 && Object.values(stat.filter)[0] === set[0]);
  });
  protected readonly figures = computed((): ListFigure[] => {
    // Undefined until the first answer and null after a failed one. Both are passed on as the
    // value, so that a missing count isn't shown as 0.
    const counts = this.counts();
    return this.stats.map((stat) => ({
      key: stat.key,
      label: stat.label,
      value: counts && (counts[stat.key] as number),
      isShown: stat === this.shown(),
      show: () => this.show(stat.filter),
    }));
  });

  private show(wanted: Stat['filter']): void {
    const { filter: fields, form } = this.list();
    // Sets each tracked filter and the search to null. `wanted` is spread after it, so its own key
    // survives: a click on Unassigned clears a chosen property and leaves just the status. The
    // single patch makes the form group report one change.
    const none = Object.fromEntries([...fields.trackedKeys, fields.searchKey].map((key) => [key, null]));
    form.patchValue({ ...none, ...wanted });
  }

  private load() {
    // The meta is all that is used, so one row without equipment fields is enough. A counter left
    // out of `stats` isn't asked for either.
    const query = { fields: { property_equipment: [] }, filter: { with_meta: this.stats.map(({ key }) => key) }, custom: { take: 1 } };
    // The error is caught inside the inner request. Further out it would end the stream, and later
    // loads of the list would bring no new counts.
    return this.equipmentApi.getList(query, inBackground()).pipe(
      map(({ meta }) => meta),
      catchError(() => of(null)),
    );
  }
}
