/*
 * Turns the statistics of a team or a colleague into a card: a row of ratings with their share and
 * change, and the facts about the workload. Both are computed from `stats`, so they follow when
 * the parent passes another answer. The links take the period from `filter` and add the rating,
 * and the colleague if there is one, so that the ticket board can show the tickets behind a
 * number. The card loads nothing itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { TicketDeskRoute } from '@app/back-office/support/api/ticket-desk-route';
import { UserService } from '@app/core/user/user.service';
import { ticketERating } from '@app/features/support/api/ticket-labels';
import { FeedbackRating } from '@app/features/support/api/ticket-terms';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { SatisfactionStats } from './satisfaction';

/** How tickets were rated, compared with the time before, and how much work they were. Each figure leads to its tickets. */
@Component({
  selector: 'satisfaction-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, FactsComponent, RouterLinkDirective],
  host: { class: 'm-panel-main-shadow' },
  template: `
    <h2>{{ heading() }}</h2>
    <ul>
      @for (rating of rated(); track rating.title) {
        <li>
          <a [attr.data-test]="'rating-' + rating.title" [queryParams]="linkTo(rating.title)" [routerLink]="board">
            <b>{{ rating.percent }}%</b>
            <span>{{ rating.count }} <e-status isIcon [options]="looks" [status]="rating.title" /></span>
          </a>
          <small [class]="rating.tone">
            @if (rating.difference > 0) {
              <i aria-label="More" class="ri-arrow-up-line" i18n-aria-label role="img"></i>
            } @else if (rating.difference < 0) {
              <i aria-label="Fewer" class="ri-arrow-down-line" i18n-aria-label role="img"></i>
            }
            {{ abs(rating.difference) }}
          </small>
        </li>
      }
    </ul>
    <small i18n>Arrows compare with the period before</small>
    <facts [facts]="workload()" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      align-content: start;
      padding: var(--space-5);
    }

    h2 {
      font-size: var(--text-lg);
    }

    ul {
      display: grid;
      margin: 0;
      padding: 0;
      list-style: none;
      grid-template-columns: repeat(3, auto);
      gap: var(--space-2);
      justify-content: space-between;
    }

    a {
      display: grid;
      gap: 2px;
      justify-items: start;
    }

    b {
      color: var(--ink);
      font-size: var(--text-xl);
      font-weight: 650;
    }

    span {
      display: inline-flex;
      gap: var(--space-2);
      align-items: center;
    }

    small {
      color: var(--muted);

      &.is-good {
        color: var(--brand-word);
      }

      &.is-bad {
        color: var(--danger-ink);
      }
    }
  `,
})
export class SatisfactionCardComponent {
  readonly heading = input.required<string>();
  readonly stats = input.required<SatisfactionStats>();
  readonly filter = input.required<object>();
  /**
   * Left out for the card of the team, whose links then cover everybody.
   */
  readonly colleagueId = input<number>();

  /** Not everybody who sees the figures reads the tickets. */
  protected readonly board = TicketPermission.view(inject(UserService).user().role) ? TicketDeskRoute.Board : null;
  /**
   * Templates can't reach `Math`. The arrow already tells the direction, so the number goes
   * without its sign.
   */
  protected readonly abs = Math.abs;
  protected readonly looks = ticketERating;
  /**
   * The shares are of all ratings, "Okay" included, and so differ from those behind the score.
   * Titles must not repeat among the items, since the template tracks the rows by them.
   */
  protected readonly rated = computed(() => {
    const { items } = this.stats();
    const total = items.reduce((sum, { count }) => sum + count, 0);
    const toldOf = ({ count, previous, title }: (typeof items)[0]) => {
      // Without any ratings each share is 0 instead of NaN. As each is rounded by itself, they
      // need not add up to 100: three ratings with one answer each give 33, 33 and 33.
      const percent = total ? Math.round((100 * count) / total) : 0;
      // The change is in answers, not in percentage points: 8 after 5 gives 3, whatever the shares
      // were.
      const difference = count - previous;
      // More is better only for "Great"; for the others fewer is.
      const isBetter = title === FeedbackRating.Great ? difference > 0 : difference < 0;
      // No colour without a change, and none for "Okay", whichever way it went. Three more "Great"
      // are good, three more "Not good" are bad.
      const tone = !difference || title === FeedbackRating.Okay ? '' : isBetter ? 'is-good' : 'is-bad';
      return { title, count, percent, difference, tone };
    };
    // Shown in the opposite order of the answer. `map` has made a new array, so reversing it
    // leaves the input as it was.
    return items.map(toldOf).reverse();
  });
  /**
   * The numbers appear as they come, without rounding, and the two durations are labelled as
   * hours.
   */
  protected readonly workload = computed(() => {
    const { first_reply, new_tickets, replies, solution } = this.stats().workload;
    return [
      { label: $localize`New tickets`, value: String(new_tickets) },
      { label: $localize`First reply`, value: $localize`${first_reply}:hours: h` },
      { label: $localize`Solution`, value: $localize`${solution}:hours: h` },
      { label: $localize`Replies for each ticket`, value: String(replies) },
    ];
  });

  protected linkTo(rating: number): object {
    // A colleague with the id 7 adds `support_ids: 7`; without an id nothing is spread and the key
    // is missing altogether. `rating` comes after the filter, so it wins over a key of the same
    // name there.
    return { ...this.filter(), rating, ...(this.colleagueId() && { support_ids: this.colleagueId() }) };
  }
}
