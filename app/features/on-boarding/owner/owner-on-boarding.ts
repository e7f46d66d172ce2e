/*
 * Decides from the progress alone which owner page comes next and what the closing message says.
 * The functions keep no state, so the redirect, the guard and the pages can share them.
 */
import type { OnBoardingProgress } from '../api/on-boarding.api';
import type { OnBoardingDone } from '../end/on-boarding-well-done-modal.component';
import { OnBoardingState } from '../on-boarding-state';

export enum OwnerOnBoardingCategory {
  Welcome = 'welcome',
  Connect = 'connect',
  Property = 'property',
}

/** The greeting is for whoever has gone no further yet. */
export const isGreeted = ({ step }: OnBoardingProgress): boolean => step === OwnerOnBoardingCategory.Welcome;

/**
 * An inviter with step 'welcome' gives Welcome; the same inviter with 'property' gives Wizard, and
 * so does having no inviter, whatever the step.
 */
export const nextOwnerState = (progress: OnBoardingProgress): string =>
  progress.inviter && isGreeted(progress) ? OnBoardingState.Welcome : OnBoardingState.Wizard;

export const ownerDone = ({ inviter }: OnBoardingProgress): OnBoardingDone => ({
  text: inviter
    ? $localize`You have successfully set up your Owner account.`
    : $localize`We've sent a connection request to the property manager. We'll notify you once it is accepted.`,
});
