/*
 * Declares the routes of a service pro's contacts: list, add, edit, view and the import of
 * clients. They hang below one abstract state that supplies `/contacts`, so each child gives just
 * the rest of its address. Screens are loaded by dynamic import, when their state is first
 * entered.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ImportEntity } from '../import/api/import-entity';
import { contactImportStates } from '../import/contact-import.states';
import { contactListFilter } from './list/contact-list.filter';

export const states: NgHybridStateDeclaration[] = [
  { name: 'gen2contact', parent: 'app.root', url: '/contacts', abstract: true },
  {
    name: 'gen2contact.list',
    url: contactListFilter.url,
    params: contactListFilter.params,
    data: { pageSettings: new PageSettings({ isMobileNavigation: true, isIgnoreContainerOnMobile: false }) },
    loadComponent: () => import('./list/contact-list.component').then((file) => file.ContactListComponent),
  },
  {
    name: 'gen2contact.add',
    url: '/add',
    // Adding and editing share one component; without an `id` in the address it creates a client.
    loadComponent: () => import('./form/contact-edit.component').then((file) => file.ContactEditComponent),
  },
  {
    name: 'gen2contact.edit',
    url: '/{id:[0-9]+}/edit',
    // The pattern accepts digits only, so `/contacts/7/edit` matches and a word in place of the id
    // doesn't.
    loadComponent: () => import('./form/contact-edit.component').then((file) => file.ContactEditComponent),
  },
  {
    name: 'gen2contact.view',
    url: '/{id:[0-9]+}/view?tab&page',
    params: { tab: { dynamic: true }, page: { dynamic: true } },
    // `tab` and `page` are dynamic: changing them updates the address without entering the state
    // again, so the loaded client stays in place.
    loadComponent: () => import('./view/contact-view.component').then((file) => file.ContactViewComponent),
  },
  ...contactImportStates('gen2contact', ImportEntity.Clients),
];
