/*
 * Declares the messages and feed pages for everyone, with one helper giving both the same parent,
 * placeholder component and page settings.
 */
import type { PortalStates } from '@app/core/portals/portal-states';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PageSettings } from '../frame/page-settings';
import { PlainPageComponent } from '../guards/pages/plain-page.component';

const page = (name: string, url: string, title: string): NgHybridStateDeclaration => {
  // `PlainPageComponent` reads `title` from the data for its heading and breadcrumb, so the key
  // has to stay.
  const data = { title, pageSettings: new PageSettings({ isMobileNavigation: true, isIgnoreContainerOnMobile: false }) };
  return { name, url, data, parent: 'app.root', component: PlainPageComponent };
};

/** Each header leads to them. They go when the features bring their own screens. */
export const states: PortalStates = {
  everyone: [page('messages', '/messages', $localize`Messaging`), page('feed', '/feed', $localize`Notifications`)],
};
