/*
 * Describes the page about properties, from activity over time to splits by lease status, unit
 * type, country and landlord. The first four figures come from one builder, and the others are
 * written out because their answers differ in shape: a list of objects, a record of counts or
 * ready pairs. Each of those is brought to pairs of a name and a count. The component passes
 * itself to the shared statistics page, which reads the heading and the list.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UserLandlordMode } from '@app/core/user/user-role';
import { ApplicationType } from '@app/features/applications/api/application';
import type { LeaseStatus } from '@app/features/leases/api/lease';
import { leaseStatusI18n } from '@app/features/leases/api/lease-labels';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { choice, propertyType, rowsLoader, usaOnly } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

/**
 * Gives the English name of a region whatever the language of the page, so US becomes United
 * States. A well-formed code without a known name comes back as it is, but one that is malformed
 * makes the lookup throw a RangeError, so the keys of the country answer have to be region codes.
 */
const regions = new Intl.DisplayNames('en', { type: 'region' });

const { AdminBlue, AdminDarkBlue, AdminGrayLight, AdminTeal, Danger, Info, Primary, Progress, Warning } = ChartColor;

/**
 * The kind is the last part of the address, so it has to be one that the server knows and is not a
 * text to translate. The choice for the USA is spread last: it is added to each activity figure
 * and would win over a control with the same key.
 */
const activity = (kind: string, title: string, controls: Statistic['controls']): Statistic => ({
  title,
  loader: new ChartRowsLoader(`/admin/stats/activity/${kind}`),
  charts: ['bars'],
  controls: { ...controls, ...usaOnly },
  hasTotal: true,
  isWide: true,
});

/** Homes, and what happens with them. */
@Component({
  selector: 'property-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  host: { 'data-test': 'feature-property' },
  template: '<statistics-page [page]="this" />',
})
export class PropertyStatisticsComponent extends StatisticsPage {
  readonly heading = $localize`Properties`;
  /**
   * The listings entry spreads an activity and then replaces its loader and charts, so title,
   * controls and width stay while the rows get labels for both kinds of syndication; the order of
   * the spread matters. Unit types arrive as text keys such as 2 and are made numbers to find
   * their label; keys of this kind are walked in ascending order. Answers about landlords are
   * pairs already and pass unchanged. The choice of units there starts at 0 and opens only while
   * property_type is Multi, so it relies on that control being in the same set.
   */
  readonly statistics: Statistic[] = [
    activity('properties', $localize`New properties`, propertyType),
    activity('applications', $localize`Applications`, {
      application_type: choice($localize`Filled in by`, [
        { key: ApplicationType.Renter, value: $localize`Renters` },
        { key: ApplicationType.Landlord, value: $localize`Landlords` },
      ]),
    }),
    {
      ...activity('listings', $localize`Listings`, {
        display: choice($localize`Status`, [
          { key: 'listed', value: $localize`Listed` },
          { key: 'unlisted', value: $localize`Unlisted` },
        ]),
      }),
      loader: new ChartTranslateLoader('/admin/stats/activity/listings', {
        standard: $localize`Without paid syndication`,
        advanced: $localize`With paid syndication`,
      }),
      charts: ['bars', 'legend'],
    },
    activity('leases', $localize`Leases`, propertyType),
    {
      title: $localize`Leases`,
      info: $localize`Shows the number of leases with statuses in the system filtered by the date.`,
      loader: rowsLoader<{ stats: { lease_status: LeaseStatus; count: number }[] }>('/admin/stats/property/leases', ({ stats }) =>
        stats.map(({ count, lease_status }) => [leaseStatusI18n[lease_status], count]),
      ),
      charts: ['donut', 'legend'],
      colors: [Primary, Info, Danger, AdminDarkBlue, Progress, AdminGrayLight, Warning, AdminBlue, AdminTeal],
      controls: usaOnly,
      test: 'properties-leases-widget',
    },
    {
      title: $localize`Properties And Units`,
      info: $localize`Shows the number all properties created in the system within a specific period of time.`,
      loader: new ChartTranslateLoader('/admin/stats/property/property_and_units', {
        properties: $localize`Properties`,
        units: $localize`Units`,
      }),
      charts: ['donut', 'legend'],
      colors: [AdminGrayLight, Info],
      controls: usaOnly,
      test: 'properties-and-units-widget',
    },
    {
      title: $localize`Multi-Unit Properties`,
      info: $localize`Shows the number or percentage of a specific type of multi-unit properties.`,
      loader: rowsLoader<Record<string, number>>('/admin/stats/property/units', (answer) =>
        Object.entries(answer).map(([type, count]) => [UnitTypeLabels[Number(type) as keyof typeof UnitTypeLabels], count]),
      ),
      charts: ['shares'],
      empty: { title: $localize`No units`, text: $localize`There are no units on this page.` },
      controls: usaOnly,
      test: 'properties-multi-unit-widget',
    },
    {
      title: $localize`Properties By Country`,
      info: $localize`Shows the total number of properties based on the country.`,
      loader: rowsLoader<Record<string, number>>('/admin/stats/property/properties', (answer) =>
        Object.entries(answer).map(([country, count]) => [regions.of(country) ?? country, count]),
      ),
      charts: ['shares'],
      empty: { title: $localize`No properties`, text: $localize`There are no properties on this page.` },
      controls: propertyType,
      test: 'properties-by-country-widget',
    },
    {
      title: $localize`Properties Per Landlord`,
      info: $localize`Shows how many landlords have a certain amount of properties.`,
      loader: rowsLoader<[string, number][]>('/admin/stats/property/landlords', (answer) => answer),
      charts: ['column'],
      controls: {
        scale: {
          label: $localize`Display units in`,
          options: [
            { key: 'singles', value: $localize`Singles` },
            { key: 'tens', value: $localize`Tens` },
            { key: 'hundreds', value: $localize`Hundreds` },
          ],
          value: 'singles',
        },
        landlord_mode: choice($localize`Select role`, [
          { key: UserLandlordMode.Landlord, value: $localize`Landlord` },
          { key: UserLandlordMode.PM, value: $localize`Property Manager` },
        ]),
        ...propertyType,
        show_units: { label: $localize`Show Units`, value: 0, isOpen: ({ property_type }) => property_type === PropertyType.Multi },
        ...usaOnly,
      },
      isWide: true,
      test: 'properties-per-landlord-widget',
    },
  ];
}
