/*
 * Shows today's date and, to users who may view the calendar, how many reminders they have along
 * with a link to it. The count comes from a counter signal and the date from a computed that
 * follows the current-date signal. Both therefore change in place while the page stays open,
 * without any call from outside.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { counterSignal } from '@app/core/counters/counter-signal';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { injectCurrentDate } from '@app/ui/services/dates/current-date.service';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { toDateTime } from '@app/ui/services/dates/date-time';

@Component({
  selector: 'home-statistic-calendar-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, LinkDirective, RouterLinkDirective],
  host: { 'data-test': 'widget-today-reminder' },
  template: `
    <i aria-hidden="true" class="ri-calendar-line"></i>
    <h2 i18n>Today, {{ today() | dateFormat: 'date' }}</h2>
    @if (isAllowed) {
      <p>
        @if (reminders() === 1) {
          <ng-container i18n>You have <b>1 reminder</b> for <b>Today</b>.</ng-container>
        } @else if (reminders()) {
          <ng-container i18n
            >You have <b>{{ reminders() }} reminders</b> for <b>Today</b>.</ng-container
          >
        } @else {
          <ng-container i18n>There are no reminders for <b>Today</b>.</ng-container>
        }
      </p>
      <a data-test="view-all" i18n link routerLink="/calendar" size="sm">View all</a>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-3);
      align-items: center;
      min-height: 56px;
      padding: var(--space-3) var(--space-4);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    i {
      color: var(--muted);
      font-size: 20px;
    }

    h2 {
      font-size: var(--text-lg);
    }

    a {
      margin-inline-start: auto;
    }
  `,
})
export class HomeTodayWidgetComponent {
  /**
   * Asked once, at creation. Without the right the sentence about reminders and the link are left
   * out, while the date remains.
   */
  protected readonly isAllowed = inject(PermissionService).hasPermission(PermissionSection.Calendar, PermissionAction.View);
  /**
   * The template tells three cases apart: exactly 1 has its own singular sentence, other truthy
   * counts use the plural, and 0 or a missing count reads as no reminders.
   */
  protected readonly reminders = counterSignal(CounterType.Calendar);
  private readonly now = injectCurrentDate();
  /**
   * `toDateTime()` is no signal, so a computed that called it alone would keep its first result
   * for good. Reading `now` and ignoring its value creates the dependency that makes it run again.
   */
  protected readonly today = computed(() => {
    // It is over at midnight.
    this.now();
    return toDateTime().format();
  });
}
