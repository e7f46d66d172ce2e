/*
 * Declares the router states for templates, the service's forms, the scenario page, the move-in
 * question and the wizard. The component of a page is fetched by a dynamic import when it is
 * needed. All pages but the scenario take their settings from formPageState, which is given a
 * permission section and an action; the scenario names its guards itself and adds a feature flag.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { DocumentSourceType } from './api/document-template';
import { documentListFilter } from './list/document-list.filter';
import { systemListFilter } from './system/document-system-list.filter';

/**
 * Fixes the section to Templates, so that an entry names just the action. It is spread last in an
 * entry, so a key it returns would replace the same key written above it.
 */
const only = (action: PermissionAction, pageSettings?: PageSettings) => formPageState(PermissionSection.Templates, action, pageSettings);

/** Without it there is one way to make a template, and nothing to choose. */
const pdfEditor = new RouteFeatureFlag(FeatureFlagKey.PdfEditorDocuments, {
  name: 'template-wizard',
  params: { flow: DocumentSourceType.TextEditor },
});

/**
 * The two abstract states can't be entered themselves. They lend their url to the states named
 * after them with a dot: forms.view adds "/:id/view" to "/documents/system", which gives
 * "/documents/system/5001/view".
 */
export const states: NgHybridStateDeclaration[] = [
  { name: 'templates', parent: 'app.root', url: '/documents/personal', abstract: true },
  {
    name: 'templates.list',
    url: documentListFilter.url,
    params: documentListFilter.params,
    loadComponent: () => import('./list/document-list.component').then((file) => file.DocumentListComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'templates.view',
    url: '/:id/view',
    loadComponent: () => import('./view/document-view.component').then((file) => file.DocumentViewComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'templates.edit',
    url: '/:id/edit',
    loadComponent: () => import('./edit/document-edit.component').then((file) => file.DocumentEditComponent),
    ...only(PermissionAction.Edit),
  },
  { name: 'forms', parent: 'app.root', url: '/documents/system', abstract: true },
  {
    name: 'forms.list',
    url: systemListFilter.url,
    params: systemListFilter.params,
    loadComponent: () => import('./system/document-system-list.component').then((file) => file.DocumentSystemListComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'forms.view',
    url: '/:id/view?state',
    params: { state: { dynamic: true } },
    // As the state parameter is dynamic, a change of it alone doesn't enter the route again. The
    // component therefore stays and has to load the other text itself.
    loadComponent: () => import('./system/document-system-view.component').then((file) => file.DocumentSystemViewComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'template-scenario',
    parent: 'app.root',
    url: '/documents/scenario',
    // Both guards run on entering and find what they check in data: the right to create templates,
    // and the flag that names the wizard with the text editor flow.
    loadComponent: () => import('./scenario/document-scenario.component').then((file) => file.DocumentScenarioComponent),
    data: { permission: new RoutePermission(PermissionSection.Templates, PermissionAction.Create), featureFlag: pdfEditor },
    onEnter: guardHook([PermissionGuard, FeatureFlagGuard]),
  },
  {
    name: 'template-movein',
    parent: 'app.root',
    url: '/documents/movein?state',
    // The permission asked for is the editing of leases, not of templates, since the page leads on
    // to a lease. The state in the address is optional.
    loadComponent: () => import('./use/document-movein.component').then((file) => file.DocumentMoveinComponent),
    ...formPageState(PermissionSection.Leases, PermissionAction.Edit, new PageSettings({ isBreadCrumbs: false })),
  },
  {
    name: 'template-wizard',
    parent: 'app.root',
    url: '/documents/wizard?flow',
    // The flow selects the PDF or the text steps. The wizard reads it once and takes a missing or
    // unknown value as text.
    loadComponent: () => import('./wizard/document-wizard.component').then((file) => file.DocumentWizardComponent),
    ...only(PermissionAction.Create, new PageSettings({ isBreadCrumbs: false })),
  },
];
