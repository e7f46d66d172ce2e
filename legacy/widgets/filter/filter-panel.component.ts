/*
 * Shows a form at the side of the page and hides it again, both in answer to the details event.
 * Submitting publishes the filter first and then the closing event, whereas the backdrop, the
 * close button and Escape publish only the latter. Opening remembers the focused element, changes
 * the scroll bar style and traps the focus, and closing undoes all of this.
 */
import type { FocusTrap, FocusTrapFactory } from '@angular/cdk/a11y';
import type { IComponentOptions, IScope, ITimeoutService } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import type { EmitterService } from '../../core/utils/emitter.service';
import type { scrollUtilFactory } from '../../core/utils/scroll-util';
import type { CorePagingFilterService } from './core-paging-filter.service';
import './filter-panel.component.css';

class FilterPanelController {
  /**
   * AngularJS injects by position, so this order must match that of the constructor parameters.
   */
  static readonly $inject = [
    ...['$element', '$scope', '$timeout', 'CorePagingFilterService', 'EmitterService', 'GEN2FocusTrapFactory', 'scrollUtil'],
  ];

  /** Where the keyboard returns to. */
  private focused?: Element | null;
  /**
   * Made anew at each opening, and unset until the timeout of the first one has run.
   */
  private focusTrap?: FocusTrap;

  constructor(
    private readonly $element: JQLite,
    private readonly $scope: IScope,
    private readonly $timeout: ITimeoutService,
    private readonly corePagingFilterService: CorePagingFilterService,
    private readonly emitterService: EmitterService,
    private readonly focusTrapFactory: FocusTrapFactory,
    private readonly scrollUtil: ReturnType<typeof scrollUtilFactory>,
  ) {}

  $onInit(): void {
    this.emitterService.listen(this.$scope, EmitterEvent.details, ({ isShow }: { isShow: boolean }) =>
      isShow ? this.open() : this.close(),
    );
  }

  $onDestroy(): void {
    this.close();
  }

  /** Applies the filter. */
  done(): void {
    this.corePagingFilterService.updateFilter();
    this.showFilterMenu();
  }

  /** Leaves the list as it is. */
  showFilterMenu(): void {
    // Goes through the event and doesn't call close directly, so that other listeners learn of it
    // too.
    this.emitterService.publish(EmitterEvent.details, { isShow: false });
  }

  private open(): void {
    // Has to be read before the panel takes the focus, or closing would return the keyboard to the
    // panel itself.
    this.focused = document.activeElement;
    this.$element.addClass('open');
    this.scrollUtil.addStyleScrollBar(true);
    // Moving the focus waits for the next turn, when the class set above is in effect, since an
    // element that isn't rendered can't be focused.
    void this.$timeout(() => {
      const panel = this.$element[0]!.querySelector<HTMLElement>('.filter-panel')!;
      this.focusTrap = this.focusTrapFactory.create(panel);
      panel.focus();
      this.emitterService.publish(EmitterEvent.afterRequest, { isLoaded: true });
    });
  }

  private close(): void {
    // Destroying the component and repeated closing events also lead here. Without this check they
    // would reset the scroll bar style and move the focus although nothing was open.
    if (!this.$element.hasClass('open')) return;
    this.focusTrap?.destroy();
    this.scrollUtil.addStyleScrollBar(false);
    this.$element.removeClass('open');
    (this.focused as HTMLElement | null)?.focus();
  }
}

/** Holds the filter form of a page, at its side. */
export const filterPanel: IComponentOptions = {
  transclude: true,
  controller: FilterPanelController,
  template: `
    <div class="filter-backdrop" ng-click="$ctrl.showFilterMenu()"></div>
    <form
      class="filter-panel"
      role="dialog"
      aria-modal="true"
      tabindex="-1"
      aria-label="{{ ::('general.filter.title' | trans) }}"
      ng-submit="$ctrl.done()"
      ng-keydown="$event.key === 'Escape' && $ctrl.showFilterMenu()"
    >
      <header>
        <h3>{{ ::('general.filter.title' | trans) }}</h3>
        <button
          type="button"
          class="m-button-icon neutral no-background sm ri-close-line"
          title="{{ ::('general.close' | trans) }}"
          aria-label="{{ ::('general.close' | trans) }}"
          ng-click="$ctrl.showFilterMenu()"
        ></button>
      </header>
      <div class="content" ng-transclude></div>
      <footer><button type="submit" class="m-button w-100">{{ ::('general.filter.apply' | trans) }}</button></footer>
    </form>
  `,
};
