import { downgradeComponent } from '@angular/upgrade/static';
import { UIViewNgUpgrade } from '@uirouter/angular-hybrid';
import type angular from 'angular';

/**
 * The outlet in which legacy templates show screens of the current generation. As the router makes it, only legacy passes draw it,
 * so that what a screen changes after it has been drawn waits for the next event.
 */
export function currentViewDecorator($delegate: [angular.IDirective], $injector: angular.auto.IInjectorService): [angular.IDirective] {
  const { compile } = $injector.invoke(downgradeComponent({ component: UIViewNgUpgrade, propagateDigest: false })) as angular.IDirective;
  $delegate[0].compile = compile;
  return $delegate;
}
currentViewDecorator.$inject = ['$delegate', '$injector'];
