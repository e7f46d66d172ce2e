/*
 * Finds the leases for which the tenant can start rent reporting, turns them into options for a
 * list, and sends the wizard's events to the tag manager. The right to subscribe and the
 * subscription are both read from the current roommate's `meta`, so leases must be loaded with it.
 * The start date is judged separately, so a lease can be available and still be disabled until it
 * begins.
 */
import { Injectable, inject } from '@angular/core';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import type { Lease } from '@app/features/leases/api/lease';
import { RentalService } from '@app/features/rentals/api/rental.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { CreditBureauDisableState } from './credit-bureau';

type Rental = Pick<Lease, 'roommates'>;

/** For which leases the tenant can have the rent reported. */
@Injectable({ providedIn: 'root' })
export class CreditBureauService {
  private readonly rentalService = inject(RentalService);

  getRentalDetails({ property, name }: Pick<Lease, 'property' | 'name'>): string {
    return $localize`${property?.name ?? ''}:property:, Lease #${name}:lease:`;
  }

  isAvailable({ roommates }: Rental): boolean {
    // Without a current roommate or without rules the answer is no.
    return !!this.rentalService.getCurrentRoommate(roommates)?.meta.rules?.can_subscribe.allowed;
  }

  hasSubscription({ roommates }: Rental): boolean {
    return !!this.rentalService.getCurrentRoommate(roommates)?.meta.has_credit_bureau_subscription;
  }

  getDisabledState({ rent_from }: Pick<Lease, 'rent_from'>): CreditBureauDisableState | null {
    // Days in this format compare correctly as text, and `slice` drops a time of day. A lease that
    // starts today is enabled, one that starts tomorrow is not.
    return rent_from.slice(0, 10) > toDateTime().format('yyyy-MM-dd') ? CreditBureauDisableState.Future : null;
  }

  getRentalsWithAvailableCreditBureau<Home extends Rental>(rentals: readonly Home[]): Home[] {
    return rentals.filter((rental) => this.isAvailable(rental) && !this.hasSubscription(rental));
  }

  /** Those that have begun. */
  getRentalOptions(rentals: readonly Lease[]): { key: number; value: string }[] {
    return this.getRentalsWithAvailableCreditBureau(rentals)
      .filter((rental) => !this.getDisabledState(rental))
      .map((rental) => ({ key: Number(rental.id), value: this.getRentalDetails(rental) }));
  }
}

/**
 * Past months bought alone have an event of their own; `with_back_rent` tells apart the two
 * purchases that include a subscription.
 */
@Injectable({ providedIn: 'root' })
export class CreditBureauEventService {
  private readonly tagManagerService = inject(TagManagerService);

  start(): void {
    this.tagManagerService.pushEventWithUser({ event: 'rent_reporting_wizard_start' });
  }

  subscribe(with_back_rent: boolean): void {
    this.tagManagerService.pushEventWithUser({ event: 'rent_reporting_subscribe', with_back_rent });
  }

  purchase(): void {
    this.tagManagerService.pushEventWithUser({ event: 'rent_reporting_purchase_back_rent_only' });
  }

  finished(): void {
    this.tagManagerService.pushEventWithUser({ event: 'rent_reporting_wizard_finished' });
  }
}
