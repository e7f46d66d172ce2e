/*
 * Declares the page at /legacy, which shows the bridged names and those of the widgets as one
 * list. The order of its resolves matters: overview asks for lateNames, so the widgets are loaded
 * before the page's own module is imported and handed to the injector.
 */
import type { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import type { Ng1StateDeclaration } from '@uirouter/angularjs';
import type { auto } from 'angular';
import { loadWidgets } from './widgets';

/** For those who work on legacy screens: their widgets, and what they can inject of the current generation. */
export const overviewState: Ng1StateDeclaration = {
  name: 'legacy_overview',
  parent: 'app.root',
  url: '/legacy',
  template: '<legacy-overview names="page.names"></legacy-overview>',
  resolve: {
    lateNames: loadWidgets,
    overview: [
      '$injector',
      'lateNames',
      async ($injector: auto.IInjectorService) =>
        $injector.loadNewModules([(await import('../widgets/overview/overview.module')).overviewModule.name]),
    ],
  },
  controllerAs: 'page',
  controller: [
    'bridgedNames',
    'lateNames',
    'BreadCrumbsService',
    function (this: { names: string[] }, names: string[], lateNames: string[], breadcrumbs: BreadcrumbService) {
      // Sorts a new array, so the resolved lists keep their order.
      this.names = [...names, ...lateNames].sort();
      breadcrumbs.addLinkCrumb('Legacy generation');
    },
  ],
};
