import type { Ng1StateDeclaration } from '@uirouter/angularjs';

/** "app.root", the frame of a role's pages, is registered once the role is known. */
export const rootStates: Ng1StateDeclaration[] = [
  { name: 'app', abstract: true, template: '<ui-view name="dashboard"></ui-view>' },
  { name: 'common', parent: 'app.root', abstract: true, template: '<ui-view></ui-view>' },
  { name: 'home', parent: 'app.root', abstract: true, template: '<ui-view></ui-view>' },
];
