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
}

interface Dated {
  created_at: string;
}

interface Scored {
  meta?: { reported?: { credit_score?: number | null } | null } | null;
}

export class ScreeningScoreHelper {
  static getLastScreeningByDate<Request extends Dated>(requests: readonly Request[] | null | undefined): Request | undefined {
    return requests?.reduce((last, request) => (request.created_at > last.created_at ? request : last), requests[0]!);
  }

  /** Of the best score there is. */
  static getScorePercent({ meta }: Scored, scale = 100): number {
    return Math.round((scale * (meta?.reported?.credit_score ?? 0)) / TransUnionConfig.creditScore.max);
  }

  static getActiveScreening<Request extends Dated & { status: ScreeningStatus }>(
    requests: readonly Request[] | null | undefined,
  ): Request | undefined {
    return ScreeningScoreHelper.getLastScreeningByDate(requests?.filter(({ status }) => !ENDED.includes(status)));
  }
}
