/*
 * Builds the rows of facts on a request's price, type, dates and work, and hands them to a request
 * panel together with the projected content. The facts signal is the centre: it reads the request,
 * formats its values through the date service and two pipes, and marks which rows this viewer may
 * see. The type getter supplies the wording for a one-time or recurring request. The ngProjectAs
 * attributes let slotted content reach the matching slot of the inner panel.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { MaintenanceRequest } from '../../api/maintenance';
import { maintenancePriorityI18n } from '../../api/maintenance-labels';
import { recurringRequestFrequencyI18n } from '../../api/maintenance-recurring-labels';
import { MaintenanceRecurringRoute } from '../../api/maintenance-route';
import { MaintenanceStatus } from '../../api/maintenance-terms';
import { BidPricePipe } from '../../jobs/shared/bid-price.pipe';
import { MaintenanceLaborTimePipe } from './maintenance-labor-time.pipe';
import { RequestPanelComponent } from './request-panel.component';

/** In which the work has been done, at least once. */
const done = [MaintenanceStatus.Resolved, MaintenanceStatus.Archived, MaintenanceStatus.InReview];

/** Who does it, and by when. What bears `headerAction` stands beside the title, `before` above the facts, `summary` in the line of phones, the rest below. */
@Component({
  selector: 'maintenance-view-general-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RequestPanelComponent],
  template: `
    <request-panel data-test="general-info" icon="ri-user-line" [facts]="facts()" [heading]="heading">
      <ng-content ngProjectAs="[summary]" select="[summary]" />
      <ng-content ngProjectAs="[headerAction]" select="[headerAction]" />
      <ng-content ngProjectAs="[before]" select="[before]" />
      <ng-content />
    </request-panel>
  `,
  providers: [BidPricePipe],
})
export class MaintenanceViewGeneralInfoComponent {
  readonly item = input.required<MaintenanceRequest>();

  /**
   * A pipe used as a service, because the price is formatted in code and not in the template.
   * Injecting it works since the component lists it in its providers.
   */
  private readonly bidPrice = inject(BidPricePipe);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly userService = inject(UserService);
  /**
   * Chosen once, when the component is created: professionals read the first heading, everybody
   * else the second.
   */
  protected readonly heading = this.userService.isProfessional() ? $localize`Request Information` : $localize`Assignee information`;

  protected readonly facts = computed((): Fact[] => {
    const { agreement, due, from, has_returned_key, initiated_at, labor_time_hours, labor_time_minutes, priority, recurring, status, to } =
      this.item();
    // A null date is passed through as null, so the formatter is called only with a real date.
    const day = (date: string | null) => date && this.dateFormatService.format(date, 'date');
    const moment = (time: string | null) => time && this.dateFormatService.format(time, 'date');
    // An answer about the key counts only when the status is one of those in done. A false on a
    // request in another status gives null, while the same false on a resolved one reads No. A
    // null answer stays null whatever the status.
    const isAnswered = has_returned_key !== null && done.includes(status);
    // Hides start, end, labor time and key from tenants. The price and the offer depend on the
    // agreement instead.
    const isShown = !this.userService.isTenant();
    // Rows that do not apply stay in the array with isShown off, and their values are still
    // computed. That is why agreement is guarded in the values too, not just in isShown.
    return [
      {
        label: $localize`Agreed price`,
        value: agreement && this.bidPrice.transform(agreement),
        isShown: !!agreement,
        isStrong: true,
        test: 'agreed-price',
      },
      { label: $localize`The offer`, value: agreement?.text, isShown: !!agreement?.text, isWide: true, test: 'offer' },
      { label: $localize`Type`, value: this.type, link: recurring && MaintenanceRecurringRoute.View(recurring.id), test: 'type' },
      { label: $localize`Priority`, value: maintenancePriorityI18n[priority], test: 'priority' },
      { label: $localize`Date initiated`, value: day(initiated_at), test: 'initiated-date' },
      { label: $localize`Date due`, value: day(due), test: 'due-date' },
      { label: $localize`Started work`, value: moment(from), isShown, test: 'started-work' },
      { label: $localize`Ended work`, value: moment(to), isShown, test: 'ended-work' },
      {
        label: $localize`Labor time`,
        value: MaintenanceLaborTimePipe.transform(labor_time_hours, labor_time_minutes),
        isShown,
        test: 'labor-time',
      },
      {
        label: $localize`Key returned`,
        value: isAnswered ? (has_returned_key ? $localize`Yes` : $localize`No`) : null,
        isShown,
        test: 'key-returned',
      },
    ];
  });

  /** The series itself is the landlord's. */
  private get type(): string {
    // Though a plain getter, it stays reactive: facts calls it inside its computed, so this read
    // of item is tracked there.
    const { recurring, recurring_id } = this.item();
    // There are three outcomes. Neither field set means one time; a loaded series gives "Recurring
    // / " and its period, with a link added in facts; an id without the series gives just
    // "Recurring" and no link.
    if (!recurring_id && !recurring) return $localize`One time`;
    return recurring ? $localize`Recurring / ${recurringRequestFrequencyI18n[recurring.period]}:period:` : $localize`Recurring`;
  }
}
