/*
 * Supplies the base progress guard with the welcome page's test and with the wizard as the other
 * state, sharing isGreeted with the redirect so both judge the step alike.
 */
import { Injectable } from '@angular/core';
import { OnBoardingState } from '../on-boarding-state';
import { OnBoardingProgressGuard } from '../on-boarding.guards';
import { isGreeted } from './owner-on-boarding';

@Injectable({ providedIn: 'root' })
export class OwnerWelcomeGuard extends OnBoardingProgressGuard {
  protected readonly otherwise = OnBoardingState.Wizard;
  protected readonly isOpen = isGreeted;
}
