/*
 * Picks the screening that counts among several, and turns a credit score into a share of the
 * scale. Requests that came to nothing are dropped before the latest is sought, so a newer
 * canceled one doesn't hide an older one still running.
 */
import { ScreeningStatus } from './screening-request';

/** They came to nothing. */
const ENDED = [
  ScreeningStatus.AutoCanceled,
  ScreeningStatus.Canceled,
  ScreeningStatus.Declined,
  ScreeningStatus.Error,
  ScreeningStatus.NotFound,
  ScreeningStatus.Suspended,
];

export class TransUnionConfig {
  static readonly creditScore = { min: 300, max: 850 };
  /** Of the bureau. */
  static readonly callCenterPhone = '18885550148';
}

interface Dated {
  created_at: string;
}

interface Scored {
  meta?: { reported?: { credit_score?: number | null } | null } | null;
}

export class ScreeningScoreHelper {
  /**
   * Undefined for a missing or an empty list. Dates are compared as texts, which needs one format
   * and offset throughout; at equal dates the earlier entry stays.
   */
  static getLastScreeningByDate<Request extends Dated>(requests: readonly Request[] | null | undefined): Request | undefined {
    return requests?.reduce((last, request) => (request.created_at > last.created_at ? request : last), requests[0]!);
  }

  /** Between the worst and the best there is: a bad score would stand in the good half otherwise. */
  static getScorePercent({ meta }: Scored, scale = 100): number {
    return ScreeningScoreHelper.getPercentOf(meta?.reported?.credit_score ?? 0, scale);
  }

  /**
   * For 575 it is 100 * 275 / 550 = 50. Scores below 300, and the 0 of a missing score, are held
   * at 0 and don't turn negative.
   */
  static getPercentOf(score: number, scale = 100): number {
    const { min, max } = TransUnionConfig.creditScore;
    return Math.round((scale * Math.max(0, score - min)) / (max - min));
  }

  static getActiveScreening<Request extends Dated & { status: ScreeningStatus }>(
    requests: readonly Request[] | null | undefined,
  ): Request | undefined {
    return ScreeningScoreHelper.getLastScreeningByDate(requests?.filter(({ status }) => !ENDED.includes(status)));
  }
}
