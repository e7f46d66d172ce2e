/*
 * Places what a page puts into the jumbotronSlot inside a header, and hides or shows that header
 * as the mobileHeader event says.
 */
import type { IComponentOptions, IScope } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import type { EmitterService } from '../../core/utils/emitter.service';
import './layout.css';

class MobileHeaderController {
  static readonly $inject = ['$scope', 'EmitterService'];

  /**
   * The bar is visible until an event says otherwise, and a new instance starts visible again.
   */
  isHide = false;

  constructor(
    private readonly $scope: IScope,
    private readonly emitterService: EmitterService,
  ) {}

  $onInit(): void {
    // The event carries the state itself and doesn't toggle it, so a repeated one changes nothing.
    this.emitterService.listen(this.$scope, EmitterEvent.mobileHeader, ({ isHide }: { isHide: boolean }) => (this.isHide = isHide));
  }
}

/** The bar above a page on phones. Screens hide it by an event. */
export const mobileHeader: IComponentOptions = {
  bindings: { setClass: '@?' },
  transclude: { jumbotronSlot: '?jumbotronSlot' },
  controller: MobileHeaderController,
  template: `
    <header ng-hide="$ctrl.isHide">
      <div class="m-mobile-header ios-fast-click {{ ::$ctrl.setClass }}" ng-transclude="jumbotronSlot"></div>
    </header>
  `,
};
