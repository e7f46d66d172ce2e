import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PageSettings } from '@app/shell/frame/page-settings';
import { landlordFileManagerFilter } from './file-manager.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'file-manager',
    parent: 'app.root',
    url: `/file_manager${landlordFileManagerFilter.url}`,
    params: landlordFileManagerFilter.params,
    loadComponent: () => import('./file-manager-page.component').then((file) => file.FileManagerPageComponent),
    data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
  },
];
