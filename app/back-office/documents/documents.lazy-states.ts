/*
 * Registers the two state trees of the library and its menu entries for staff. The states are
 * imported lazily, so their names and urls are repeated here and must match the declarations.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { LegalPermission } from '../shell/api/staff-permissions';

/**
 * Spread into both menu entries, so they share one group and one permission.
 */
const shared = { group: StaffGroup.Documents, access: LegalPermission };

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('document_group', '/group', () => import('./document-group.states')),
      lazyStates('system_document', '/document', () => import('./system-document.states')),
    ],
  },
  navigation: {
    staff: [
      { ...shared, place: 1, label: $localize`Agreements`, route: '/group/agreement/list', otherRoute: ['/group', '/document'] },
      { ...shared, place: 2, label: $localize`Notices`, route: '/group/notice/list' },
    ],
  },
};
