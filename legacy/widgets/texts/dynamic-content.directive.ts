import type { ICompileService, IDirective, ITemplateCacheService, ITimeoutService } from 'angular';

/**
 * Fills its element with the template of that name, made live on the element's scope. Only templates that legacy code has registered
 * can be named: what users have typed is never compiled.
 */
export function dynamicContent($compile: ICompileService, $templateCache: ITemplateCacheService, $timeout: ITimeoutService): IDirective {
  return {
    restrict: 'A',
    link(scope, element, attributes) {
      void $timeout(() => {
        const template = $templateCache.get<string>(attributes['dynamicContent']);
        if (template) $compile(element.html(template).contents())(scope);
      });
    },
  };
}
dynamicContent.$inject = ['$compile', '$templateCache', '$timeout'];
