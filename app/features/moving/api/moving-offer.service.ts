/*
 * Decides whether a lease gets the moving offer: the service must be enabled in the configuration,
 * and country and date must suit isMovingOffered.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import type { Lease } from '@app/features/leases/api/lease';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { MOVING_SERVICE, isMovingOffered } from './moving';

@Injectable({ providedIn: 'root' })
export class MovingOfferService {
  /**
   * Read once, at creation; a missing entry counts as off.
   */
  readonly isOn = !!inject(AppConfigService).services?.[MOVING_SERVICE]?.enabled;

  isOffered({ rent_from, property }: Pick<Lease, 'rent_from'> & { property: { country: string } | null }): boolean {
    return this.isOn && isMovingOffered(rent_from, property?.country, toDateTime().format('yyyy-MM-dd'));
  }
}
