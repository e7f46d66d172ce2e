import type { Feature } from '@app/core/portals/feature';
import { StaffGroup } from '@app/core/portals/navigation';
import { plainPage } from '@app/shell/plain/plain-page';
import { TicketPermission } from '../shell/api/ticket-permission';

const tickets = { group: StaffGroup.Support, place: 1, label: $localize`Tickets board`, route: '/ticket', access: TicketPermission };

export const feature: Feature = {
  states: {
    staff: [plainPage({ name: 'tickets', url: tickets.route, data: { title: tickets.label } })],
  },
  navigation: { staff: [tickets] },
};
