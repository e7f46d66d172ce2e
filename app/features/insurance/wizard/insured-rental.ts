/*
 * Decides whether a rental may go on in the insurance wizard, and sends the user to the rental's
 * page if not. `load` fetches the lease and its policies, puts both through the availability check
 * and the insurance rules, and resolves with one merged object. The remaining methods work on a
 * rental that is already there: they pick the user's own roommate and tell whether insurance is a
 * must. Nothing is kept between calls.
 */
import { Injectable, inject } from '@angular/core';
import { JsonApiFilterQuery } from '@app/core/http/json-api-query';
import { WayBack } from '@app/core/router/way-back';
import { type Lease, type LeaseRecord, type LeaseRoommate, LeaseWithMeta } from '@app/features/leases/api/lease';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import { RentalRoute, RentalViewTab } from '@app/features/rentals/api/rental-route';
import { RentalService } from '@app/features/rentals/api/rental.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { firstValueFrom } from 'rxjs';
import { InsuranceAvailabilityService } from '../api/insurance-availability.service';
import { canAddInsurance, canRequestInsurance } from '../api/insurance-rules';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalWizardFlow } from '../api/rental-wizard';
import { RentalInsuranceApi } from '../api/rental-insurance.api';

/** What the insurer asks about, and who lives there. */
class InsuredRentalQuery extends JsonApiFilterQuery<LeaseRecord> {
  constructor() {
    super();
    this.fields = { leases: ['name', 'rent_from', 'lease_status', 'insurance_details'] };
    this.include = ['property', 'unit', 'roommates', 'roommates.meta', 'roommates.contact'];
    this.filter = { with_meta: [LeaseWithMeta.RoommatesHasInsurance] };
  }
}

/**
 * Narrowed so that the steps after `load` can read `property` without a null check.
 */
export type InsuredRental = Lease & { property: NonNullable<Lease['property']>; policies: readonly RentalInsurance[] };

/** A home for which somebody wants to be insured. */
@Injectable({ providedIn: 'root' })
export class InsuredRentalService {
  private readonly availability = inject(InsuranceAvailabilityService);
  private readonly leaseApi = inject(LeaseApi);
  private readonly rentalInsuranceApi = inject(RentalInsuranceApi);
  private readonly rentalService = inject(RentalService);
  private readonly wayBack = inject(WayBack);

  /** Who can't be insured so, or is already, finds on the page of the rental what there is. */
  async load(id: string, isPurchase: boolean): Promise<InsuredRental | void> {
    // Both requests run at once. If either fails, `load` rejects and nobody is sent anywhere.
    const [rental, policies] = await Promise.all([
      firstValueFrom(this.leaseApi.getItem(id, new InsuredRentalQuery())),
      this.rentalInsuranceApi.getList(id),
    ]);
    const today = toDateTime().format('yyyy-MM-dd');
    const { property } = rental;
    // The check of `property` comes first, so that the availability service never gets an empty
    // one.
    const isOffered = !!property && this.availability.isInsuranceAvailable(property) && canRequestInsurance(rental, policies, today);
    // A purchase needs `isOffered`. Otherwise `canAddInsurance` alone decides, and the
    // availability of insurance for the property doesn't matter.
    if (property && (isPurchase ? isOffered : canAddInsurance(rental, policies, today))) return { ...rental, property, policies };
    // The promise then resolves with undefined, so callers have to stop there.
    this.showRental(id, RentalViewTab.Insurance);
  }

  showRental(id: number | string, tab?: RentalViewTab): void {
    this.wayBack.goOn(RentalRoute.View(id) + (tab ? `?tab=${tab}` : ''));
  }

  getOwnRoommate({ roommates }: Pick<Lease, 'roommates'>): LeaseRoommate | undefined {
    return this.rentalService.getCurrentRoommate(roommates);
  }

  /** As the link says it, or the lease. */
  isRequired(rental: InsuredRental, flow: RentalWizardFlow | undefined): boolean {
    // A given flow wins over the lease: any flow but `InsuranceRequired` gives false, even where
    // the roommate must be insured. Without a flow, a missing roommate counts as not required.
    return flow ? flow === RentalWizardFlow.InsuranceRequired : !!this.getOwnRoommate(rental)?.is_insurance_required;
  }
}
