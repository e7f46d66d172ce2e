import type { ApiConfig } from '@app/core/config/api-config';
import { upgradeModule } from '@uirouter/angular-hybrid';
import type { StateProvider } from '@uirouter/angularjs';
import type { UrlService } from '@uirouter/core';
import angular from 'angular';
import { roleShellsModule } from '../shells/role-shells.module';
import { coreBridges, registerBridge } from './bridges';
import { coreModule } from './core.module';
import { currentViewDecorator } from './current-view.decorator';
import { overviewState } from './overview.state';
import { rootStates } from './root-states';

/** Builds the tree of legacy modules, and names the one that the bridge between the generations starts. */
export function createLegacyApp(config: ApiConfig): string {
  const appConfig = angular.module('AppConfig', [upgradeModule.name, ...coreBridges.map(registerBridge)]).config([
    '$urlServiceProvider',
    '$locationProvider',
    '$provide',
    (urls: UrlService, location: angular.ILocationProvider, $provide: angular.auto.IProvideService) => {
      $provide.decorator('uiViewNgUpgradeDirective', currentViewDecorator);
      // The router looks at the address once the states of the signed-in role are there.
      urls.deferIntercept();
      // The phone apps load the page from a file, whose path can't change.
      // A plain link stays one: it may lead to a page beside the application.
      location.html5Mode({ enabled: !window.isApp, rewriteLinks: false }).hashPrefix('!');
    },
  ]);

  const appModule = angular
    .module('AppModule', [appConfig.name, coreModule.name, roleShellsModule.name])
    .constant('APP_CONFIG', config)
    .config(['$stateProvider', (states: StateProvider) => [...rootStates, overviewState].forEach((state) => states.state(state))]);

  return angular.module('minimal', [appModule.name]).run([
    '$injector',
    ($injector: angular.auto.IInjectorService) => {
      window.$injector = $injector;
      // Legacy screens find the signed-in user from their first moment on.
      $injector.get('AuthSyncService');
    },
  ]).name;
}
