/*
 * Describes what contacts add to the landlord and professional portals: states, listeners and
 * navigation entries. Feature code is imported inside functions, so it is loaded when one of them
 * is called and not with this description. The navigation routes repeat the paths given to
 * lazyStates, so a changed path has to be changed in both.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const group = NavigationMainGroup.Contacts;
/**
 * Resolves to the service class, not to an instance. Both portals list this same loader.
 */
const listen = () => import('./import/import-notice.service').then((file) => file.ImportNoticeService);
/**
 * Put on the landlord entries, while the professional's entry has no section. The entry for adding
 * a tenant also names the Create action.
 */
const section = PermissionSection.Contacts;

export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('tenants', '/users/tenants', () => import('./tenant/tenant.states')),
      lazyStates('owners', '/users/owners', () => import('./owner/owner.states')),
      lazyStates('professionals', '/users/professionals', () => import('./professional/professional.states')),
    ],
    professional: [lazyStates('gen2contact', '/contacts', () => import('./client/contact.states'))],
  },
  listeners: { landlord: [listen], professional: [listen] },
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Tenants`, route: '/users/tenants', section },
      { group, place: 2, label: $localize`Owners`, route: '/users/owners', section, isForPM: true },
      { group, place: 3, label: $localize`Service Pros`, route: '/users/professionals', section },
      {
        group: 'create-new',
        place: 2,
        icon: 'ri-user-add-line',
        label: $localize`Tenant`,
        route: '/users/tenants/add',
        section,
        action: PermissionAction.Create,
      },
    ],
    professional: [{ place: 4, icon: 'ri-contacts-book-line', label: $localize`Contacts`, route: '/contacts' }],
  },
};
