/*
 * Describes the activity chart of a campaign and turns the host's answer, a list of series without
 * names, into named rows for it.
 */
import { ChartLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import type { Statistic } from '../statistics/shared/statistics-page';
import { CacToolApi } from './cac-tool.api';
import { type CampaignActivity, cacActivityColors, cacActivityI18n } from './campaign';

const toChart = ChartTranslateLoader.transformer(cacActivityI18n);

/** What came of the e-mails, day by day. */
export const campaignActivity: Statistic = {
  title: $localize`General Activity`,
  info: $localize`Shows the stats on the sent CAC emails within the applied time period`,
  loader: new ChartLoader<readonly CampaignActivity[]>(`${CacToolApi.path}/activity`, (sets) => {
    const { axisPoints = ['x'], diffType, titles = [] } = sets[0] ?? {};
    // Series are matched by position, so the order of keys in cacActivityI18n must stay that of
    // the answer: sets[1] becomes viewed_profile. A missing one is filled with zeros, [0, 0, 0]
    // for three titles.
    const series = Object.keys(cacActivityI18n).map((key, index) => [key, sets[index]?.data.cac ?? titles.map(() => 0)] as const);
    return toChart({ axisPoints, diffType, titles, data: Object.fromEntries(series) });
  }) as unknown as ChartLoader,
  charts: ['bars', 'legend'],
  colors: cacActivityColors,
  isWide: true,
  test: 'general-activity',
};
