import { guardHook } from '@app/core/guards/guard-hook';
import { TicketPermissionGuard } from '@app/core/permissions/guards/ticket-permission.guard';
import type { Feature } from '@app/core/portals/feature';
import { plainPage } from '@app/shell/plain/plain-page';

const tickets = { place: 4, icon: 'ri-customer-service-2-line', label: $localize`Ticket desk`, route: '/ticket' };

export const feature: Feature = {
  states: {
    staff: [
      plainPage({ name: 'tickets', url: tickets.route, data: { title: tickets.label }, onEnter: guardHook([TicketPermissionGuard]) }),
    ],
  },
  navigation: { staff: [tickets] },
};
