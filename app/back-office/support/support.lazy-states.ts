/*
 * Registers the staff side of the tickets: the states to route to and the entries in the
 * navigation. The definitions of the board, details and tag states are imported on demand from one
 * module, of which each entry picks its own export. The contributors state is declared here in
 * full and loads just its component.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { CounterType } from '@app/core/counters/counter-type';
import { TicketContributorPermission, TicketPermission, TicketTagPermission } from '../shell/api/staff-permissions';
import { TicketContributorRoute, TicketDeskRoute, TicketDetailsViewRoute, TicketTagRoute } from './api/ticket-desk-route';

const group = StaffGroup.Support;
/**
 * The three lazy states share this import. A module is evaluated once, so later calls get the one
 * that is already loaded.
 */
const states = () => import('./support.states');

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('tickets', TicketDeskRoute.Main, () => states().then((file) => file.boardStates)),
      lazyStates('ticket_details', TicketDetailsViewRoute.Main, () => states().then((file) => file.detailsStates)),
      lazyStates('ticket_tags', TicketTagRoute.Main, () => states().then((file) => file.tagStates)),
      {
        name: 'ticket_contributors',
        parent: 'app.root',
        url: `${TicketContributorRoute.Main}?sort&page`,
        // The `?sort&page` in the url above declares both as parameters of this state, which
        // UI-Router needs to read them from the address.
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
        route: TicketDeskRoute.Main,
        access: TicketPermission,
        counter: CounterType.Feedback,
      },
      {
        group,
        place: 2,
        label: $localize`Tickets`,
        route: TicketDetailsViewRoute.Item,
        queryParams: { statuses: 5 },
        access: TicketPermission,
      },
      { group, place: 5, label: $localize`Contributors`, route: TicketContributorRoute.Main, access: TicketContributorPermission },
      { group, place: 6, label: $localize`Tags`, route: TicketTagRoute.Main, access: TicketTagPermission },
    ],
  },
};
