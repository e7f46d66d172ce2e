import type { Feature } from '@app/core/portals/feature';
import { plainPage } from '@app/shell/plain/plain-page';

export const feature: Feature = {
  states: {
    everyone: [
      { name: 'gen2account_settings', parent: 'app.root', url: '/settings/account', abstract: true },
      plainPage({ name: 'gen2account_settings.security', parent: undefined, url: '/security', data: { title: $localize`Security` } }),
    ],
  },
};
