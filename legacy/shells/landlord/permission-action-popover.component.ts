import type { IComponentOptions } from 'angular';
import './permission-action-popover.component.css';

/** Says at an action why the user may not take it. */
export const permissionActionPopover: IComponentOptions = {
  transclude: true,
  bindings: { hasPermission: '<', size: '<?', tooltip: '<', direction: '@?' },
  template: `
    <div ng-transclude></div>
    <div
      ng-if="!$ctrl.hasPermission"
      role="tooltip"
      class="{{ ::$ctrl.direction }}"
      ng-style="::{ width: $ctrl.size + 'px' }"
      ng-bind="$ctrl.tooltip"
    ></div>
  `,
  controller: class {
    static readonly $inject = ['$element'];

    size?: number;
    direction?: string;

    constructor(private readonly $element: JQLite) {}

    $onInit(): void {
      this.size ??= 200;
      this.direction ||= 'top';
    }

    $postLink(): void {
      this.$element.addClass('permission-action-popover');
    }
  },
};
