import type { ScreeningReports } from '@app/features/screening/api/screening-report';
import type { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { part } from '../../core/feature';
import type { Work } from '../../core/work';

/** What the bureaus tell the API host of an order, in their own time. */
export interface BureauNews {
  /** As the host has named its order. */
  readonly reference: number;
  /** A part of the report. It repeats the applicant's social security number. */
  readonly reports?: ScreeningReports;
  /** Nothing more will come. */
  readonly isComplete?: boolean;
  /** The order has ended without a report, or waits for a call. */
  readonly ended?: ScreeningStatus;
  /** The call centre has found out by itself who it is. */
  readonly isIdentified?: boolean;
}

export const bureauListener = part((hear: (work: Work, news: BureauNews) => void) => ({ hear }));
