/*
 * Registers the app-wide guards in two lists, one per token of the guard runner.
 */
import type { Provider } from '@angular/core';
import { ENTRY_GUARDS, TRANSITION_GUARDS } from '@app/core/router/guard-runner';
import { AchTwoFactorGuard } from './ach-two-factor.guard';
import { MandatoryTwoFactorGuard } from './mandatory-two-factor.guard';
import { SuspendedUserGuard } from './suspended-user.guard';

/** The guards of all states. */
export function provideGuards(): Provider[] {
  // Neither token is provided with `multi`, so providing one again would replace its whole list.
  return [
    { provide: TRANSITION_GUARDS, useValue: [MandatoryTwoFactorGuard] },
    { provide: ENTRY_GUARDS, useValue: [AchTwoFactorGuard, SuspendedUserGuard] },
  ];
}
