/*
 * Draws a back or cancel button and works out where it leads. The first target that exists wins:
 * the redirectUrl parameter, the state that the latest successful transition came from, the last
 * state in the breadcrumbs, and finally the home state. The back and cancel attributes choose a
 * button with text over one with only an icon.
 */
import { safePath } from '@app/core/http/safe-address';
import type { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import type { HybridRouter } from '@app/core/router/hybrid-router';
import type { RawParams, UIRouter } from '@uirouter/core';
import type { IAttributes, IComponentOptions } from 'angular';
import { HomeState } from '../../core/routing/home-state';
import { lastStateCrumb } from './last-state-crumb';

export class BtnBackController {
  static readonly $inject = ['$attrs', '$element', '$uiRouter', 'BreadCrumbsService', 'HybridRouter'];

  params?: RawParams;
  setClass?: string;
  iconName?: string;
  isMobile?: string;

  /**
   * The initialisers read $attrs, so the constructor's parameter properties must be assigned
   * before them. An attribute without a value is an empty string and counts as absent.
   */
  readonly isBackBtn = !!this.$attrs['back'];
  /**
   * With both attributes set, back wins.
   */
  readonly isCancelBtn = !this.isBackBtn && !!this.$attrs['cancel'];
  readonly isBackBtnWithIcon = !this.isBackBtn && !this.isCancelBtn;

  constructor(
    private readonly $attrs: IAttributes,
    private readonly $element: JQLite,
    private readonly router: UIRouter,
    private readonly breadcrumbs: Pick<BreadcrumbService, 'crumbs'>,
    private readonly hybridRouter: Pick<HybridRouter, 'navigateByUrl'>,
  ) {}

  $postLink(): void {
    this.$element.addClass('u-block btn-back-box');
  }

  statePrevious(): void {
    const { params, successfulTransitions } = this.router.globals;
    const address = safePath(params['redirectUrl']);
    // Undefined before any transition has succeeded. The first transition comes from the root
    // state, whose name is empty, which is why the name is checked below.
    const previous = successfulTransitions.peekTail();
    const crumb = lastStateCrumb(this.breadcrumbs.crumbs);
    if (address) void this.hybridRouter.navigateByUrl(address);
    else if (previous?.from().name) this.open(previous.from().name!, this.params ?? previous.params('from'));
    else if (crumb?.state) this.open(crumb.state, crumb.params);
    else this.open(HomeState.view);
  }

  private open(state: string, params?: RawParams): void {
    this.router.stateService.go(state, params);
  }
}

/** Leads to where the user came from. */
export const btnBack: IComponentOptions = {
  bindings: { params: '<?', setClass: '@?', iconName: '@?', isMobile: '@?' },
  controller: BtnBackController,
  template: `
    <button
      ng-if="::$ctrl.isBackBtnWithIcon"
      type="button"
      class="m-button-icon neutral no-background {{ ::($ctrl.iconName || 'ri-arrow-left-line') }} {{ ::$ctrl.setClass }}"
      title="{{ ::('general.back' | trans) }}"
      aria-label="{{ ::('general.back' | trans) }}"
      ng-click="$ctrl.statePrevious()"
    ></button>
    <button
      ng-if="::!$ctrl.isBackBtnWithIcon"
      type="button"
      class="m-button neutral transparent {{ ::$ctrl.setClass }}"
      ng-click="$ctrl.statePrevious()"
    >
      {{ ::(($ctrl.isBackBtn ? 'general.back' : 'general.cancel') | trans) }}
    </button>
  `,
};
