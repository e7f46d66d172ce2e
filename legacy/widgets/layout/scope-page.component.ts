import type { IComponentOptions } from 'angular';

/** Where legacy states draw their pages. */
export const scopePage: IComponentOptions = {
  template: '<div id="scopePage" class="w-100"><ui-view name="content"></ui-view></div>',
};
