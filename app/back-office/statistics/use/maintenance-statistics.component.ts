/*
 * Describes the maintenance page, whose fifteen figures are mostly splits of the same requests by
 * one trait. Small builders make the entries that resemble each other, and the rest are written
 * out in the list. Where the answer is a plain set of counts, a label map names them; the
 * approvals and categories have a nested or linked shape and are turned into rows by callbacks.
 * The shared statistics page gets the component itself and reads the list.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { maintenancePriorityI18n, maintenanceStatusI18n, maintenanceStatusOptions } from '@app/features/maintenance/api/maintenance-labels';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { choice, manyColors, rowsLoader } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

const { Danger, Info, Primary, Progress, Warning } = ChartColor;
const base = '/admin/stats/workorders';
/**
 * One control shared by the three figures that offer a choice of status: accounting, assignees and
 * statuses. The outer key is the name under which the control is handed over.
 */
const status = { status: choice($localize`Status`, maintenanceStatusOptions) };

/**
 * One answer serves two figures: the outer counts tell whether requests were sent for approval,
 * the nested ones how the owners decided. Each figure loads it by itself.
 */
type Approvals = Record<'not_send_for_approval' | 'send_for_approval', number> & {
  statuses: Record<'approved' | 'canceled' | 'declined' | 'pending', number>;
};
/**
 * Keyed by the id of the category, which is what parent_id refers to. A parent_id of null marks a
 * category of the first level.
 */
type Categories = Record<string, { name: string; count: number; parent_id: number | null }>;

/**
 * Makes the figure of one level out of an answer that holds both. Given 1: Plumbing without a
 * parent and 7: Leak with parent_id 1, the main figure has the row Plumbing, and the other one has
 * Plumbing: Leak.
 */
const categories = (title: string, isMain: boolean): Statistic => ({
  title,
  info: $localize`Shows the total number of maintenance requests and selected categories of 1st/2nd level within the applied time period.`,
  loader: rowsLoader<Categories>(`${base}/categories`, (answer) =>
    Object.values(answer).flatMap(({ count, name, parent_id }) => {
      // An entry is dropped when its level is not the wanted one; flatMap makes an empty list
      // vanish. Leak has a parent, so the left side is false: it goes when isMain is true and
      // stays when it is false.
      if ((parent_id === null) !== isMain) return [];
      // The parent's name is looked up in the same answer, so that has to hold the parent as well.
      // The parent_id cannot be null where it is used, because first-level entries were already
      // dropped from the figure of sub-categories.
      return [[isMain ? name : `${answer[parent_id!]?.name}: ${name}`, count] as const];
    }),
  ),
  charts: isMain ? ['column', 'legend'] : ['shares'],
  colors: [Primary, Progress, Danger, Warning, Info, ChartColor.AdminGreen, ChartColor.AdminGrayLight],
  isWide: true,
});

/** In how many requests something was used. */
const use = (path: string, title: string, labels: Record<string, string>, more: Partial<Statistic> = {}): Statistic => ({
  title,
  loader: new ChartTranslateLoader(`${base}/${path}`, labels),
  charts: ['donut', 'legend'],
  colors: [Primary, Danger, Warning, Info],
  ...more,
});

/**
 * Shared by both approval figures, as each of them shows one half of what it says.
 */
const approvalInfo = $localize`Shows how many maintenance requests were sent to owners for approval, and what they decided.`;

@Component({
  selector: 'maintenance-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class MaintenanceStatisticsComponent extends StatisticsPage {
  readonly heading = $localize`Maintenance`;
  /**
   * Entries made by use start as a donut with a legend in four colors, and their last argument is
   * spread over that, so it wins: the statuses keep the donut but take manyColors, while
   * accounting and assignees become columns. The keys of each label map are those of the answer
   * and must not be translated or renamed. The owners' decisions are listed by hand, which fixes
   * their order from pending to canceled whatever the order of the keys in the answer.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`Maintenance Request Activity`,
      info: $localize`Shows the number of maintenance requests created by selected account(s) within the applied time period.`,
      loader: new ChartRowsLoader('/admin/stats/activity/workorders'),
      charts: ['bars', 'legend'],
      colors: [Warning, Primary],
      hasTotal: true,
      isWide: true,
    },
    use(
      'transactions',
      $localize`MR Accounting`,
      { income: $localize`Income`, expense: $localize`Expense`, liability: $localize`Liability` },
      {
        info: $localize`Shows the total number of created invoices related to a particular maintenance requests within the applied time period.`,
        charts: ['column', 'legend'],
        controls: status,
      },
    ),
    use(
      'assignees',
      $localize`Assignee`,
      { professional: $localize`Service Pro`, team: $localize`Team`, unassigned: $localize`Unassigned` },
      {
        info: $localize`Shows the total number of the maintenance requests within the applied period of time and how many of them were assigned or remain unassigned.`,
        charts: ['column', 'legend'],
        controls: status,
      },
    ),
    use('statuses', $localize`Statuses`, maintenanceStatusI18n, {
      info: $localize`Shows the total number of the maintenance requests and its statuses within the applied time period.`,
      controls: status,
      colors: manyColors,
    }),
    use('priorities', $localize`Priorities`, maintenancePriorityI18n, {
      colors: [ChartColor.AdminGray, ChartColor.ProBlue, Warning, Danger],
    }),
    use(
      'files',
      $localize`Attachments`,
      { with_files: $localize`With files`, without_files: $localize`Without` },
      {
        info: $localize`Shows the number of maintenance requests and the number/percentage of added images/videos within the applied time period.`,
        colors: [Warning, Info],
      },
    ),
    use(
      'equipments',
      $localize`Equipment`,
      { with_equipment: $localize`With equipment`, without_equipment: $localize`Without` },
      {
        info: $localize`Shows the total number of maintenance requests and the number/percentage in how many requests at least one equipment was added within the applied time period.`,
        colors: [Danger, Primary],
      },
    ),
    use('materials', $localize`Materials`, { with_materials: $localize`With materials`, without_materials: $localize`Without` }),
    use('property', $localize`Property`, { with_property: $localize`With a property`, without_property: $localize`Without` }),
    use('recurring', $localize`Recurring`, { recurring: $localize`Recurring`, single: $localize`Single` }),
    use(
      'communication',
      $localize`Communication`,
      {
        landlord: $localize`Landlord alone`,
        landlord_tenant: $localize`Landlord and tenant`,
        landlord_professional: $localize`Landlord and service pro`,
        all: $localize`All of them`,
      },
      { info: $localize`Shows the number of chats and the all possible combination of participants within the applied time period.` },
    ),
    {
      title: $localize`Owner Approval`,
      info: approvalInfo,
      loader: rowsLoader<Approvals>(`${base}/approvals`, ({ not_send_for_approval, send_for_approval }) => [
        [$localize`Not sent for the approval`, not_send_for_approval],
        [$localize`Sent for the approval`, send_for_approval],
      ]),
      charts: ['column', 'legend'],
      colors: [Danger, Primary],
    },
    {
      title: $localize`Owners’ decisions`,
      info: approvalInfo,
      loader: rowsLoader<Approvals>(`${base}/approvals`, ({ statuses: { approved, canceled, declined, pending } }) => [
        [$localize`Pending`, pending],
        [$localize`Approved`, approved],
        [$localize`Declined`, declined],
        [$localize`Canceled`, canceled],
      ]),
      charts: ['donut', 'legend'],
      colors: [Danger, Primary, Warning, Info],
    },
    categories($localize`Request Categories`, true),
    categories($localize`Sub-categories`, false),
  ];
}
