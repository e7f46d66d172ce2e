import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FiltersOf } from '@app/core/http/api-record';
import { inBackground } from '@app/core/http/request-context';
import { WidgetStatisticModule } from '@app/ui/display/statistic/widget-statistic.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { EMPTY, catchError, filter, map, switchMap } from 'rxjs';
import { EquipmentAssignmentStatus, EquipmentListMeta, type EquipmentRecord, EquipmentWarrantyStatus } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';

interface Stat {
  key: EquipmentListMeta;
  label: string;
  /** Finds what is counted. */
  filter: FiltersOf<EquipmentRecord>;
}

/** How much equipment there is, and how much of it needs attention. A click shows that, whatever was filtered before. */
@Component({
  selector: 'equipment-stats-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WidgetStatisticModule],
  template: `
    <widget-stats-list>
      @for (stat of stats; track stat.key) {
        <button
          type="button"
          widgetStatsItem
          [attr.aria-pressed]="stat === shown()"
          [attr.data-test]="stat.key"
          (click)="show(stat.filter)"
        >
          <widget-stats-title>{{ stat.label }}</widget-stats-title>
          <widget-stats-count>{{ counts()?.[stat.key] ?? '–' }}</widget-stats-count>
        </button>
      }
    </widget-stats-list>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-4);
    }

    widget-stats-list > [aria-pressed='true'] {
      box-shadow: inset 0 0 0 2px var(--brand);
    }

    /* Beside each other, so that the rows below begin on the same screen. */
    @media (max-width: 767.98px) {
      widget-stats-list {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }

      widget-stats-list > button {
        flex-direction: column-reverse;
        gap: 0;
        justify-content: flex-end;
        padding: var(--space-3);
        border-bottom: 0;
        text-align: start;
      }
    }
  `,
})
export class EquipmentStatsListComponent {
  readonly list = input.required<Pick<ListPage<unknown, EquipmentRecord>, 'filter' | 'form' | 'pagination'>>();

  private readonly equipmentApi = inject(EquipmentApi);
  protected readonly stats: readonly Stat[] = [
    { key: EquipmentListMeta.TotalCount, label: $localize`Total`, filter: {} },
    {
      key: EquipmentListMeta.UnassignedCount,
      label: $localize`Unassigned`,
      filter: { assignment_status: EquipmentAssignmentStatus.Unassigned },
    },
    {
      key: EquipmentListMeta.ExpireSoonCount,
      label: $localize`Warranty ends soon`,
      filter: { warranty_status: EquipmentWarrantyStatus.ExpireSoon },
    },
  ];

  /** Anew with every answer of the list, which may follow a change. */
  protected readonly counts = toSignal(
    toObservable(computed(() => this.list().pagination())).pipe(
      filter((answered) => !!answered),
      switchMap(() => this.load()),
    ),
  );
  private readonly value = controlValueSignal(() => this.list().form);
  /** The counter whose rows are shown, and no others. */
  protected readonly shown = computed(() => {
    const { sort: _sort, ...value } = this.value();
    const set = Object.values(value).filter((each) => each != null);
    return this.stats.find((stat) => set.length === 1 && Object.values(stat.filter)[0] === set[0]);
  });

  protected show(wanted: Stat['filter']): void {
    const { filter: fields, form } = this.list();
    const none = Object.fromEntries([...fields.trackedKeys, fields.searchKey].map((key) => [key, null]));
    form.patchValue({ ...none, ...wanted });
  }

  private load() {
    const query = { fields: { property_equipment: [] }, filter: { with_meta: this.stats.map(({ key }) => key) }, custom: { take: 1 } };
    return this.equipmentApi.getList(query, inBackground()).pipe(
      map(({ meta }) => meta),
      catchError(() => EMPTY),
    );
  }
}
