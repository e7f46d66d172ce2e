/*
 * Registers one UI-Router state that shows `AuthSocialInfoComponent` in the `content` view, with
 * `ParamsGuard` and `SignupRoleGuard` run on entry through `guardHook`.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { ParamsGuard } from '@app/shell/guards/params.guard';
import { RouteRequiredParams } from '@app/shell/guards/route-required-params';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { SignupRoleGuard } from '../role/signup-role.guard';
import { AuthSocialInfoComponent } from './auth-social-info.component';

/**
 * The query parameters are the same as those of the role state, whose component hands on all it
 * has; a new one has to be declared in both urls to get through.
 */
@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.SocialInfo,
          url: '/signup/additional_info?id?provider?role?mode?firstName?lastName?{errors:urlObject}',
          data: { requiredParams: new RouteRequiredParams(['id', 'provider'], AuthRoute.Signup) },
          views: { content: { component: AuthSocialInfoComponent } },
          onEnter: guardHook([ParamsGuard, SignupRoleGuard]),
        },
      ],
    }),
  ],
})
export class AuthSocialInfoModule {}
