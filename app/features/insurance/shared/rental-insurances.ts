import { type Signal, computed, inject } from '@angular/core';
import type { Lease } from '@app/features/leases/api/lease';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import { RentalService } from '@app/features/rentals/api/rental.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { InsuranceAvailabilityService } from '../api/insurance-availability.service';
import { canAddInsurance, canRequestInsurance, isRunning } from '../api/insurance-rules';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalInsuranceApi } from '../api/rental-insurance.api';

/**
 * The tenant's policies for the home that the address names, and what can still be had. For a field of its page:
 *
 *     protected readonly insurance = new RentalInsurances(this.page.record);
 */
export class RentalInsurances extends RecordPage<RentalInsurance[]> {
  private readonly availability = inject(InsuranceAvailabilityService);
  private readonly rentalService = inject(RentalService);
  private readonly today = toDateTime().format('yyyy-MM-dd');

  /** Not before both are there: nothing is offered that is there already. */
  private readonly loadedBoth = computed(() => {
    const [rental, policies] = [this.rental(), this.record()];
    return rental && policies ? { rental, policies } : undefined;
  });
  private readonly isOffered = computed(() => {
    const property = this.rental()?.property;
    return !!property && this.availability.isInsuranceAvailable(property);
  });
  /** The page has something to say about insurance. */
  readonly isShown = computed(() => {
    const rental = this.rental();
    return this.isOffered() && (!!this.record()?.length || !LeaseStatusHelper.isEnded(rental!.lease_status));
  });
  readonly canAdd = computed(() => {
    const { rental, policies } = this.loadedBoth() ?? {};
    return this.isOffered() && !!rental && canAddInsurance(rental, policies!, this.today);
  });
  readonly canRequest = computed(() => {
    const { rental, policies } = this.loadedBoth() ?? {};
    return this.isOffered() && !!rental && canRequestInsurance(rental, policies!, this.today);
  });
  readonly isRequired = computed(() => !!this.rentalService.getCurrentRoommate(this.rental()?.roommates ?? [])?.is_insurance_required);
  /** The landlord still waits for a policy. */
  readonly isPending = computed(() => this.isRequired() && !this.record()?.some((policy) => isRunning(policy, this.today)));

  constructor(private readonly rental: Signal<Lease | undefined>) {
    const api = inject(RentalInsuranceApi);
    super({ load: (id) => api.getList(id) });
  }
}
