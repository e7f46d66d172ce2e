import type { IComponentOptions } from 'angular';

/** A pulsing block in place of content that is still loading. */
export const loadingSkeleton: IComponentOptions = {
  transclude: true,
  bindings: {
    width: '<?',
    maxWidth: '<?',
    height: '<?',
    margin: '<?',
    padding: '<?',
    borderRadius: '<?',
    transclude: '<?',
  },
  template: `
    <div
      class="skeleton-animation"
      ng-style="{
        width: $ctrl.width,
        height: $ctrl.height,
        margin: $ctrl.margin,
        padding: $ctrl.padding,
        'max-width': $ctrl.maxWidth,
        'border-radius': $ctrl.borderRadius || '5px'
      }"
    >
      <div ng-if="$ctrl.transclude" ng-transclude></div>
    </div>
  `,
};
