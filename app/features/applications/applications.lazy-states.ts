import { CounterType } from '@app/core/counters/counter-type';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { lazyStates } from '@app/core/portals/lazy-states';
import { ApplicationRoute } from './api/application-route';
import { RenterProfileRoute } from './api/renter-profile-route';
import { SettingsApplicationRoute } from './api/settings-application-route';
import { PageSettings } from '@app/shell/frame/page-settings';

/** The page of an application, and those of its reports. */
const viewStates = lazyStates('application_view', '/applications/{application_id:int}', () => import('./view/application-view.states'));

const settingsLink = (label: string, route: string, test: string) => ({
  label,
  route,
  test,
  section: PermissionSection.ApplicationsSettings,
});

export const feature: Feature = {
  states: {
    landlord: [
      viewStates,
      lazyStates('applications', ApplicationRoute.Main, () => import('./applications.states')),
      lazyStates('settings_applications', SettingsApplicationRoute.Main, () => import('./settings/settings-application.states')),
    ],
    tenant: [
      viewStates,
      lazyStates('applications', ApplicationRoute.List, () => import('./list/application-list.states')),
      lazyStates('application', ApplicationRoute.Edit(':id'), () => import('./wizard/application-wizard.states')),
      {
        name: 'renter_profile',
        parent: 'app.root',
        url: RenterProfileRoute.SearchPreferences,
        loadComponent: () => import('./renter-profile/renter-profile.component').then((file) => file.RenterProfileComponent),
        data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
      },
    ],
  },
  settings: {
    landlord: [
      {
        place: 4,
        icon: 'ri-file-list-2-line',
        title: $localize`Rental applications`,
        description: $localize`What you ask applicants, to which terms they agree, and what they pay.`,
        test: 'applications',
        links: [
          settingsLink($localize`Form`, SettingsApplicationRoute.Form, 'applications-form'),
          settingsLink($localize`Terms`, SettingsApplicationRoute.Terms, 'applications-terms'),
          settingsLink($localize`Fee`, SettingsApplicationRoute.Fee, 'applications-fee'),
        ],
      },
    ],
    tenant: [
      {
        place: 2,
        icon: 'ri-user-search-line',
        title: $localize`Public renter profile`,
        description: $localize`What home you look for, and whether landlords may invite you.`,
        test: 'renter-profile',
        links: [{ label: $localize`Search preferences`, route: RenterProfileRoute.SearchPreferences, test: 'search-preferences' }],
      },
    ],
  },
  navigation: {
    landlord: [
      {
        group: NavigationMainGroup.Leasing,
        place: 4,
        label: $localize`Applications`,
        route: ApplicationRoute.Main,
        section: PermissionSection.Applications,
      },
    ],
    tenant: [
      {
        place: 3,
        icon: 'ri-file-list-2-line',
        label: $localize`Applications`,
        route: ApplicationRoute.Main,
        counter: CounterType.Applications,
        test: 'applications-item',
      },
    ],
  },
  entryHooks: {
    apply_listing_id: () => import('./entry/apply-listing-entry-hook').then((file) => file.ApplyListingEntryHook),
    application_invitation: () => import('./entry/application-invitation-entry-hook').then((file) => file.ApplicationInvitationEntryHook),
  },
  deepLinks: {
    apply_listing_id: () => import('./entry/apply-listing-deep-link-handler').then((file) => file.ApplyListingDeepLinkHandler),
    application_invitation: () =>
      import('./entry/application-invitation-deep-link-handler').then((file) => file.ApplicationInvitationDeepLinkHandler),
  },
};
