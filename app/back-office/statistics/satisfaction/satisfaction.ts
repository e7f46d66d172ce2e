/*
 * Describes the answers about satisfaction and reduces their ratings to one score. `getScore`
 * takes the shares of "Great" and "Not good" from `getGoodBadScores`, which leaves "Okay" out of
 * both.
 */
import type { FeedbackRating } from '@app/features/support/api/ticket-terms';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { FeedbackRating as Rating } from '@app/features/support/api/ticket-terms';

export interface RatingCount {
  title: FeedbackRating;
  count: number;
  /** In the time of the same length before. */
  previous: number;
}

export interface SatisfactionStats {
  /** Rated or not. */
  resolved: number;
  /**
   * One item for each rating, as the helper takes the first that matches.
   */
  items: RatingCount[];
  workload: Record<'first_reply' | 'new_tickets' | 'replies' | 'solution', number>;
}

export interface ColleagueStats extends SatisfactionStats {
  id: number;
  name: string;
}

/** "Okay" is no opinion. */
export class CustomerSatisfactionHelper {
  static getGoodBadScores(items: readonly RatingCount[], rating: FeedbackRating): { total: number; percent: number } {
    // A rating that is missing from the items counts as 0.
    const countOf = (asked: FeedbackRating) => items.find(({ title }) => title === asked)?.count ?? 0;
    const total = countOf(Rating.Great) + countOf(Rating.NotGood);
    return { total, percent: PercentagePipe.transform(countOf(rating), total) };
  }

  /** From 0 to 100. Nothing as long as nobody has an opinion. */
  static getScore(items: readonly RatingCount[]): number | undefined {
    const { total, percent: good } = this.getGoodBadScores(items, Rating.Great);
    // 30 "Great" and 10 "Not good" give 75 - 25 = 50, however many "Okay" there are. With 1 and 3
    // it would be -50, which becomes 0.
    return total ? Math.max(0, good - this.getGoodBadScores(items, Rating.NotGood).percent) : undefined;
  }
}
