/*
 * Tells the app what the website feature adds: its screens, a start step, an entry hook and a
 * group of settings links. The screens, the step and the hook stand behind import functions, so
 * their code is loaded when these are called. The links are plain data whose conditions are worked
 * out from the settings handed to them.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { WebsiteRoute } from './api/website-route';
import { WebsiteLayout } from './api/website-terms';

/**
 * Spread into each link below, so that all three ask for the same permission section.
 */
const right = { section: PermissionSection.WebsiteSettings };

export const feature: Feature = {
  states: {
    landlord: [lazyStates('settings_website', WebsiteRoute.Main, () => import('./settings/website-settings.states'))],
  },
  startSteps: { everyone: [() => import('./entry/signed-in-mark').then((file) => file.SignedInMark)] },
  entryHooks: { website_href: () => import('./entry/website-entry-hook').then((file) => file.WebsiteEntryHook) },
  settings: {
    landlord: [
      {
        place: 5,
        icon: 'ri-global-line',
        title: $localize`Website`,
        description: $localize`Your own site: where it is found, how it looks, and what visitors learn about you.`,
        test: 'website',
        links: [
          { label: $localize`Domain`, route: WebsiteRoute.Domain, test: 'website-domain', ...right },
          {
            label: $localize`Configuration`,
            route: WebsiteRoute.Configuration,
            test: 'website-configuration',
            // A missing `settings` or `website` counts as not set up: the chain gives undefined,
            // and the negation disables the link.
            isDisabled: ({ settings }) => !settings?.website?.is_inited,
            ...right,
          },
          {
            label: $localize`Contact`,
            route: WebsiteRoute.Contact,
            test: 'website-contact',
            // Needs both a site that is set up and the extended layout. With `is_inited` true and
            // another layout this is false, while the configuration link above stays enabled.
            isFor: ({ settings }) => !!settings?.website?.is_inited && settings.website.layout === WebsiteLayout.Extended,
            ...right,
          },
        ],
      },
    ],
  },
};
