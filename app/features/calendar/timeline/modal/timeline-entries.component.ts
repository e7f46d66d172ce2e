/*
 * Lists the timeline entries of one record and tab, twelve at a time. The list page asks for a
 * page through its load function, which takes record and tab from the inputs at that moment and
 * passes them to the API. The order is that of the answer, as nothing is sorted here. The modal
 * around it calls reload when a note was added.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { Permission } from '@app/core/permissions/permission.service';
import { InfiniteScrollComponent } from '@app/ui/lists/scroll/infinite-scroll.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type TimelineBtnOptions, TimelineTab } from '../api/timeline';
import { TimelineApi } from '../api/timeline.api';
import type { TimelineApiConfig } from '../api/timeline-api-config';
import { TimelineEntryComponent } from './timeline-entry.component';

/** The entries of one tab, the newest first. More come as the user scrolls down. */
@Component({
  selector: 'timeline-entries',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InfiniteScrollComponent, ListPageModule, TimelineEntryComponent],
  templateUrl: './timeline-entries.component.html',
  styleUrl: './timeline-entries.component.css',
})
export class TimelineEntriesComponent {
  readonly subject = input.required<Pick<TimelineBtnOptions, 'id' | 'type'>>();
  readonly tab = input.required<TimelineTab>();
  readonly config = input.required<TimelineApiConfig>();
  /** To change notes. */
  readonly right = input.required<NonNullable<Permission>>();

  private readonly timelineApi = inject(TimelineApi);

  protected readonly list = new ListPage({
    appends: true,
    take: 12,
    // The defaults apply when no page or size is given. With twelve a page, page 3 brings the
    // entries 25 to 36.
    load: ({ custom: { page = 1, take = 12 } }) => {
      // Inputs are read inside the function because a required input throws when it is read before
      // Angular has set it, as it would be during construction.
      const { id, type } = this.subject();
      return this.timelineApi.getList({ id, type, tab: this.tab(), page, take });
    },
  });
  /**
   * Computed, since the hint for an empty list depends on the tab: notes and tasks can be written
   * by the user, the rest comes by itself.
   */
  protected readonly texts = computed(() => ({
    icon: 'ri-time-line',
    empty: $localize`Nothing here yet`,
    description: [TimelineTab.Notes, TimelineTab.Tasks].includes(this.tab())
      ? $localize`Write a note above. With a date, it is a task and stands in the calendar.`
      : $localize`What happens from now on will stand here.`,
    failed: $localize`The timeline could not be loaded`,
  }));

  /**
   * Public for the parent, which reaches it through a view child.
   */
  reload(): void {
    this.list.reload();
  }
}
