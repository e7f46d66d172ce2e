/*
 * Ties equipment to the recurring requests that serve as its check-ups. Lists of equipment can be
 * filtered and counted by whether a check-up is scheduled, and isScheduled decides that in both
 * places. Before changes land, checkUpsMove looks for equipment whose property or unit is now a
 * different one and hands it to move, which adapts its series.
 */
import { EquipmentCheckUpStatus, EquipmentListMeta } from '@app/features/equipment/api/equipment';
import { MaintenanceRecurringStatus } from '@app/features/maintenance/api/maintenance-recurring';
import type { Call } from '../../core/call';
import { beforeLanding, extend } from '../../core/feature';
import { onDemand } from '../../core/rules';
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { type EquipmentRow, equipment } from '../equipment/equipment';
import { type SeriesRow, endedOn, series, seriesStatus } from './series';

const lastCheckUp = ({ id }: EquipmentRow, call: Call): SeriesRow | undefined => call.rowsBy(series, 'equipment_id', id).at(-1);

/**
 * The last series alone decides: equipment whose last one has ended is as unscheduled as equipment
 * that has none.
 */
function isScheduled(row: EquipmentRow, call: Call): boolean {
  const last = lastCheckUp(row, call);
  return !!last && seriesStatus(last, call.today) !== MaintenanceRecurringStatus.Ended;
}

/**
 * A filter value other than Scheduled turns the test round and lists the equipment without a
 * scheduled check-up.
 */
export const checkUpsAtEquipment = extend(equipment, {
  relations: { maintenance_request_recurring: { of: 'maintenance_request_recurring', found: lastCheckUp } },
  filters: { service_check_up: (row, asked, call) => (asked === EquipmentCheckUpStatus.Scheduled) === isScheduled(row, call) },
  meta: {
    not_scheduled_count: onDemand(
      EquipmentListMeta.NotScheduledCount,
      (found, call) => found.filter((row) => !isScheduled(row, call)).length,
    ),
  },
});

/** They move with the equipment. Without a property they end, or never begin. */
export const checkUpsMove = beforeLanding((work) => {
  const before = work.registry.storeOf(work.data);
  for (const id of work.store.changes.get(equipment.type)?.keys() ?? []) {
    // Equipment just added has no former row and removed equipment no present one, so both are
    // passed over below.
    const [was, is] = [before, work.store].map((rows) => rows.find(equipment, id));
    if (was && is && (was.property_id !== is.property_id || was.unit_id !== is.unit_id)) move(work, is);
  }
});

function move(work: Work, { id, accountId, property_id, unit_id }: EquipmentRow): void {
  const today = todayOf(accountId, work);
  // Not just the last series: whichever has not ended yet is adapted.
  for (const row of work.store.by(series, 'equipment_id', id)) {
    const status = seriesStatus(row, today);
    // Ended series are left as they are and keep the property they had.
    if (status === MaintenanceRecurringStatus.Ended) continue;
    if (property_id) work.store.change(series, row.id, { property_id, unit_id });
    else if (status === MaintenanceRecurringStatus.Future) work.removeWhole(series, row.id);
    else work.store.change(series, row.id, endedOn(today));
  }
}
