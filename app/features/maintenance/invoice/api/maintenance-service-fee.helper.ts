/*
 * Works out the service fee for a request from the settings of the property's owners, and whether
 * it may still be charged. getAmount looks only at the settings and the expenses; canAdd builds on
 * it and adds the rules about time and repetition.
 */
import { percentage } from '@app/core/model/money';
import type { PropertyOwnership } from '@app/features/properties/api/ownership';
import { FeeType } from '@app/features/properties/api/ownership';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceStatus } from '../../api/maintenance-terms';

/** As client and host know it. */
export interface BillableRequest extends Pick<MaintenanceRequest, 'status'> {
  /**
   * Only the fields the sums need are asked for, so a caller does not have to hold a full request.
   */
  meta: Pick<MaintenanceRequest['meta'], 'expense_amount' | 'has_maintenance_fee'>;
  property: Partial<Pick<PropertyOwnership, 'ownerSettings'>> | null;
}

/** What a property manager charges the owners for each request. */
export class MaintenanceServiceFeeHelper {
  static getAmount({ meta, property }: BillableRequest): number {
    // No property, no owner settings or no fee settings all end in 0.
    const fee = property?.ownerSettings?.service_fee_settings;
    if (!fee) return 0;
    // Ten percent of 333.35 gives 33.34, while a fixed fee ignores the expenses.
    return fee.amount_type === FeeType.Percent ? percentage(meta.expense_amount, fee.amount) : Number(fee.amount);
  }

  /** Once, after the work. */
  static canAdd(request: BillableRequest): boolean {
    const { meta, property, status } = request;
    const isOn = !!property?.ownerSettings?.is_service_fee_enabled && status === MaintenanceStatus.Resolved;
    // A fee that comes to 0 is refused as well, such as a percentage of no expenses.
    return isOn && !meta.has_maintenance_fee && this.getAmount(request) > 0;
  }
}
