import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ticketListFilter } from './list/ticket-list.filter';

const wizard = () => import('./wizard/ticket-wizard.component').then((file) => file.TicketWizardComponent);
const data = { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) };

export const states: NgHybridStateDeclaration[] = [
  { name: 'ticket', parent: 'app.root', url: '/support', abstract: true },
  {
    name: 'ticket.list',
    url: ticketListFilter.url,
    params: ticketListFilter.params,
    data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
    loadComponent: () => import('./list/ticket-list.component').then((file) => file.TicketListComponent),
  },
  {
    name: 'ticket.add',
    url: '/add',
    loadComponent: () => import('./wizard/support-add.component').then((file) => file.SupportAddComponent),
  },
  { name: 'ticket.scenario', url: '/add/scenario', data, loadComponent: wizard },
  { name: 'ticket.new', url: '/add/ticket', data, loadComponent: wizard },
  {
    name: 'ticket.idea',
    url: '/add/idea',
    data,
    loadComponent: () => import('./wizard/ticket-wizard-idea.component').then((file) => file.TicketWizardIdeaComponent),
  },
  {
    name: 'ticket.view',
    url: '/{id:int}',
    loadComponent: () => import('./view/ticket-view.component').then((file) => file.TicketViewComponent),
  },
];
