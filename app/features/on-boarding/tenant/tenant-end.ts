import type { OnBoardingDone } from '../end/on-boarding-well-done-modal.component';

/** For tenants who have not looked for a home. */
export const accountDone: OnBoardingDone = { text: $localize`You have successfully set up your Tenant account.` };
