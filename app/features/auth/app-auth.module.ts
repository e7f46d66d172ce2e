/*
 * Declares the states of the sign-in: an abstract frame, and below it one placeholder for each
 * page, whose code is loaded with the first visit. The guard hangs on entering the frame, so it
 * runs when somebody comes in from outside and not with each step between the pages. The addresses
 * here are the same as in the lists of `AuthRouteHelper` and have to change together with them.
 */
import { NgModule, inject } from '@angular/core';
import { BroadcastActionEventService } from '@app/core/auth/broadcast-action-event.service';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from './api/auth-route';
import { AuthLayoutComponent } from './layout/auth-layout.component';
import { VisitorGuard } from './visitor.guard';

/** The sign-in pages: each has a module of its own, which brings its state and what it needs. */
@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.Main,
          url: '?{email:email}',
          // Another address is no reason to draw the frame anew.
          params: { email: { dynamic: true } },
          abstract: true,
          component: AuthLayoutComponent,
          onEnter: guardHook([VisitorGuard]),
        },
        {
          name: `${AuthRoute.Login}.**`,
          url: '/login',
          // The ending `.**` marks a placeholder. On the first visit UI-Router loads the module,
          // puts the module's state `auth.login` in its place and repeats the transition, so the
          // module must declare a state of exactly that name.
          loadChildren: () => import('./login/auth-login.module').then((file) => file.AuthLoginModule),
        },
        {
          name: `${AuthRoute.LoginForm}.**`,
          url: '/login/form',
          // A placeholder matches longer addresses too, so `/login/form` would also fit
          // `/login.**` in the login state above. UI-Router prefers the more specific address,
          // which makes this one win.
          loadChildren: () => import('./login/form/auth-login-form.module').then((file) => file.AuthLoginFormModule),
        },
        {
          name: `${AuthRoute.LoginCode}.**`,
          url: '/login/verify_email',
          // Name and address differ: the state `auth.loginCode` stands at `/login/verify_email`.
          loadChildren: () => import('./login/code/auth-login-code.module').then((file) => file.AuthLoginCodeModule),
        },
        {
          name: `${AuthRoute.Signup}.**`,
          url: '/signup',
          // Only the start of the sign-up. The pages below `/signup/` are siblings of this state,
          // not its children, so none of them needs this module to be loaded.
          loadChildren: () => import('./signup/start/auth-signup.module').then((file) => file.AuthSignupModule),
        },
        {
          name: `${AuthRoute.SignupRole}.**`,
          url: '/signup/role',
          loadChildren: () => import('./signup/role/auth-signup-role.module').then((file) => file.AuthSignupRoleModule),
        },
        {
          name: `${AuthRoute.SignupForm}.**`,
          url: '/signup/form',
          loadChildren: () => import('./signup/form/auth-signup-form.module').then((file) => file.AuthSignupFormModule),
        },
        {
          name: `${AuthRoute.SignupCode}.**`,
          url: '/signup/verify',
          // The state is called `auth.signupCode`, but its address ends in `verify`.
          loadChildren: () => import('./signup/code/auth-signup-code.module').then((file) => file.AuthSignupCodeModule),
        },
        {
          name: `${AuthRoute.SignupTeam}.**`,
          url: '/signup/team',
          loadChildren: () => import('./signup/team/auth-signup-team.module').then((file) => file.AuthSignupTeamModule),
        },
        {
          name: `${AuthRoute.SocialInfo}.**`,
          url: '/signup/additional_info',
          // Counts as part of the sign-up: `isSignupRoute` knows the address and `isSignupState`
          // the name.
          loadChildren: () => import('./signup/details/auth-social-info.module').then((file) => file.AuthSocialInfoModule),
        },
        {
          name: `${AuthRoute.ResetPasswordEmail}.**`,
          url: '/reset_password',
          // The first of three pages for a new password; the code and the change follow as states
          // with modules of their own.
          loadChildren: () =>
            import('./reset-password/email/auth-reset-password-email.module').then((file) => file.AuthResetPasswordEmailModule),
        },
        {
          name: `${AuthRoute.ResetPasswordCode}.**`,
          url: '/reset_password/code',
          loadChildren: () =>
            import('./reset-password/code/auth-reset-password-code.module').then((file) => file.AuthResetPasswordCodeModule),
        },
        {
          name: `${AuthRoute.ResetPasswordChange}.**`,
          url: '/reset_password/change',
          loadChildren: () =>
            import('./reset-password/change/auth-reset-password-change.module').then((file) => file.AuthResetPasswordChangeModule),
        },
        {
          name: `${AuthRoute.TwoFactor}.**`,
          url: '/two_factor',
          // The state's name is `auth.twoFactorValidate`, which is the name the loaded module has
          // to declare.
          loadChildren: () => import('./two-factor/code/auth-2fa-code.module').then((file) => file.Auth2faCodeModule),
        },
        {
          name: `${AuthRoute.TwoFactorRecoveryCode}.**`,
          url: '/two_factor/recovery',
          loadChildren: () => import('./two-factor/recovery/auth-2fa-recovery.module').then((file) => file.Auth2faRecoveryModule),
        },
      ],
    }),
  ],
})
export class AppAuthModule {
  /**
   * Runs when the module is created, so listening does not depend on any of the pages above being
   * loaded.
   */
  constructor() {
    // Whoever signs in in another tab is signed in here too.
    inject(BroadcastActionEventService).listen();
  }
}
