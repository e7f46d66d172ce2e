import { NgModule } from '@angular/core';
import { firstState } from '@app/core/router/router-config';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { ContentViewComponent } from '../frame/content-view.component';
import { CompanyDeactivatedComponent } from './company-deactivated.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: 'deactivated',
          url: '/deactivated',
          abstract: true,
          params: { force: { value: null, dynamic: false } },
          component: ContentViewComponent,
        },
        {
          name: 'deactivated.view',
          url: '',
          // Only an answer of the API host leads here. Whoever comes by the address finds out with the next request.
          redirectTo: (transition) => (transition.params()['force'] ? undefined : firstState(transition.router)),
          views: { content: { component: CompanyDeactivatedComponent } },
        },
      ],
    }),
  ],
})
export class CompanyDeactivatedModule {}
