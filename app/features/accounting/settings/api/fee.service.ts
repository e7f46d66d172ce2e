/*
 * Hands the shared list of grace period options to code that injects a service.
 */
import { Injectable } from '@angular/core';
import { lateFeeGracePeriodOptions } from '@app/features/leases/api/late-fee-labels';

/** For legacy screens. */
@Injectable({ providedIn: 'root' })
export class FeeService {
  readonly getGracePeriodOptions = () => lateFeeGracePeriodOptions;
}
