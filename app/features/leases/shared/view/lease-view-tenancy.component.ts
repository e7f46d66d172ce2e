/*
 * Shows the name, status and dates of a lease, with a line for the time that has passed. The last
 * day is settled once, and both the line and the shown end use it, so they cannot disagree.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ProgressLineComponent } from '@app/ui/display/small/progress-line.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { type Lease, LeaseStatusHelper, LeaseType } from '../../api/lease';
import { leaseEStatus, leaseTypeI18n } from '../../api/lease-labels';

/** How much of a lease has passed, in percent. One without an end is either ahead or on its way. */
export function getPassedPercent({ rent_from, rent_to }: Pick<Lease, 'rent_from' | 'rent_to'>): number {
  // Days since the start, which are negative while the lease is still ahead. On the first day they
  // are 0, so the line is empty then, with or without an end.
  const passed = DateTime.from().diffInDays(rent_from);
  if (passed <= 0) return 0;
  // Ten days into a term of thirty gives 33. At least one day is assumed as the length, so a lease
  // that starts and ends on the same day does not divide by zero, and 100 is the most after the
  // end.
  return rent_to ? Math.min(100, Math.round((passed / Math.max(1, DateTime.from(rent_to).diffInDays(rent_from))) * 100)) : 100;
}

/** Which lease it is, and how long it lasts. Its content stands beside the name. */
@Component({
  selector: 'lease-view-tenancy',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, ProgressLineComponent],
  template: `
    <header>
      <h1 data-test="lease-view-name" i18n>Lease #{{ lease().name }}</h1>
      <ng-content />
      <e-status data-test="status" isIcon [options]="statuses" [status]="lease().lease_status" />
    </header>

    <div class="term">
      <progress-line aria-label="Passed" i18n-aria-label [percent]="percent()" [type]="isActive() ? 'primary' : 'master'" />
      <p>
        <span i18n>Starts</span>
        <strong data-test="rent_from">{{ start() }}</strong>
      </p>
      <p>
        @if (end(); as end) {
          <span i18n>Ends</span>
          <strong data-test="rent_to">{{ end }}</strong>
        } @else {
          <strong data-test="lease-type">{{ monthToMonth }}</strong>
        }
      </p>
    </div>
  `,
  styleUrl: './lease-view-tenancy.component.css',
})
export class LeaseViewTenancyComponent {
  readonly lease = input.required<Lease>();

  private readonly dateFormatService = inject(DateFormatService);

  protected readonly monthToMonth = leaseTypeI18n[LeaseType.MonthToMonth];
  protected readonly statuses = leaseEStatus;
  protected readonly isActive = computed(() => LeaseStatusHelper.isActive(this.lease().lease_status));
  /** Whoever moves out earlier, or later, ends it on that day. */
  private readonly lastDay = computed(() => this.lease().move_out_date ?? this.lease().rent_to);
  /**
   * Takes the day of moving out as the end, so the line fills up by that day and not by the agreed
   * one.
   */
  protected readonly percent = computed(() => getPassedPercent({ rent_from: this.lease().rent_from, rent_to: this.lastDay() }));
  protected readonly start = computed(() => this.dateFormatService.format(this.lease().rent_from, 'date'));
  /**
   * Without a last day this stays empty, and the template shows the month-to-month label instead
   * of an end.
   */
  protected readonly end = computed(() => {
    const day = this.lastDay();
    return day && this.dateFormatService.format(day, 'date');
  });
}
