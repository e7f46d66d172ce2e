/*
 * Draws a three-dots button and, while its key is marked open in the shared DotService, the menu
 * beside it. The key is registered at the start and removed at the end, and a click on the button,
 * a click elsewhere and Escape all go through the same toggle. Menus shown together need different
 * indexes, as equal ones would share one state.
 */
import type { IComponentOptions } from 'angular';
import '@app/ui/display/menu/menu-content.component.css';
import type { DotService } from './dot.service';
import './dots.component.css';

class DotsController {
  static readonly $inject = ['$element', 'DotService'];

  index!: string | number;
  /** There is more room for the menu on its left. */
  isAtEnd = false;

  constructor(
    private readonly $element: JQLite,
    private readonly dotService: DotService,
  ) {}

  get showDotsMenu(): Record<string, boolean> {
    return this.dotService.dots;
  }

  $onInit(): void {
    // Must come before the registration, which uses it as the key. An index of null becomes 0 as
    // well.
    this.index ??= 0;
    // The service toggles just the keys it already holds, so a menu that is not registered here
    // would never open.
    this.dotService.dotsIndex = this.index;
  }

  $onDestroy(): void {
    this.dotService.clearDots(this.index);
  }

  clickDots(key: string | number): void {
    // Measured before the toggle. In a window 1000 wide, a right edge at 700 is past 500, so the
    // menu gets the class `end`.
    this.isAtEnd = this.$element[0]!.getBoundingClientRect().right > window.innerWidth / 2;
    this.dotService.dotClicked(key);
  }

  leave({ key }: KeyboardEvent): void {
    // `clickDots` is a toggle, so without the check for an open menu Escape would open a closed
    // one.
    if (key !== 'Escape' || !this.showDotsMenu[this.index]) return;
    this.clickDots(this.index);
    // The first button in the template is the one with the dots. The focus goes there because the
    // entry that had it leaves the page with the menu.
    this.$element.find('button')[0]!.focus();
  }
}

/** A button with three dots, and the menu of its content: plain links and buttons. */
export const dots: IComponentOptions = {
  transclude: true,
  bindings: { index: '<?', setClass: '@', setTitle: '<?', setIcon: '@?' },
  controller: DotsController,
  template: `
    <div class="dots" ng-keydown="$ctrl.leave($event)">
      <button
        type="button"
        class="m-button-icon neutral no-background {{ ::$ctrl.setClass }} {{ ::($ctrl.setIcon || 'ri-more-fill') }}"
        title="{{ $ctrl.setTitle || ('general.actions' | trans) }}"
        aria-label="{{ $ctrl.setTitle || ('general.actions' | trans) }}"
        aria-expanded="{{ !!$ctrl.showDotsMenu[$ctrl.index] }}"
        ng-click="$ctrl.clickDots($ctrl.index)"
      ></button>
      <div
        ng-if="$ctrl.showDotsMenu[$ctrl.index]"
        class="menu-content clean"
        ng-class="{ end: $ctrl.isAtEnd }"
        click-anywhere-but-here="$ctrl.clickDots($ctrl.index)"
        ng-transclude
      ></div>
    </div>
  `,
};
