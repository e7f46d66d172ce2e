import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import type { Transition } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { OnBoardingDataService } from './api/on-boarding-data.service';
import type { OnBoardingProgress } from './api/on-boarding.api';
import { OnBoardingEventService } from './on-boarding-event.service';
import { OnBoardingCoreState, OnBoardingState } from './on-boarding-state';

export const hasName = ({ name }: User): boolean => !!name?.trim();

/** Where "/on_boarding" leads: to what is missing, then to the first steps of the role, and home from there. */
export function nextCoreState(user: User, hasFirstSteps: boolean): string {
  if (!UserHelper.isSignedIn(user)) return 'auth.login';
  if (!user.role) return OnBoardingCoreState.Role;
  if (!hasName(user)) return OnBoardingCoreState.Name;
  return user.has_active_on_boarding && hasFirstSteps ? OnBoardingState.Redirect : 'home.main';
}

/** The step at which everybody begins. */
export const FIRST_STEP = 'welcome';

/** For the state that decides where a role's first steps go on. Only pages that let the user in: else it would never end. */
export const redirectBy =
  (next: (progress: OnBoardingProgress) => string | { state: string; params: object }) => async (transition: Transition) => {
    const injector = transition.injector();
    const progress = await firstValueFrom(injector.get<OnBoardingDataService>(OnBoardingDataService).onBoardingProgress$);
    if (progress.step === FIRST_STEP) injector.get<OnBoardingEventService>(OnBoardingEventService).start();
    return next(progress);
  };
