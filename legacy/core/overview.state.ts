import type { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import type { Ng1StateDeclaration } from '@uirouter/angularjs';

/** For those who work on legacy screens: what these can inject of the current generation. */
export const overviewState: Ng1StateDeclaration = {
  name: 'legacy_overview',
  parent: 'app.root',
  url: '/legacy',
  template: `
    <h1>Legacy generation</h1>
    <p class="m-t-15">Its screens can inject these services of the current generation:</p>
    <ul class="m-t-15"><li ng-repeat="name in overview.names"><code>{{ name }}</code></li></ul>
  `,
  controllerAs: 'overview',
  controller: [
    'bridgedNames',
    'BreadCrumbsService',
    function (this: { names: string[] }, names: string[], breadcrumbs: BreadcrumbService) {
      this.names = names;
      breadcrumbs.addLinkCrumb('Legacy generation');
    },
  ],
};
