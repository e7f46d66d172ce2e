import type { Ng1StateDeclaration } from '@uirouter/angularjs';

/**
 * Draws every page of a role inside its dashboard. Nothing here is watched: the bridge between the generations checks the legacy
 * views after each event that the current one hears.
 */
export function rootState(dashboard: string, data?: object): Ng1StateDeclaration {
  // The outlet needs an element of its own: as direct content of the frame it would stay empty.
  const template = `<${dashboard}><div class="views container-view"><ui-view></ui-view></div></${dashboard}>`;
  return { name: 'app.root', data, views: { dashboard: { template } } };
}
