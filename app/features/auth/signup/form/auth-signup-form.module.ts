/*
 * Registers the state of the sign-up form, shown in the `content` view, with `SignupRoleGuard` run
 * on entry. Its url declares just the role and the mode, without the identity parameters of the
 * social sign-up.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { SignupRoleGuard } from '../role/signup-role.guard';
import { AuthSignupFormComponent } from './auth-signup-form.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.SignupForm,
          url: '/signup/form?role?mode',
          views: { content: { component: AuthSignupFormComponent } },
          onEnter: guardHook([SignupRoleGuard]),
        },
      ],
    }),
  ],
})
export class AuthSignupFormModule {}
