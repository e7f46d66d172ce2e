import { guardHook, stateHook } from '@app/core/guards/guard-hook';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { OnBoardingStatusService } from './api/on-boarding-status.service';
import { OnBoardingState } from './on-boarding-state';
import { OnBoardingFinishedGuard } from './on-boarding.guards';

/** Around the first steps of a role. */
export const firstStepsState = (url: string): NgHybridStateDeclaration => ({
  name: OnBoardingState.Main,
  url,
  abstract: true,
  onEnter: guardHook([OnBoardingFinishedGuard]),
  onExit: stateHook((transition) => void transition.injector().get<OnBoardingStatusService>(OnBoardingStatusService).putOff()),
});
