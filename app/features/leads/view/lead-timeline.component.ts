/*
 * Loads the history of one lead page by page and shows it under a heading for each day. The list
 * asks the API for the lead and tab given as inputs, and the template groups the loaded entries by
 * day before drawing them. The parent can have everything fetched again through `reload`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { TimelineApi } from '@app/features/calendar/timeline/api/timeline.api';
import { timelineTabI18n } from '@app/features/calendar/timeline/api/timeline-labels';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { LeadTimelineEntry } from '../api/lead-timeline';
import { LeadTimelineEntryComponent } from './lead-timeline-entry.component';
import { groupByDay } from './timeline-days';

/** What has happened with a lead, by day. */
@Component({
  selector: 'lead-timeline',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeadTimelineEntryComponent, ListPageModule],
  template: `
    <list-rows [texts]="texts()">
      <ng-template let-entries [listRows]="list">
        @for (day of days(entries); track day.date) {
          <section>
            <h2>{{ nameOf(day.date) }}</h2>
            @for (entry of day.entries; track entry.id) {
              <lead-timeline-entry [entry]="entry" />
            }
          </section>
        }
      </ng-template>
    </list-rows>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-5);
    }

    section {
      display: grid;
      gap: var(--space-4);
      margin-bottom: var(--space-5);
    }

    h2 {
      display: flex;
      gap: var(--space-4);
      align-items: center;
      color: var(--muted);
      font-size: var(--text-sm);

      &::after {
        flex: 1;
        height: 1px;
        background: var(--line);
        content: '';
      }
    }

    @media (max-width: 767.98px) {
      :host {
        padding: var(--space-4);
      }
    }
  `,
})
export class LeadTimelineComponent {
  readonly leadId = input.required<number>();
  readonly tab = input.required<TimelineTab>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly timelineApi = inject(TimelineApi);

  /**
   * Both inputs are read inside `load`, not while the list is being built: a required input throws
   * when it is read before it has been set.
   */
  protected readonly list = new ListPage<LeadTimelineEntry>({
    take: 12,
    // Missing values fall back to the first page and 12 entries, so a query with only page 2 asks
    // for page 2 with 12.
    load: ({ custom: { page = 1, take = 12 } }) => {
      const query = { id: this.leadId(), type: EntityKind.Lead, tab: this.tab(), page, take };
      return this.timelineApi.getList<LeadTimelineEntry>(query);
    },
  });
  /**
   * The tab for everything needs its own sentence, as the other one has the name of the tab in it.
   */
  protected readonly texts = computed(() => ({
    icon: 'ri-time-line',
    empty:
      this.tab() === TimelineTab.All
        ? $localize`Nothing here yet`
        : $localize`There is no added ${timelineTabI18n[this.tab()]}:tab: on this page.`,
    failed: $localize`The timeline could not be loaded`,
  }));

  /**
   * Public because the lead's page calls it once the record has changed.
   */
  reload(): void {
    this.list.reload();
  }

  /**
   * The time zone decides the day: 02:00 UTC on May 5 is still May 4 in New York. Grouping by the
   * raw date would put such an entry under the wrong heading.
   */
  protected days(entries: readonly LeadTimelineEntry[]) {
    return groupByDay(entries, this.dateFormatService.timeZone);
  }

  /**
   * Gets the `date` of a group, which is also what the template tracks the sections by.
   */
  protected nameOf(date: string): string {
    return this.dateFormatService.nameDay(date);
  }
}
