/*
 * Splits the utilities of a lease by the side that pays for them.
 */
import { Injectable } from '@angular/core';
import { PartySide } from '@app/core/model/party-side';
import type { UtilityPayers } from '../../api/lease';

/**
 * Object keys are strings, so they are turned back into numbers: with 2 paid by the landlord and 7
 * by the tenant, the landlord's list is [2].
 */
const paidBy = (payers: UtilityPayers, side: PartySide): number[] =>
  Object.entries(payers).flatMap(([utility, payer]) => (payer === side ? [Number(utility)] : []));

/** Who pays for water, power and the like. */
@Injectable({ providedIn: 'root' })
export class LeaseUtilityService {
  getLandlordResponsibilityOptions(payers: UtilityPayers): number[] {
    return paidBy(payers, PartySide.Landlord);
  }

  getTenantResponsibilityOptions(payers: UtilityPayers): number[] {
    return paidBy(payers, PartySide.Tenant);
  }
}
