/*
 * Draws a notice with an icon, up to three slots and a close button. The controller finds out
 * which slots were filled, so that the template leaves out the wrappers of the others. Closing is
 * left to the owner: the button calls the owner's action, and the notice stays until the owner
 * removes it.
 */
import type { IComponentOptions, ITranscludeFunction } from 'angular';
import './custom-placeholder.component.css';

class CustomPlaceholderController {
  static readonly $inject = ['$transclude'];

  closeAction?: () => void;

  /**
   * These three are read while the controller is being made, so `$transclude` must be set before
   * the initializers run. The template binds them once.
   */
  readonly hasHeading = this.$transclude.isSlotFilled('heading');
  readonly hasDescription = this.$transclude.isSlotFilled('description');
  readonly hasActions = this.$transclude.isSlotFilled('actions');

  constructor(private readonly $transclude: ITranscludeFunction) {}

  handleCloseAction(): void {
    // The binding is optional, so without a `close-action` attribute there is no function here and
    // a click does nothing.
    this.closeAction?.();
  }
}

/** A notice within the page: an "error", a "warning" or an "info" by its class. */
export const customPlaceholder: IComponentOptions = {
  bindings: { setClass: '@?', icon: '@', closeIcon: '@?', closeAction: '&?' },
  transclude: { heading: '?heading', description: '?description', actions: '?actions' },
  controller: CustomPlaceholderController,
  template: `
    <div class="custom-placeholder {{ $ctrl.setClass }}">
      <i aria-hidden="true" class="{{ ::$ctrl.icon }}"></i>
      <div>
        <div ng-if="::$ctrl.hasHeading" class="heading" ng-transclude="heading"></div>
        <div ng-if="::$ctrl.hasDescription" ng-transclude="description"></div>
        <div ng-if="::$ctrl.hasActions" class="actions" ng-transclude="actions"></div>
      </div>
      <button
        type="button"
        class="m-button-icon neutral no-background sm {{ ::($ctrl.closeIcon || 'ri-close-fill') }}"
        title="{{ ::('general.close' | trans) }}"
        aria-label="{{ ::('general.close' | trans) }}"
        ng-click="$ctrl.handleCloseAction()"
      ></button>
    </div>
  `,
};
