import type { IComponentOptions } from 'angular';

/** Holds the legacy pages of landlords, which draw themselves into its view "content". */
export const landlordAppComponent: IComponentOptions = {
  template: '<div id="scopePage" name="selenium_landlordDashboard" data-test="scope"><ui-view name="content"></ui-view></div>',
  controller: class {
    static readonly $inject = ['$element'];

    constructor(private readonly $element: JQLite) {}

    $postLink(): void {
      this.$element.addClass('u-flex--flex');
    }
  },
};
