/*
 * Declares the list and the form beneath an abstract parent, which lends them its address but
 * can't be opened itself. The list takes its address and parameters from the filter it also uses
 * for loading.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { CompanyConfigurationRoute } from './api/company-configuration';
import { companyFilter } from './list/company.filter';

export const states: NgHybridStateDeclaration[] = [
  { name: 'organizations', parent: 'app.root', url: CompanyConfigurationRoute.Main, abstract: true },
  {
    name: 'organizations.list',
    url: companyFilter.url,
    params: companyFilter.params,
    loadComponent: () => import('./list/company-list.component').then((file) => file.CompanyListComponent),
  },
  {
    name: 'organizations.form',
    url: '/:company/:tab',
    // The parameter called company is the one by which the media page loads its files.
    loadComponent: () => import('./configuration/company-configuration.component').then((file) => file.CompanyConfigurationComponent),
  },
];
