import { beforeLanding } from '../../core/feature';
import { rememberChanges, rememberSteps } from './applications-elsewhere';
import { forgetPaidFees, reviewOncePaid } from './fee';
import { takeAnswers } from './information-requests';
import { tellSides } from './told-applications';

/** In this order: answers and payments give an application another status, which its timeline and both sides hear of. */
export const followingChanges = beforeLanding((work) => {
  for (const follow of [takeAnswers, reviewOncePaid, forgetPaidFees, rememberChanges, rememberSteps, tellSides]) follow(work);
});
