/*
 * Declares the UI-Router states of the feature below one abstract parent, which gives them the
 * start of their url and the settings of reconciliationAccess. Each screen takes its query and
 * params from the filter it works with, and its component is imported only when it is needed. The
 * wizard screens also share one set of form page settings.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { reconciliationListFilter } from './list/reconciliation-list.filter';
import { matchFilter } from './match/match.filter';
import { reconciliationAccess } from './reconciliation-access';
import { associateFilter } from './wizard/reconciliation-wizard-associate.filter';

/** They take the place of the trail. */
const wizard = formPageState(PermissionSection.Accounting, PermissionAction.Edit, new PageSettings({ isBreadCrumbs: false }));

/**
 * Children append their url to that of the parent, so a match is found at
 * /reconciliation/12/match/34; both ids take digits only, which keeps words like "wizard" from
 * being read as an id. The extra &sourceId and &id rely on the url of the filter having opened the
 * query already.
 */
export const states: NgHybridStateDeclaration[] = [
  { name: 'reconciliation', parent: 'app.root', url: '/reconciliation', abstract: true, ...reconciliationAccess },
  {
    name: 'reconciliation.list',
    url: reconciliationListFilter.url,
    params: reconciliationListFilter.params,
    loadComponent: () => import('./list/reconciliation-list.component').then((file) => file.ReconciliationListComponent),
  },
  {
    name: 'reconciliation.wizard',
    url: `/wizard${associateFilter.url}&sourceId`,
    params: associateFilter.params,
    loadComponent: () => import('./wizard/reconciliation-wizard.component').then((file) => file.ReconciliationWizardComponent),
    ...wizard,
  },
  {
    name: 'reconciliation.wizard_associate',
    url: `/wizard_associate${associateFilter.url}&id`,
    params: associateFilter.params,
    loadComponent: () => import('./wizard/reconciliation-wizard-link.component').then((file) => file.ReconciliationWizardLinkComponent),
    ...wizard,
  },
  {
    name: 'reconciliation.match',
    url: `/{reconciliationId:[0-9]+}/match/{id:[0-9]+}${matchFilter.url}`,
    params: matchFilter.params,
    loadComponent: () => import('./match/reconciliation-match-wizard.component').then((file) => file.ReconciliationMatchWizardComponent),
    ...wizard,
  },
];
