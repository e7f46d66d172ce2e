import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { UserRole } from '@app/core/user/user-role';

const role = [UserRole.Super, UserRole.Legal];

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('document_group', '/group', () => import('./document-group.states')),
      lazyStates('system_document', '/document', () => import('./system-document.states')),
    ],
  },
  navigation: {
    staff: [
      { place: 6, icon: 'ri-file-text-line', label: $localize`Agreements`, route: '/group/agreement/list', role },
      { place: 7, icon: 'ri-file-warning-line', label: $localize`Notices`, route: '/group/notice/list', role },
    ],
  },
};
