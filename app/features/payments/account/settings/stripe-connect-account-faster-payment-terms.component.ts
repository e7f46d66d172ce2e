/*
 * Backs the page on which the terms of faster payments are accepted. `enable` sends the three
 * agreements to the API, and `goOn` does what comes afterwards: it reloads the user data, reports
 * success and leads to the settings. The two are not linked in this class, and `goOn` does not
 * check any outcome, so it may be called only once `enable` has succeeded.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserStateService } from '@app/core/user/user-state.service';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { NotifyService } from '@app/ui/notify/notify.service';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CompanyPossessivePipe } from '@frontend/global/company/company-possessive.pipe';
import { UIRouter } from '@uirouter/core';
import { FasterPaymentApi } from '../../api/faster-payment.api';
import { PaymentGateway } from '../../api/payment-gateway';
import { StripeConnectAccountRoute } from '../../api/stripe-connect-account-route';

/**
 * A function, so that each agreement gets a control of its own; a shared one would tick all the
 * boxes together. It starts as not accepted, which the validator refuses.
 */
const agreement = () => new FormControl(false, { nonNullable: true, validators: FormValidators.accepted });

/** What a landlord accepts who wants bank payments before they have arrived. */
@Component({
  selector: 'stripe-connect-account-faster-payment-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    BtnDirective,
    CompanyPossessivePipe,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    PermissionTooltipDirective,
    PicklineFormsModule,
    RouterLinkDirective,
  ],
  templateUrl: './stripe-connect-account-faster-payment-terms.component.html',
  styles: `
    article {
      max-width: 720px;
      padding: var(--space-5);
    }

    h2 {
      margin: var(--space-5) 0 var(--space-2);
      font-size: var(--text-lg);
    }

    ol {
      margin-top: var(--space-3);
    }

    li + li {
      margin-top: var(--space-2);
    }

    control-checkbox {
      display: block;
      margin-top: var(--space-4);
    }

    footer {
      display: flex;
      justify-content: flex-end;
      padding: var(--space-4) var(--space-5);
      border-top: 1px solid var(--line);
    }
  `,
})
export class StripeConnectAccountFasterPaymentTermsComponent {
  private readonly fasterPaymentApi = inject(FasterPaymentApi);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(UIRouter);
  private readonly userStateService = inject(UserStateService);

  /**
   * Read from the global `company` when the component is created, so that has to be set on
   * `window` by then; otherwise this line throws.
   */
  protected readonly company = window.company.title;
  protected readonly settingsLink = StripeConnectAccountRoute.Settings;
  protected readonly right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
  /**
   * The names are also the fields of the request, since the value is sent as it is. With every box
   * ticked that is `{ terms: true, auto_draft: true, charge_credit_card: true }`.
   */
  protected readonly form = new FormGroup({ terms: agreement(), auto_draft: agreement(), charge_credit_card: agreement() });
  /**
   * Reads the form when it is called, not when the field is set up. It does not look at validity,
   * so whoever calls it has to make sure that the form is valid.
   */
  protected readonly enable = () => this.fasterPaymentApi.enable(PaymentGateway.StripeConnect, this.form.getRawValue());

  constructor() {
    // Needed in the constructor alone, so it is not kept as a field.
    const breadcrumbs = inject(BreadcrumbService);
    breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    breadcrumbs.addLinkCrumb($localize`Payment Settings`, StripeConnectAccountRoute.Settings);
    // The crumbs are added from the outermost page inwards. The last one stands for this page and
    // so has no link.
    breadcrumbs.addCrumb($localize`Faster payments`);
  }

  protected goOn(): void {
    // Runs alongside the notice and the navigation. If it fails, the user still gets to the
    // settings, and the `catch` keeps the failure from becoming an unhandled rejection.
    void this.userStateService.refreshUserData().catch(() => undefined);
    this.notifyService.success($localize`Information updated!`);
    // Goes by the name of the state, while the breadcrumb uses
    // `StripeConnectAccountRoute.Settings` for the same page. If the page moves or is renamed,
    // both have to follow.
    void this.router.stateService.go('stripe_connect_account.settings');
  }
}
