import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { CounterType } from '@app/core/counters/counter-type';
import { TicketContributorPermission, TicketTagPermission } from '../shell/api/staff-permissions';
import { TicketPermission } from '../shell/api/ticket-permission';

const group = StaffGroup.Support;
const states = () => import('./support.states');

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('tickets', '/ticket', () => states().then((file) => file.boardStates)),
      lazyStates('ticket_details', '/ticket_details', () => states().then((file) => file.detailsStates)),
      lazyStates('ticket_tags', '/tags', () => states().then((file) => file.tagStates)),
      {
        name: 'ticket_contributors',
        parent: 'app.root',
        url: '/contributors',
        loadComponent: () => import('./tags/ticket-contributor.component').then((file) => file.TicketContributorComponent),
      },
    ],
  },
  navigation: {
    staff: [
      {
        group,
        place: 1,
        label: $localize`Tickets board`,
        route: '/ticket',
        access: TicketPermission,
        counter: CounterType.Feedback,
      },
      {
        group,
        place: 2,
        label: $localize`Tickets`,
        route: '/ticket_details/view',
        queryParams: { statuses: 5 },
        access: TicketPermission,
      },
      { group, place: 3, label: $localize`Tags`, route: '/tags', access: TicketTagPermission },
      { group, place: 4, label: $localize`Contributors`, route: '/contributors', access: TicketContributorPermission },
    ],
  },
};
