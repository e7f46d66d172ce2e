import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * The frame of a role whose portal brings none.
 * The outlet needs an element of its own: as direct content of the frame it would stay empty.
 */
export const plainRootState = {
  name: 'app.root',
  views: {
    dashboard: { template: '<gen2-plain-dashboard><div class="views container-view"><ui-view></ui-view></div></gen2-plain-dashboard>' },
  },
} as NgHybridStateDeclaration;
