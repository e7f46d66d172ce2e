/*
 * Shows how far the landlord has come with faster payouts and offers the step that is possible
 * now. A single resource holds the record from the server; its status picks the text, while the
 * helper's checks and the server's rules decide on badge, refusal and button. A new request writes
 * its answer straight into the resource, whereas cancelling and turning off load it afresh. It is
 * also loaded again when the status in the user's payment config changes, which may happen without
 * any action here.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, resource, untracked } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { FasterPaymentApi } from '../../api/faster-payment.api';
import { fasterPaymentEStatus, fasterPaymentErrorI18n } from '../../api/faster-payment-labels';
import { FasterPaymentStatus } from '../../api/faster-payment-status';
import { FasterPaymentHelper } from '../../api/faster-payment.helper';
import { PaymentGateway } from '../../api/payment-gateway';
import { StripeConnectAccountRoute } from '../../api/stripe-connect-account-route';
import { UserPaymentsService } from '../../api/user-payments.service';
import { FasterPaymentActionService } from './faster-payment-action.service';

/**
 * Shared by the load, the actions and the config lookup, so that they stay about the same gateway.
 */
const gateway = PaymentGateway.StripeConnect;

/**
 * The Record type demands a text for every status: a new member of the enum does not compile until
 * it has one here. The template looks texts up by the status of the loaded record.
 */
const texts: Record<FasterPaymentStatus, string> = {
  [FasterPaymentStatus.Disabled]: $localize`Ask for it, and our compliance team looks at your account.`,
  [FasterPaymentStatus.Requested]: $localize`Our compliance team is looking at your request. This can take up to 7 business days.`,
  [FasterPaymentStatus.Pending]: $localize`Your request has been approved. Accept the terms to turn it on.`,
  [FasterPaymentStatus.Enabled]: $localize`Bank payments are on their way to your bank account the day after they were made.`,
  [FasterPaymentStatus.Deactivated]: $localize`Our team has turned it off for your account. Please contact our support.`,
  [FasterPaymentStatus.Declined]: $localize`Your request has been declined. You can ask again.`,
};

/** Where the landlord stands with bank payments that are paid out the next day, and the next step. */
@Component({
  selector: 'stripe-connect-faster-payments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    EStatusComponent,
    FailurePlaceholderComponent,
    PermissionTooltipDirective,
    RouterLinkDirective,
    SettingsModule,
  ],
  template: `
    @if (payment.hasValue()) {
      @if (Helper.isOffered(payment.value())) {
        <settings-fieldset data-test="faster-payments">
          <settings-fieldset-header>
            <settings-fieldset-title>
              <ng-container i18n>Faster payments</ng-container>
              @if (badge(); as status) {
                <e-status [options]="badges" [status]="status" />
              }
            </settings-fieldset-title>
            <settings-fieldset-description i18n>
              Have bank payments paid out on the next business day, before they have arrived from the payer’s bank.
            </settings-fieldset-description>
          </settings-fieldset-header>
          <settings-fieldset-body>
            <p data-test="faster-payments-text">{{ texts[payment.value().status] }}</p>
            @if (refusal(); as refusal) {
              <p class="refusal" data-test="faster-payments-refusal">{{ refusal }}</p>
            }
            <footer>
              @if (Helper.mayRequest(payment.value())) {
                <button *permissionTooltip="right" btn data-test="request" i18n type="button" [disabled]="!!refusal()" (click)="request()">
                  Request
                </button>
              } @else if (Helper.isAchRequested(payment.value())) {
                <button *permissionTooltip="right" btn-default data-test="cancel-request" i18n type="button" (click)="cancelRequest()">
                  Cancel request
                </button>
              } @else if (Helper.isShowAchNotification(payment.value())) {
                <a btn data-test="enroll" i18n [routerLink]="termsLink">Enroll</a>
              } @else if (payment.value().status === pending) {
                <button btn data-test="enroll" disabled i18n type="button">Enroll</button>
              } @else if (Helper.isAchEnabled(payment.value())) {
                <button *permissionTooltip="right" btn-default data-test="disable" i18n type="button" (click)="disable()">Turn off</button>
              }
            </footer>
          </settings-fieldset-body>
        </settings-fieldset>
      }
    } @else if (payment.error()) {
      <failure-placeholder i18n-text text="Faster payments could not be loaded" (retry)="payment.reload()" />
    }
  `,
  styles: `
    e-status {
      margin-left: var(--space-2);
    }

    p {
      margin: 0 0 var(--space-2);
    }

    .refusal {
      color: var(--muted);
    }

    footer {
      display: flex;
      justify-content: flex-end;
      margin-top: var(--space-4);
    }
  `,
})
export class StripeConnectFasterPaymentsComponent {
  private readonly actionService = inject(FasterPaymentActionService);
  private readonly fasterPaymentApi = inject(FasterPaymentApi);
  private readonly userPaymentsService = inject(UserPaymentsService);

  /**
   * Templates reach only members of the class, so the helper, the labels and the texts are exposed
   * as fields.
   */
  protected readonly Helper = FasterPaymentHelper;
  protected readonly badges = fasterPaymentEStatus;
  protected readonly texts = texts;
  /**
   * Checked in the template after `isShowAchNotification`, so it catches the pending records that
   * check turns down: they get a disabled Enroll button instead of the link, with the refusal
   * above it if there is one.
   */
  protected readonly pending = FasterPaymentStatus.Pending;
  protected readonly right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
  protected readonly termsLink = StripeConnectAccountRoute.FasterPayments;

  /**
   * Without params it loads once by itself. Later changes come through `reload()` or, after a
   * request, through `set()`.
   */
  protected readonly payment = resource({ loader: () => this.fasterPaymentApi.getUser(gateway) });
  /** What waits for the user says so by its button. */
  protected readonly badge = computed(() => {
    // The assertion holds because the template reads this only inside `payment.hasValue()`. The
    // same goes for `refusal` below; a read from elsewhere would need its own check.
    const { status } = this.payment.value()!;
    // Two of the six statuses qualify; for the others the text in the body has to do.
    const isShown = status === FasterPaymentStatus.Enabled || status === FasterPaymentStatus.Requested;
    // Gives the status or false, and false keeps the badge out of the template. An enabled or
    // requested record that may enroll gets no badge either.
    return isShown && !FasterPaymentHelper.isAllowedEnroll(this.payment.value()) && status;
  });
  /** What is in the way of the next step. */
  protected readonly refusal = computed(() => {
    const payment = this.payment.value()!;
    // Rules may be missing at any level; the empty object then leaves both codes undefined, which
    // means no refusal.
    const { enable, request } = payment.meta?.rules ?? {};
    // A pending record has been approved, so its next step is enabling; for any other status it is
    // requesting. A declined record with a code under `request` therefore shows that reason, and
    // whatever stands under `enable` is ignored.
    const code = payment.status === FasterPaymentStatus.Pending ? enable?.code : request?.code;
    // Without a code, or with one that has no text, the result is falsy: no reason is shown and
    // the Request button stays usable. A text here also disables that button.
    return code && fasterPaymentErrorI18n[code];
  });

  constructor() {
    // Narrows the config down to its status. A computed notifies only when its result differs, so
    // other changes of the config cause no reload.
    const known = computed(() => this.userPaymentsService.getPaymentConfig(gateway)?.ndp_settings?.status);
    // Decided by the service's staff meanwhile, or in another tab.
    effect(() => {
      // Read for the dependency alone; the value is not needed.
      known();
      // Kept untracked so that the effect depends on the status alone and not on signals the
      // resource may read while reloading. The effect also runs once at the start, when the first
      // load is normally still under way and `reload()` does nothing.
      untracked(() => this.payment.reload());
    });
  }

  /**
   * The answer is the updated record, so setting it redraws text, badge and button without another
   * request. If the action fails, the error goes to `ignoreFailedRequest` and the record stays as
   * it was.
   */
  protected async request(): Promise<void> {
    await this.actionService.request(gateway).then((payment) => this.payment.set(payment), ignoreFailedRequest);
  }

  /**
   * The answer here only says whether it was done and holds no record, hence the reload. A falsy
   * answer changes nothing on the page.
   */
  protected async cancelRequest(): Promise<void> {
    if (await this.actionService.cancelRequest(gateway)) this.payment.reload();
  }

  /**
   * Works like `cancelRequest`: the new status is not assumed but read from the server.
   */
  protected async disable(): Promise<void> {
    if (await this.actionService.disable(gateway)) this.payment.reload();
  }
}
