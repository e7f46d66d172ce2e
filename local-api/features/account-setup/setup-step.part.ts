import type { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import type { Call } from '../../core/call';
import { part } from '../../core/feature';

export interface SetupStep {
  readonly type: OnBoardingStatisticEntryName;
  /** Nothing: this landlord has no such step. */
  readonly isPassed: (call: Call) => boolean | undefined;
}

/** What a new landlord does first, in the checklist on the home page. */
export const setupStep = part((type: SetupStep['type'], isPassed: SetupStep['isPassed']): SetupStep => ({ type, isPassed }));
