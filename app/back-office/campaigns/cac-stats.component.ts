/*
 * Statistics page that follows the recipients of campaign e-mails through each step up to their
 * first action. The chosen campaign is part of the `filter` signal inherited from
 * `StatisticsPage`; the constructor writes it there, and the count of deleted accounts and the
 * choice of figures both react to it. A change by the user is also written into the URL, so a
 * reload opens the same campaign.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { ApiService } from '@app/core/http/api.service';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { EMPTY, catchError, map, startWith, switchMap } from 'rxjs';
import { type Statistic, StatisticsPage } from '../statistics/shared/statistics-page';
import { StatisticsPageComponent } from '../statistics/shared/statistics-page.component';
import { CacToolApi } from './cac-tool.api';
import { CacStatsHelper, cacActivityI18n } from './campaign';
import { campaignActivity } from './campaign-activity';

const path = '/admin/graphs/stats';

/**
 * One donut per step. The keys of `labels` have to match those in the answer of the endpoint.
 */
const step = (key: string, title: string, info: string, labels: Readonly<Record<string, string>>): Statistic => ({
  title,
  info,
  loader: new ChartTranslateLoader(`${path}/${key}`, labels),
  charts: ['donut', 'legend'],
  test: title,
});

/** How many of those who get an e-mail become users, step by step. */
@Component({
  selector: 'cac-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, StatisticsPageComponent],
  // Three figures in a row.
  host: { style: '--least: 300px' },
  template: `
    <statistics-page [page]="this">
      <pickline-select beside data-test="campaign" i18n-label label="Campaign" [formControl]="campaign" [options]="campaigns()" />
    </statistics-page>
  `,
})
export class CacStatsComponent extends StatisticsPage {
  private readonly apiService = inject(ApiService);

  readonly heading = $localize`CAC stats`;
  /**
   * Taken from the URL once, at creation; without the parameter campaign 1 is chosen. Converted to
   * a number so that it can equal the option keys, which are ids.
   */
  protected readonly campaign = new FormControl(Number(this.router.globals.params['campaign_id'] ?? 1), { nonNullable: true });
  /**
   * Asks for up to 9999 campaigns in one request to fill the select. The signal is undefined until
   * they arrive, and stays so if the request fails.
   */
  protected readonly campaigns = toSignal(
    inject(CacToolApi)
      .getList({ take: 9999 })
      .pipe(
        map(({ list }) => list.map(({ id, name }) => ({ key: id, value: name }))),
        catchError(() => EMPTY),
      ),
  );
  /**
   * `switchMap` drops the answer for an earlier filter when a newer one is set. The error is
   * caught inside it, on the single request; caught outside, one failure would end the stream and
   * later filters would load nothing. `toObservable` emits from an effect, so its first value
   * already has the campaign set in the constructor.
   */
  private readonly deleted = toSignal(
    toObservable(this.filter).pipe(
      switchMap((params) =>
        this.apiService.get<{ deleted: number }>(`${path}/cac_deleted_users`, { params }).pipe(catchError(() => EMPTY)),
      ),
      map(({ deleted }) => deleted),
    ),
  );

  /**
   * Built once, so the loaders stay the same while the filter changes. The order counts:
   * `statistics` cuts the list by position.
   */
  private readonly steps = [
    { ...campaignActivity, hasTotal: true, series: Object.values(cacActivityI18n) } satisfies Statistic,
    step(
      'cac_public_views',
      $localize`Profiles viewed`,
      $localize`Shows number of users who viewed Public Renter Profile (clicked CTA in the CAC email) or ignored it, out of the total number of the sent CAC emails within the applied time period.`,
      { viewed: $localize`Viewed`, ignored: $localize`Ignored` },
    ),
    step(
      'cac_landlords_apply_to_invite',
      $localize`Invitation to apply`,
      $localize`Shows number of users who invited a tenant to apply (clicked CTA on the Public Renter Profile) or ignored it, out of the total number of viewed profiles within the applied time period.`,
      { invited: $localize`Invited`, ignored: $localize`Ignored` },
    ),
    {
      ...step(
        'cac_registered_users',
        $localize`Registrations`,
        $localize`Shows number of users who registered in the system or ignored it, out of the total number of those who invited to apply within the applied time period.`,
        { registered: $localize`Registered`, ignored: $localize`Ignored` },
      ),
      // A function, so the signal is read at each call. The dots stand in until the first count
      // arrives.
      footer: () => $localize`Accounts deleted: ${this.deleted() ?? '…'}:count:`,
    },
    step(
      'cac_users_passed_on_boarding',
      $localize`Onboarding`,
      $localize`Shows number of users who completed vs. not completed the onboarding out of the total number of registrations through CAC emails within the applied time period.`,
      { completed: $localize`Completed`, not_completed: $localize`Not completed` },
    ),
    {
      ...step(
        'cac_first_premium_lead_action',
        $localize`First Premium Lead Actions`,
        $localize`Shows action stats with the first Premium Lead out of the total number of matched leads within the applied time period.`,
        { invited: $localize`Invited to apply`, ignored: $localize`Ignored`, none: $localize`No answer yet` },
      ),
      colors: [ChartColor.Primary, ChartColor.Danger, ChartColor.AdminGray],
    },
  ];

  /** Only those whom the service has found by itself are followed further than to the profile. */
  get statistics(): readonly Statistic[] {
    // Otherwise just the first two remain, the activity and the viewed profiles. A new figure
    // placed before them would shift the cut.
    return CacStatsHelper.isCACMachine(String(this.filter()['campaign_id'])) ? this.steps : this.steps.slice(0, 2);
  }

  constructor() {
    super();
    // `startWith` puts the initial campaign into the filter at once, before the template first
    // reads it. The other filter values are kept.
    this.campaign.valueChanges.pipe(startWith(this.campaign.value), takeUntilDestroyed()).subscribe((campaign_id) => {
      this.filter.update((filter) => ({ ...filter, campaign_id }));
      // The control is dirty only after the user has touched the select, so opening the page does
      // not navigate. `replace` keeps each choice from adding an entry to the browser history.
      if (this.campaign.dirty) void this.router.stateService.go('.', { campaign_id }, { location: 'replace' });
    });
  }
}
