/*
 * Leads a user through closing the account in three steps: what is lost, the reason, and the
 * proof. The user's role picks the texts and the picture, and whether there is a password picks
 * the controls of the proof. Both are settled while the fields are set up, so the order of the
 * fields matters. The wizard gets the two form groups as controls of its steps, sends their values
 * as one request, and is given `leave` for afterwards, which drops the sign-in and goes to the
 * entry.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { AppConfigService } from '@app/core/config/app-config.service';
import { ProfileExportActionService } from '@app/features/exports/api/profile-export-action.service';
import { safePath } from '@app/core/http/safe-address';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { portalOf } from '@app/core/portals/portal';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserService } from '@app/core/user/user.service';
import { EntryService } from '@app/shell/entry/entry.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import {
  PlaceholderPageBodyDirective,
  PlaceholderPageIconListDirective,
  PlaceholderPageImgDirective,
  PlaceholderPageTitleDirective,
} from '@app/ui/display/placeholders/placeholder-page-slots';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PlaceholderPageComponent } from '@app/ui/display/placeholders/placeholder-page.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { KsWizardExtraDirective, KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { Wizard } from '@app/ui/wizard/wizard';
import { type AccountDeleteReason, CONFIRM_PHRASE, FEEDBACK_MAX_LENGTH } from '../api/account-delete-reason';
import { AccountRoute } from '../api/account-route';
import { AccountSettingsApi } from '../api/account-settings.api';
import { profileExportModal } from '../export/profile-export-modal';
import { AccountCancelTermsComponent } from './account-cancel-terms.component';
import { cancelFeedbackDescriptionI18n, cancelReasonI18n, cancelReasonIcon, cancelVariants } from './cancel-variants';

/** The way out: what will be lost, why, and the proof that it is meant. */
@Component({
  selector: 'account-cancel-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The button that leads on gives way to the one that keeps the account.
  encapsulation: ViewEncapsulation.None,
  imports: [
    AccountCancelTermsComponent,
    BtnDirective,
    ControlRadioPointComponent,
    KsWizardExtraDirective,
    KsWizardStepDirective,
    LinkDirective,
    PicklineFormsModule,
    PlaceholderPageBodyDirective,
    PlaceholderPageComponent,
    PlaceholderPageIconListDirective,
    PlaceholderPageImgDirective,
    PlaceholderPageTitleDirective,
    RouterLinkDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './account-cancel-wizard.component.html',
  styleUrl: './account-cancel-wizard.component.css',
})
export class AccountCancelWizardComponent {
  private readonly api = inject(AccountSettingsApi);
  private readonly entryService = inject(EntryService);
  private readonly redirectUrl = routeParamSignal('redirectUrl');
  private readonly tokens = inject(AuthenticationTokenService);
  private readonly userService = inject(UserService);

  private readonly profileExportAction = inject(ProfileExportActionService);
  /**
   * The role has to lead to one of the keys of `cancelVariants`. That record leaves out `staff`,
   * and the cast keeps the compiler from asking about it. The next field reads `suffix` at once,
   * so this one has to stand above it.
   */
  protected readonly variant = cancelVariants[portalOf(this.userService.user().role) as keyof typeof cancelVariants];
  protected readonly picture = `/images/shared/cancel/lose-access-${this.variant.suffix}.svg`;
  protected readonly icons = cancelReasonIcon;
  protected readonly labels = cancelReasonI18n;
  protected readonly questions = cancelFeedbackDescriptionI18n;
  protected readonly phrase = inject(AppConfigService).confirmationPhrase ?? '';
  /**
   * The same constant that the validator of `confirm_phrase` compares with, so a template that
   * shows this one can't ask for other words than those that are accepted.
   */
  protected readonly typed = CONFIRM_PHRASE;
  /**
   * An admin counts as having no password here, even with one set, and so gets the `phrase`
   * control. It has to stand above `proof`, which reads it while it is built.
   */
  protected readonly hasPassword = !!this.userService.user().has_password && !this.userService.isAdmin();

  /**
   * The type starts as null, so the step isn't valid until a reason is picked. The details are
   * required whatever the reason is, and a text of exactly FEEDBACK_MAX_LENGTH characters still
   * passes.
   */
  protected readonly feedback = new FormGroup({
    type: new FormControl<AccountDeleteReason | null>(null, Validators.required),
    details: new FormControl('', [Validators.required, Validators.maxLength(FEEDBACK_MAX_LENGTH)]),
  });
  /**
   * The set of controls is decided once. With a password they are `password`, `confirm_phrase` and
   * `confirm`; without one they are `phrase` and `confirm`. The controls of the other case don't
   * exist at all, so they can neither block the form nor turn up in what is sent.
   */
  protected readonly proof = new FormGroup({
    ...(this.hasPassword
      ? {
          password: new FormControl('', Validators.required),
          confirm_phrase: new FormControl('', [Validators.required, FormValidators.equal(CONFIRM_PHRASE)]),
        }
      : { phrase: new FormControl('', Validators.required) }),
    confirm: new FormControl(false, FormValidators.accepted),
  });

  /**
   * The ids of the steps and the keys of `categories` have to fit each other. The first step has
   * no control, as there is nothing to fill in; the other two hand over their groups.
   */
  protected readonly wizard = new Wizard({
    categories: { access: $localize`Your account`, feedback: $localize`Your reason`, confirm: $localize`Confirmation` },
    steps: [
      { id: 'access', category: 'access', nextText: $localize`Cancel and lose access` },
      { id: 'feedback', category: 'feedback', title: $localize`Why do you want to leave?`, control: this.feedback },
      {
        id: 'confirm',
        category: 'confirm',
        title: $localize`Confirm account closure`,
        description: $localize`Account closure is a permanent action. Once your account is closed it will no longer be available to you and cannot be restored.`,
        control: this.proof,
        isSecret: true,
      },
    ],
    finishText: $localize`Delete account`,
    // Whoever thinks better of it isn't held back.
    isChanged: () => false,
    // Both groups are merged into one flat object. With a password that is `type`, `details`,
    // `password`, `confirm_phrase` and `confirm`. No name occurs in both groups; if one did, the
    // value from `proof` would win.
    send: () => this.api.deleteAccount({ ...this.feedback.value, ...this.proof.value }),
    sent: () => this.leave(),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Delete account`);
  }

  /** Where whoever stays goes on. */
  protected get back(): string {
    // `redirectUrl` comes from the route, so it goes through `safePath` first. When that gives
    // null or undefined, the profile page is where to go.
    return safePath(this.redirectUrl()) ?? AccountRoute.Profile;
  }

  protected export(): Promise<void> {
    // Hands over a promise of the dialog's class, so its code is loaded when somebody asks for the
    // export and not along with the wizard.
    return this.profileExportAction.export(profileExportModal());
  }

  private async leave(): Promise<void> {
    // The tokens go first, so that the redirect to the entry already starts without the sign-in of
    // the closed account.
    this.tokens.clearAuth();
    await this.entryService.entryRedirect(null);
  }
}
