/*
 * Declares the router states of the statistics pages in four groups, each with an abstract parent
 * that holds the first part of the address. A table of paths and loaders goes through one builder,
 * which names each child, gives it its address and hands it to statisticsState. The components are
 * imported dynamically, so their code is fetched when a page is first needed.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { statisticsState } from './shared/statistics-page';

type Load = NgHybridStateDeclaration['loadComponent'];

/** Pages below one address, each under the last part of its own. */
const below = (name: string, url: string, pages: Readonly<Record<string, Load>>): { states: NgHybridStateDeclaration[] } => ({
  states: [
    { name, parent: 'app.root', url, abstract: true },
    ...Object.entries(pages).map(([path, loadComponent]) => {
      // The dot makes the state a child of the abstract one, so its address is added to that of
      // the parent. A slash is not kept in the name: transactions/autopay becomes
      // feature_stats.transactions_autopay, a sibling of the transactions page and not its child.
      // Only the first slash is replaced. An empty path gets the name main and an empty address,
      // which puts the page at the address of the group itself.
      const state = { name: `${name}.${path.replace('/', '_') || 'main'}`, url: path && `/${path}`, loadComponent };
      return statisticsState(state);
    }),
  ],
});

export const metrics = below('metrics', '/metrics', {
  users: () => import('./users/user-statistics.component').then((file) => file.UserStatisticsComponent),
  activity: () => import('./people/user-activity.component').then((file) => file.UserActivityComponent),
  recession: () => import('./people/recession.component').then((file) => file.RecessionComponent),
});

export const features = below('feature_stats', '/feature', {
  properties: () => import('./use/property-statistics.component').then((file) => file.PropertyStatisticsComponent),
  transactions: () => import('./use/transaction-statistics.component').then((file) => file.TransactionStatisticsComponent),
  'transactions/autopay': () => import('./use/autopay-statistics.component').then((file) => file.AutopayStatisticsComponent),
  applications: () => import('./use/application-statistics.component').then((file) => file.ApplicationStatisticsComponent),
  maintenance: () => import('./use/maintenance-statistics.component').then((file) => file.MaintenanceStatisticsComponent),
  listings: () => import('./use/listing-statistics.component').then((file) => file.ListingStatisticsComponent),
});

export const partners = below('partner_stats', '/partner', {
  screening: () => import('./partners/screening-statistics.component').then((file) => file.ScreeningStatisticsComponent),
  property_market: () => import('./partners/rentability-statistics.component').then((file) => file.RentabilityStatisticsComponent),
  moving_services: () => import('./partners/moving-statistics.component').then((file) => file.MovingStatisticsComponent),
});

/**
 * One loader for two addresses, so both show the same component and differ only in their state.
 */
const satisfactionPage = () => import('./satisfaction/customer-satisfaction.component').then((file) => file.CustomerSatisfactionComponent);

export const satisfaction = below('customer_satisfaction', '/customer_satisfaction', {
  '': satisfactionPage,
  individual: satisfactionPage,
});
