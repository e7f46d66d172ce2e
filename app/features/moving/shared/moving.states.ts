/*
 * Places the page for moving quotes below the state "rental", behind RentalPaidServiceGuard. The
 * parameter has to stay lease_id, because the page finds its record by that name.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { RentalPaidServiceGuard } from './rental-paid-service.guard';

/** Below the rental into which somebody moves. */
export const movingStates: NgHybridStateDeclaration[] = [
  {
    name: 'rental.paidService',
    url: '/{lease_id:int}/paid_service',
    data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
    onEnter: guardHook([RentalPaidServiceGuard]),
    loadComponent: () => import('../request/rental-paid-service.component').then((file) => file.RentalPaidServiceComponent),
  },
];
