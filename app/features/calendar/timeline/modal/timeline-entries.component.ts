import { ChangeDetectionStrategy, Component, type OnInit, computed, inject, input, signal } from '@angular/core';
import type { Permission } from '@app/core/permissions/permission.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { InfiniteScrollComponent } from '@app/ui/lists/scroll/infinite-scroll.component';
import { type TimelineBtnOptions, type TimelineEntry, TimelineTab } from '../api/timeline';
import { TimelineApi } from '../api/timeline.api';
import type { TimelineApiConfig } from '../api/timeline-api-config';
import { TimelineEntryComponent } from './timeline-entry.component';

const TAKE = 12;

/** The entries of one tab, the newest first. More come as the user scrolls down. */
@Component({
  selector: 'timeline-entries',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    InfiniteScrollComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    TimelineEntryComponent,
  ],
  templateUrl: './timeline-entries.component.html',
  styleUrl: './timeline-entries.component.css',
})
export class TimelineEntriesComponent implements OnInit {
  readonly subject = input.required<Pick<TimelineBtnOptions, 'id' | 'type'>>();
  readonly tab = input.required<TimelineTab>();
  readonly config = input.required<TimelineApiConfig>();
  /** To change notes. */
  readonly right = input.required<NonNullable<Permission>>();

  private readonly timelineApi = inject(TimelineApi);

  protected readonly entries = signal<readonly TimelineEntry[]>([]);
  protected readonly isLoading = signal(false);
  protected readonly hasFailed = signal(false);
  private readonly isWhole = signal(false);
  protected readonly isResting = computed(() => this.isLoading() || this.isWhole() || this.hasFailed());
  protected readonly isAboutNotes = computed(() => [TimelineTab.Notes, TimelineTab.Tasks].includes(this.tab()));
  private newest = 0;

  ngOnInit(): void {
    void this.loadNext();
  }

  protected loadNext(): Promise<void> {
    // Others may have come in at the top meanwhile: they push down what is there already.
    return this.load(Math.floor(this.entries().length / TAKE) + 1, TAKE, (list) => {
      const known = new Set(this.entries().map(({ id }) => id));
      return [...this.entries(), ...list.filter(({ id }) => !known.has(id))];
    });
  }

  /** As many as there are now, so that nobody loses their place. */
  reload(): Promise<void> {
    return this.load(1, Math.max(1, Math.ceil(this.entries().length / TAKE)) * TAKE, (list) => list);
  }

  private async load(page: number, take: number, merge: (list: TimelineEntry[]) => readonly TimelineEntry[]): Promise<void> {
    const request = ++this.newest;
    this.isLoading.set(true);
    this.hasFailed.set(false);
    const { id, type } = this.subject();
    const answer = await this.timelineApi.getList({ id, type, tab: this.tab(), page, take }).catch(() => undefined);
    if (request !== this.newest) return;
    this.isLoading.set(false);
    this.hasFailed.set(!answer);
    if (!answer) return;
    this.entries.set(merge(answer.list));
    this.isWhole.set(answer.pagination.current_page >= answer.pagination.total_pages);
  }
}
