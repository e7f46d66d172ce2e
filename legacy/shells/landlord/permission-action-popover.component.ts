/*
 * Wraps an action and puts a tooltip beside it while hasPermission is falsy. The action itself is
 * neither disabled nor hidden here; that is left to the content passed in.
 */
import type { IComponentOptions } from 'angular';
import '../../widgets/menus/app-tooltip.css';

/** Says at an action why the user may not take it. */
export const permissionActionPopover: IComponentOptions = {
  transclude: true,
  bindings: { hasPermission: '<', size: '<?', tooltip: '<', direction: '@?' },
  template: `
    <div ng-transclude></div>
    <div ng-if="!$ctrl.hasPermission" role="tooltip" ng-style="::{ width: $ctrl.size + 'px' }" ng-bind="$ctrl.tooltip"></div>
  `,
  controller: class {
    static readonly $inject = ['$element'];

    size?: number;
    direction?: string;

    constructor(private readonly $element: JQLite) {}

    /**
     * The width is bound once in the template, so the default of 200 pixels has to be set before
     * the first digest.
     */
    $onInit(): void {
      this.size ??= 200;
    }

    $postLink(): void {
      // Read once: a missing or empty direction gives the class 'top', and a later change has no
      // effect.
      this.$element.addClass(`app-tooltip ${this.direction || 'top'}`);
    }
  },
};
