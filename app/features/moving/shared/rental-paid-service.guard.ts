/*
 * Admits visitors while the moving service is switched on and otherwise sends them to home.main.
 * Country and start of the lease are not looked at here.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import type { Transition } from '@uirouter/core';
import { MovingOfferService } from '../api/moving-offer.service';

@Injectable({ providedIn: 'root' })
export class RentalPaidServiceGuard extends BaseGuard {
  private readonly movingOfferService = inject(MovingOfferService);

  canActivate(transition: Transition): GuardResult {
    return this.movingOfferService.isOn || this.reject(transition, { redirectState: 'home.main', fallbackState: 'home.main' });
  }
}
