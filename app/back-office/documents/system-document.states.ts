/*
 * Declares the routes of the library's templates below one parent state, to which the names with a
 * dot attach them. The id in the address is that of the group for add and upload, and that of the
 * template for the other pages. A page's component is imported when its route needs it, so its
 * code is not part of the first load.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { changing, libraryState } from './library-state';

/**
 * Adding and editing share one component, which tells them apart by isNew in the route's data.
 */
const loadEdit = () => import('./template/system-document-edit.component').then((file) => file.SystemDocumentEditComponent);

export const states: NgHybridStateDeclaration[] = [
  libraryState('system_document', '/document'),
  // A new one belongs to the group that its address names.
  { name: 'system_document.add', url: '/:id/add', data: { isNew: true }, loadComponent: loadEdit, ...changing },
  { name: 'system_document.edit', url: '/:id/edit', loadComponent: loadEdit, ...changing },
  {
    name: 'system_document.upload',
    url: '/:id/upload',
    loadComponent: () => import('./template/system-document-upload.component').then((file) => file.SystemDocumentUploadComponent),
    ...changing,
  },
  {
    name: 'system_document.editor',
    url: '/:id/editor?selectedPage',
    loadComponent: () => import('./template/system-pdf-editor.component').then((file) => file.SystemPdfEditorComponent),
    ...changing,
  },
  {
    name: 'system_document.settings',
    url: '/:id/settings',
    loadComponent: () => import('./settings/document-settings.component').then((file) => file.DocumentSettingsComponent),
    ...changing,
  },
  {
    name: 'system_document.view',
    url: '/:id/view?selectedPage',
    params: { selectedPage: { dynamic: true } },
    // Since selectedPage is dynamic here, the router can change it without entering the state
    // anew, and the loaded template stays.
    loadComponent: () => import('./template/system-document-view.component').then((file) => file.SystemDocumentViewComponent),
  },
];
