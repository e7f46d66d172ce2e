/*
 * Draws the tabs that lead between the flagged lists, with the number of reports waiting in each,
 * and takes part of the current filter along as query parameters. The counts are read from the
 * shared counter store, while the filter comes in from the list that hosts the tabs.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { ObjectHelper } from '@app/core/model/object.helper';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { FlaggedRoute } from '../api/moderation-route';

/** What visitors have reported. Search, dates and order go along to the next list. */
@Component({
  selector: 'flagged-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabLinkDirective, TabsComponent],
  template: `
    <tabs>
      @for (tab of tabs; track tab.link) {
        <a [attr.data-test]="tab.label" [queryParams]="kept()" [tabLink]="tab.link">
          {{ tab.label }}
          @if (counters()[tab.counter]; as count) {
            ({{ count }})
          }
        </a>
      }
    </tabs>
  `,
  styles: `
    :host {
      --tabs-inset: 0;

      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class FlaggedTabsComponent {
  /** What the list is narrowed by. */
  readonly params = input.required<Record<string, unknown>>();

  protected readonly counters = inject(CounterService).counterStore;
  protected readonly tabs = [
    { label: $localize`Listings`, link: FlaggedRoute.Listing, counter: CounterType.ReportedListing },
    { label: $localize`Public renter profiles`, link: FlaggedRoute.RenterProfile, counter: CounterType.ReportedTenantProfiles },
    { label: $localize`SP business profiles`, link: FlaggedRoute.BusinessProfile, counter: CounterType.ReportedBusinessProfiles },
  ];
  /**
   * Status and reported issue stay behind on purpose of their options: listings and profiles each
   * have their own, so a value from one list would not fit the other.
   */
  protected readonly kept = computed(() => {
    const { date, search, sort_direction } = this.params();
    return ObjectHelper.getObjectWithoutNulls({ date, search, sort_direction });
  });
}
