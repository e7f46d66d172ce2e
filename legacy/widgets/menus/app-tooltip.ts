/*
 * Gives an element a tooltip through classes and a CSS variable, which one function sets again
 * when the direction, the disabled state or the width changes. The wrapper component puts the
 * trigger and the explaining text inside an element with that directive.
 */
import type { IComponentOptions, IDirective } from 'angular';
import './app-tooltip.css';

/** Shows its `<app-tooltip-content>` while the pointer or the keyboard is there. */
export const appTooltip = (): IDirective => ({
  restrict: 'A',
  link(scope, element, attributes) {
    element.addClass('app-tooltip');
    const show = () => {
      const { tooltipDirection, tooltipDisabled, tooltipMinWidth } = attributes;
      element.removeClass('top bottom left right').addClass(tooltipDirection || 'top');
      // The attribute holds an expression, not a value, so it is evaluated on the scope. Without
      // one the result is undefined and the tooltip stays enabled.
      element.toggleClass('disabled', !!scope.$eval(tooltipDisabled));
      element[0]!.style.setProperty('--tooltip-min-width', tooltipMinWidth ? `${tooltipMinWidth}px` : '');
    };
    // Direction and width are interpolated texts, so functions read them anew at each digest; the
    // disabled expression is watched as it stands. The first digest calls `show` too, which sets
    // the starting classes.
    scope.$watchGroup([() => attributes['tooltipDirection'], attributes['tooltipDisabled'], () => attributes['tooltipMinWidth']], show);
  },
});

export const appTooltipContent = (): IDirective => ({
  restrict: 'E',
  link: (_scope, element) => void element.attr('role', 'tooltip'),
});

/** A trigger, and what explains it. */
export const tooltipWrapper: IComponentOptions = {
  transclude: { trigger: '?trigger', content: '?content' },
  bindings: { direction: '@?', disabled: '<?', size: '<?' },
  template: `
    <div
      app-tooltip
      tooltip-direction="{{ $ctrl.direction }}"
      tooltip-disabled="$ctrl.disabled"
      tooltip-min-width="{{ $ctrl.size }}"
    >
      <div ng-transclude="trigger"></div>
      <app-tooltip-content ng-transclude="content"></app-tooltip-content>
    </div>
  `,
};
