import type { Crumb, StateCrumb } from '@app/core/router/breadcrumb.service';

/** Where the trail above the page leads back to. */
export const lastStateCrumb = (crumbs: readonly Crumb[]): StateCrumb | undefined =>
  crumbs.filter((crumb): crumb is StateCrumb => crumb.type === 'state' && !!crumb.state).at(-1);
