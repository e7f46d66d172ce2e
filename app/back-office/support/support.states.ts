/*
 * Declares the UI-Router states for the ticket board, the details view and the tags, in three
 * exports that are picked by name when loaded. The urls and parameters of the lists come from
 * their filters, so a state and its filter agree on what the address holds.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ticketBoardFilter, ticketDetailsFilter } from './board/ticket-desk.filter';
import { ticketTagFilter } from './tags/ticket-tag.filter';

const wizard = { pageSettings: new PageSettings({ isBreadCrumbs: false }) };

/**
 * The abstract parent can't be entered itself. It lends its url to its children, so `tickets.add`
 * is found at `/ticket/add`.
 */
export const boardStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    { name: 'tickets', parent: 'app.root', url: '/ticket', abstract: true },
    {
      name: 'tickets.board',
      url: ticketBoardFilter.url,
      params: ticketBoardFilter.params,
      loadComponent: () => import('./board/ticket-board.component').then((file) => file.TicketBoardComponent),
    },
    {
      name: 'tickets.add',
      url: '/add?receiver_id',
      data: wizard,
      loadComponent: () => import('./wizard/staff-ticket-wizard.component').then((file) => file.StaffTicketWizardComponent),
    },
    {
      name: 'tickets.view',
      url: '/{id:int}/view',
      // `{id:int}` matches whole numbers only.
      loadComponent: () => import('./view/ticket-view.component').then((file) => file.TicketViewComponent),
    },
  ],
};

export const detailsStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      name: 'ticket_details',
      parent: 'app.root',
      url: `/ticket_details/view${ticketDetailsFilter.url}&ticket`,
      params: { ...ticketDetailsFilter.params, ticket: { dynamic: true } },
      // Being dynamic, `ticket` can change without the state being entered anew, so the list and
      // its component stay while another ticket is chosen. As `&ticket` is appended to the
      // filter's url, that url has to bring the `?`.
      loadComponent: () => import('./details/ticket-details-view.component').then((file) => file.TicketDetailsViewComponent),
    },
  ],
};

export const tagStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      name: 'ticket_tags',
      parent: 'app.root',
      url: `/tags${ticketTagFilter.url}`,
      params: ticketTagFilter.params,
      loadComponent: () => import('./tags/ticket-tag-list.component').then((file) => file.TicketTagListComponent),
    },
  ],
};
