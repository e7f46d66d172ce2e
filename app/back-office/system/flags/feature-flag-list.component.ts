/*
 * Shows staff the table of feature flags, with the status, dates and group type of each and a link
 * to its page. ListPage drives the screen: it calls load, which fetches the flags through
 * FeatureFlagApi and passes the answer through wholeList, and builds the cells from the column
 * functions. Nothing is switched here; that happens on the page a row links to.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { wholeList } from '@app/ui/patterns/list/whole-list';
import { map } from 'rxjs';
import { type FeatureFlag, featureFlagGroupTypeI18n, featureFlagTypeI18n, isFeatureActive } from '../api/feature-flag';
import { FeatureFlagApi } from '../api/feature-flag.api';
import { plainFilter } from '../api/plain.filter';
import { FeatureFlagRoute } from '../api/system-route';

/**
 * The keys are what the status column returns: a flag for which isFeatureActive is true gives 'on'
 * and is shown as Active. A new key there needs an entry here.
 */
const statuses: EStatusOptions = {
  on: { text: $localize`Active`, color: 'primary' },
  off: { text: $localize`Not active`, color: 'inactive' },
};

/** What staff can switch on and off, and for whom it is. */
@Component({
  selector: 'feature-flag-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page data-test="panel-feature-flags" heading="Feature flags" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class FeatureFlagListComponent {
  private readonly featureFlagApi = inject(FeatureFlagApi);

  protected readonly texts = {
    icon: 'ri-toggle-line',
    empty: $localize`No items`,
    description: $localize`There are no feature flags on this page.`,
    failed: $localize`The feature flags could not be loaded`,
  };
  protected readonly list = new ListPage<FeatureFlag>({
    isWhole: true,
    filter: plainFilter,
    // The loader takes no arguments, so neither a page nor a filter value reaches the request;
    // this goes together with isWhole above.
    load: () => this.featureFlagApi.getList().pipe(map(wholeList)),
    table: {
      columns: [
        { title: $localize`Flag name`, key: 'view', text: ({ type }) => featureFlagTypeI18n[type], width: '3fr' },
        { title: $localize`Date added`, key: 'date-added', moment: ({ created_at }) => created_at },
        { title: $localize`Status`, status: (flag) => (isFeatureActive(flag) ? 'on' : 'off'), options: statuses },
        { title: $localize`Date activated`, moment: ({ activated_at }) => activated_at },
        { title: $localize`Group type`, key: 'group-type', text: ({ group_type }) => featureFlagGroupTypeI18n[group_type] },
      ],
      link: ({ id }) => FeatureFlagRoute.View(id),
    },
  });
}
