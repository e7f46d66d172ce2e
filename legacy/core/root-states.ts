import type { Ng1StateDeclaration } from '@uirouter/angularjs';
import { loadBridges } from './bridges';
import { HomeState } from './routing/home-state';
import { sharedCommonStates } from './routing/shared-common.states';

/** "app.root", the frame of a role's pages, is registered once the role is known. */
export const rootStates: Ng1StateDeclaration[] = [
  { name: 'app', abstract: true, component: 'appRoot', resolve: { bridgedNames: loadBridges } },
  { name: 'common', parent: 'app.root', abstract: true, template: '<ui-view></ui-view>' },
  { name: HomeState.main, parent: 'app.root', abstract: true, template: '<ui-view></ui-view>' },
  ...sharedCommonStates,
];
