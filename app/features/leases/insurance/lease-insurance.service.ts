/*
 * Decides whether renters insurance can be offered for a lease, from its property and unit alone.
 */
import { Injectable, inject } from '@angular/core';
import { InsuranceAvailabilityService } from '@app/features/insurance/api/insurance-availability.service';
import { InsuranceHelper } from '@app/features/insurance/api/insurance.helper';
import type { LandlordLease } from '../api/lease-write';

@Injectable({ providedIn: 'root' })
export class LeaseInsuranceService {
  private readonly insuranceAvailabilityService = inject(InsuranceAvailabilityService);

  /** The tenants of this home can get renters insurance. */
  isAvailable({ property, property_unit }: Pick<LandlordLease, 'property' | 'property_unit'>): boolean {
    // Both have to agree: the property by availability, the unit by its type. If the property
    // fails, the unit type isn't looked at.
    return this.insuranceAvailabilityService.isInsuranceAvailable(property) && InsuranceHelper.isAssurantAllowUnitType(property_unit.type);
  }
}
