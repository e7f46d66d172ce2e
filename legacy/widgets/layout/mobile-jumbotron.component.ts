/*
 * Shows a title with optional buttons and can lead back when the user swipes to the right. The
 * swipe is registered with the mediator on init, and the id it returns is what the destroy hook
 * needs to remove the handler.
 */
import type { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import type { StateService } from '@uirouter/core';
import type { IComponentOptions } from 'angular';
import type { DeviceService } from '../../core/utils/device.service';
import type { SwipeMediatorService } from '../../core/utils/swipe-mediator.service';
import { lastStateCrumb } from './last-state-crumb';
import './layout.css';

export class MobileJumbotronController {
  static readonly $inject = ['$state', 'BreadCrumbsService', 'DeviceService', 'SwipeMediatorService'];

  title?: string;
  transclude?: boolean;
  swipeBack?: boolean;
  private handlerId?: number;

  constructor(
    private readonly $state: Pick<StateService, 'go'>,
    private readonly breadcrumbs: Pick<BreadcrumbService, 'crumbs'>,
    private readonly deviceService: Pick<DeviceService, 'isMobile'>,
    private readonly swipeMediatorService: SwipeMediatorService,
  ) {}

  $onInit(): void {
    // Read once, so switching swipeBack on later registers nothing.
    if (!this.swipeBack || !this.deviceService.isMobile) return;
    this.handlerId = this.swipeMediatorService.register({ direction: ['right'], onSwipe: () => this.goBack() });
  }

  $onDestroy(): void {
    // No id means that init returned early and there is nothing to remove.
    if (this.handlerId) this.swipeMediatorService.unregister(this.handlerId);
  }

  private goBack(): void {
    // Looked up at the time of the swipe, since the breadcrumbs can change after init.
    const crumb = lastStateCrumb(this.breadcrumbs.crumbs);
    // Without a state crumb the swipe does nothing, whereas the back button would go on to the
    // home state.
    if (crumb?.state) this.$state.go(crumb.state, crumb.params);
  }
}

/** The title of a page on phones, between its buttons. */
export const mobileJumbotron: IComponentOptions = {
  transclude: true,
  bindings: { title: '@?', transclude: '<?', swipeBack: '<?' },
  controller: MobileJumbotronController,
  template: `
    <div class="m-mobile-jumbotron">
      <h2 class="text-truncate">{{ $ctrl.title }}</h2>
      <div class="buttons" ng-if="$ctrl.transclude" ng-transclude></div>
    </div>
  `,
};
