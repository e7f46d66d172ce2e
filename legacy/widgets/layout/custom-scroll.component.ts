/*
 * Wraps its content in a scrollable box, which on mobile devices also carries the attribute that
 * exempts it from the scroll lock.
 */
import type { IComponentOptions } from 'angular';
import type { DeviceService } from '../../core/utils/device.service';
import './layout.css';

class CustomScrollController {
  static readonly $inject = ['$element', 'DeviceService'];

  /**
   * Where this is false, the template's expression yields undefined and AngularJS leaves the
   * attribute out altogether.
   */
  readonly isNative = this.deviceService.isMobile;

  constructor(
    private readonly $element: JQLite,
    private readonly deviceService: DeviceService,
  ) {}

  $postLink(): void {
    this.$element.addClass('u-flex--flex scroll');
  }
}

/** Scrolls its content, also while that of the page is locked. */
export const customScroll: IComponentOptions = {
  transclude: true,
  controller: CustomScrollController,
  template: `<div class="scrollable" ng-attr-body-scroll-lock-ignore="{{ $ctrl.isNative ? '' : undefined }}" ng-transclude></div>`,
};
