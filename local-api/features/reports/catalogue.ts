/*
 * Lists the reports that the caller may have, narrowed by a search, and lets them mark favourites.
 * Both handlers ask isOffered first, so a report that isn't offered can be neither seen nor
 * marked. The marks are rows of a user and a report key, and a row that exists is what makes a
 * report active in the list.
 */
import type { ReportItem } from '@app/features/reports/api/report-item';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { beginsAll, wordsIn } from '../../core/words';
import { functionalityOf, isOffered, reportKinds, section } from './report-kinds';

interface FavouriteRow extends Row {
  readonly userId: number;
  readonly key: ReportType;
}

const favourites = table<FavouriteRow>('report_favourite');

/** The property manager's. */
export const favouriteSeeds = seeds(favourites, () =>
  [ReportType.PropertyExpense, ReportType.ProviderStatement].map((key, index) => ({ id: index + 1, userId: 2, key })),
);

const favouriteOf = ({ me, store }: Call, key: string): FavouriteRow | undefined =>
  store.by(favourites, 'userId', me.id).find((row) => row.key === key);

function list(call: Call): ReportItem[] {
  // Without a search the text is empty, and String also copes with a query value that isn't text.
  const typed = wordsIn(String(call.query['q'] ?? ''));
  return call
    .rows(reportKinds)
    .filter(({ key }) => isOffered(key, call) && beginsAll(typed, wordsIn(reportTypeI18n[key])))
    .map(({ key }) => ({
      key,
      name: reportTypeI18n[key],
      type: functionalityOf[key],
      is_active: !!favouriteOf(call, key),
      is_best_seller: key === ReportType.PropertyMarket,
    }));
}

/** Each member of the team has their own. */
function toggleFavourite(call: Call): { is_active: boolean } {
  // The cast checks nothing at run time. It is isOffered that keeps other keys out of the table.
  const key = call.asked.params['key'] as ReportType;
  if (!isOffered(key, call)) throw notFound();
  const former = favouriteOf(call, key);
  if (former) call.store.remove(favourites, former.id);
  else call.store.add(favourites, { userId: call.me.id, key });
  // The answer is the state after the change: no former row means that one was just added, hence
  // true.
  return { is_active: !former };
}

export const catalogueRoutes = routes((api) => {
  for (const side of ['landlord', 'owner']) {
    api.get(`/${side}/reports`, { section }, list);
    api.put(`/${side}/reports/:key/favourite`, { section, action: 'view' }, toggleFavourite);
  }
});
