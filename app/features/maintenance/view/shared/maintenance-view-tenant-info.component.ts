/*
 * Turns the access details of a request into facts for a request panel: whether one may enter, the
 * alarm code, pets and the times that suit. Codes from the request are swapped for translated
 * labels, and dates go through the date service. The number of rows varies, since the available
 * dates get a row each and a single "Anytime" row stands in when there are none.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { MaintenanceRequest } from '../../api/maintenance';
import { maintenanceAvailableOnI18n, maintenanceResidencePetsI18n } from '../../api/maintenance-labels';
import { RequestPanelComponent } from './request-panel.component';

/** How to get in. Whatever bears `headerAction` stands beside the title, `summary` in the line of phones, the rest below the facts. */
@Component({
  selector: 'maintenance-view-tenant-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RequestPanelComponent],
  template: `
    <request-panel data-test="view-tenant-info" heading="Tenant information" i18n-heading icon="ri-bar-chart-box-line" [facts]="facts()">
      <ng-content ngProjectAs="[summary]" select="[summary]" />
      <ng-content ngProjectAs="[headerAction]" select="[headerAction]" />
      <ng-content />
    </request-panel>
  `,
})
export class MaintenanceViewTenantInfoComponent {
  readonly item = input.required<MaintenanceRequest>();

  private readonly dateFormatService = inject(DateFormatService);

  protected readonly facts = computed((): Fact[] => {
    const { available_on, entry_allowed, residence_alarm_code, residence_pets } = this.item();
    // Sorted after translation, so the order follows the labels the reader sees and not the codes.
    // The sort works on the new array from map and leaves the request untouched.
    const pets = residence_pets.map((pet) => maintenanceResidencePetsI18n[pet]).sort();
    // One text for each date, with its periods joined by commas after the dot, in the manner of
    // "May 4 · Morning, Evening".
    const options = available_on.map(({ date, periods }) =>
      [this.dateFormatService.format(date, 'date'), periods.map((period) => maintenanceAvailableOnI18n[period]).join(', ')].join(' · '),
    );
    // With two dates the Anytime row is switched off and the rows "Availability time 1" and
    // "Availability time 2" follow, their test ids ending in 1 and 2 because the index is raised
    // by one. Without dates the spread adds nothing and Anytime is shown.
    return [
      {
        label: $localize`Authorization`,
        value: entry_allowed ? $localize`Allowed to enter` : $localize`Only when somebody is home`,
        test: 'authorization-to-enter',
      },
      { label: $localize`Alarm code`, value: residence_alarm_code, test: 'alarm-code' },
      { label: $localize`Pets`, value: pets.join(', '), test: 'pets' },
      { label: $localize`Availability time`, value: $localize`Anytime`, isShown: !options.length, isWide: true, test: 'available-date' },
      ...options.map((value, index) => ({
        label: $localize`Availability time ${index + 1}:number:`,
        value,
        isWide: true,
        test: `available-date-block-${index + 1}`,
      })),
    ];
  });
}
