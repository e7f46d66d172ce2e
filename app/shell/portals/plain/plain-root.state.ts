import type { Ng1StateDeclaration } from '@uirouter/angularjs';

/**
 * The frame of a role whose portal brings none.
 * The outlet needs an element of its own: as direct content of the frame it would stay empty.
 */
export const plainRootState: Ng1StateDeclaration = {
  name: 'app.root',
  views: {
    dashboard: { template: '<gen2-plain-dashboard><div class="views container-view"><ui-view></ui-view></div></gen2-plain-dashboard>' },
  },
};
