/*
 * Declares the single state of the file manager below `app.root`. URL and parameters both come
 * from the property filter, so they have to be changed there, together; the page component is
 * imported lazily.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PageSettings } from '@app/shell/frame/page-settings';
import { propertyFileManagerFilter } from './file-manager.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'file-manager',
    parent: 'app.root',
    url: `/file_manager${propertyFileManagerFilter.url}`,
    params: propertyFileManagerFilter.params,
    loadComponent: () => import('./file-manager-page.component').then((file) => file.FileManagerPageComponent),
    data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
  },
];
