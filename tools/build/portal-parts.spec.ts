/*
 * Runs `portalParts` on the source text of a made-up feature, which is only parsed and never
 * executed.
 */
import { portalParts } from './portal-parts';

it('finds what features bring to the start of portals, and nothing of their pages', () => {
  const parts = portalParts(`
    const news = () => import('./news');
    const page = { name: 'news', loadComponent: () => import('./news-page').then((file) => file.page) };
    export const feature = {
      states: { landlord: [page] },
      shellPieces: { home: { landlord: [() => news().then((file) => file.NewsComponent)] } },
      startSteps: { everyone: [() => import('./saved-news')] },
    };
  `);
  // './news' is found by following the constant `news`; `states` isn't among the names that count
  // at the start, so './news-page' stays out.
  expect(parts).toEqual([
    { portal: 'landlord', path: './news' },
    { portal: 'everyone', path: './saved-news' },
  ]);
});
