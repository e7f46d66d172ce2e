import { redirectParam } from '@app/core/router/way-back';
import type { Ng1StateDeclaration } from '@uirouter/angularjs';

/**
 * "app.root", which draws every page of a role inside its dashboard. Nothing in it is watched: the bridge between the generations
 * checks the legacy views after each event that the current one hears.
 */
export function rootState(dashboard: string, data?: object): Ng1StateDeclaration {
  return {
    name: 'app.root',
    abstract: true,
    ...redirectParam,
    data,
    views: {
      dashboard: {
        templateProvider: [
          'DeviceService',
          ({ isIOS }: { isIOS: boolean }) => {
            const iosClass = isIOS ? ' class="ios-clickable"' : '';
            // The outlet needs an element of its own: as direct content of the frame it would stay empty.
            return `<${dashboard}${iosClass}><div class="views container-view"><ui-view></ui-view></div></${dashboard}>`;
          },
        ],
      },
    },
  };
}
