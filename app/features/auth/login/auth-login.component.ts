import { ChangeDetectionStrategy, Component, ElementRef, afterNextRender, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { AuthRoute } from '../api/auth-route';
import { AuthRouterService } from '../auth-router.service';
import { AuthService, type SocialAnswer } from '../auth.service';
import { CaptchaTermsComponent } from '../captcha/shared/captcha-terms.component';
import { AuthBtnDirective } from '../layout/auth-btn.directive';
import { AuthTitleComponent } from '../layout/auth-title.component';
import { AuthSocialService } from '../social/auth-social.service';
import { AuthSocialsComponent } from '../social/auth-socials.component';
import { AuthAutocompleteService } from './auth-autocomplete.service';
import { EntryTokenService } from './entry-token.service';
import { takeOver } from './take-over';

/** Asks who wants to sign in, and offers the accounts of other services. */
@Component({
  selector: 'auth-login',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthSocialsComponent,
    AuthTitleComponent,
    AutofocusDirective,
    CaptchaTermsComponent,
    FormFrameDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-login.component.html',
})
export class AuthLoginComponent {
  private readonly authAutocompleteService = inject(AuthAutocompleteService);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authService = inject(AuthService);
  private readonly entryTokenService = inject(EntryTokenService);

  /** Whoever has begun already has the focus where it is wanted. */
  protected readonly isFirst = !window.early?.signIn;
  protected readonly isSessionOver = inject(AuthenticationTokenService).isSessionOver;
  protected readonly isSocialAvailable = inject(AuthSocialService).hasSomeAvailable();
  protected readonly formGroup = new FormGroup({
    email: new FormControl<string>(this.authRouterService.state.params['email'], [Validators.required, Validators.email]),
    password: new FormControl(''),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Sign in`);
    const screen = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => takeOver(screen.closest('.l-auth') ?? screen));
    // Whose link is no longer good signs in by hand.
    this.followEntryToken().catch(() => undefined);
  }

  protected readonly continueWithEmail = async () => {
    this.authAutocompleteService.setData(this.formGroup.value);
    this.authRouterService.navigate(AuthRoute.LoginForm, { email: this.formGroup.value.email });
  };

  protected continueWithSocial(answer: SocialAnswer): Promise<void> {
    return this.authService.onSocialResp(answer, null);
  }

  private async followEntryToken(): Promise<void> {
    const accessToken = await this.entryTokenService.take();
    if (accessToken) await this.authService.onSocialResp({ accessToken, remember: true }, null);
  }
}
