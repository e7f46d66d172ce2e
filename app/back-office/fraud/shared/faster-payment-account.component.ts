/*
 * Shows a landlord's balance and faster payment state, and offers the decisions that the current
 * state allows. The account and settings come in from the parent and are only read here. A click
 * goes through change() to the action service, which asks for confirmation and sends the request.
 * When that resolves with true, the parent is told through an output. The switch for fee settings
 * takes another path and saves by itself through its own API call.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserService } from '@app/core/user/user.service';
import { fasterPaymentEStatus, fasterPaymentErrorI18n } from '@app/features/payments/api/faster-payment-labels';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { StaffFasterPayment } from '../api/fraud.api';
import { PayerSettingsApi } from '../api/payer-settings.api';
import type { UserAccount } from '../api/user-account';
import { FasterPaymentAccountActionService } from './faster-payment-account-action.service';

/** The money of a landlord: what the payment provider holds, how soon it arrives, and who decides on the fees. */
@Component({
  selector: 'faster-payment-account',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    CurrencyFormatPipe,
    EStatusComponent,
    PicklineSwitchComponent,
    SaveAtOnceDirective,
    ViewSectionComponent,
  ],
  template: `
    @let payment = settings();
    <view-section data-test="payments" heading="Payments" i18n-heading icon="ri-bank-card-line">
      <p>
        <span i18n>Balance today</span>
        <strong data-test="balance">{{ payment.details.meta.balance | currencyFormat: 'USD' }}</strong>
      </p>
      <pickline-switch
        data-test="payer-settings"
        [isLocked]="!mayDecide"
        [isOn]="!!account().forbidden_edit_settings"
        [saveAtOnce]="forbidSettings"
        ><ng-container i18n>This user can’t change who bears the fees</ng-container></pickline-switch
      >
    </view-section>
    <view-section data-test="faster-payments" heading="Faster payments" i18n-heading icon="ri-speed-up-line">
      <e-status [options]="states" [status]="payment.status" />
      @if (refusal(); as text) {
        <p>{{ text }}</p>
      }
      <div class="buttons">
        @if (payment.meta.rules.enable.allowed) {
          <button btn data-test="approve" i18n type="button" (click)="change('approve')">Approve</button>
        }
        @if (payment.status === requested) {
          <button btn-default color="danger" data-test="decline" i18n type="button" (click)="change('decline')">Decline</button>
        }
        @if (payment.meta.rules.disable.allowed) {
          <button btn-default color="danger" data-test="disable" i18n type="button" (click)="change('disable')">Disable</button>
        }
      </div>
    </view-section>
  `,
  styles: `
    :host {
      display: contents;
    }

    p {
      margin: 0 0 var(--space-3);
    }

    strong {
      margin-left: var(--space-2);
      color: var(--ink);
    }

    e-status + p {
      margin-top: var(--space-2);
    }

    .buttons {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      margin-top: var(--space-4);
    }

    .buttons:not(:has(button)) {
      display: none;
    }
  `,
})
export class FasterPaymentAccountComponent {
  readonly account = input.required<UserAccount>();
  /**
   * Its rules decide whether Approve and Disable appear, while Decline depends on the status
   * alone. Approve and Decline can therefore stand side by side for a request that is still open.
   */
  readonly settings = input.required<StaffFasterPayment>();
  /**
   * Carries no value. It only says that the settings passed in are out of date, since this
   * component never alters them itself.
   */
  readonly changed = output();

  private readonly actionService = inject(FasterPaymentAccountActionService);
  private readonly payerSettingsApi = inject(PayerSettingsApi);

  /**
   * Worked out once, when the component is created. It locks the fee switch only; the faster
   * payment buttons follow the settings instead.
   */
  protected readonly mayDecide = SupportPermission.manage(inject(UserService).user().role);
  /**
   * Templates can't reach an imported enum, so the one value compared there is held as a field.
   */
  protected readonly requested = FasterPaymentStatus.Requested;
  protected readonly states = fasterPaymentEStatus;
  /**
   * Looks up the text for the code that comes with the enable rule. Without a code it gives null,
   * and the template then leaves out the paragraph. It is worked out anew when the settings input
   * changes.
   */
  protected readonly refusal = computed(() => {
    const { code } = this.settings().meta.rules.enable;
    return code ? fasterPaymentErrorI18n[code] : null;
  });
  /**
   * An arrow function, because the template hands it over as a value and it would lose its this as
   * a plain method. The account id is read when it is called, so it follows a changed input. True
   * forbids the user to change who bears the fees; false allows it again.
   */
  protected readonly forbidSettings = (isForbidden: boolean) =>
    this.payerSettingsApi.updateForbiddenSettings(this.account().id, isForbidden);

  /**
   * The three words are also the method names of the action service: 'decline' calls
   * actionService.decline with the account id. Renaming a method there means changing this union
   * and the template's click handlers too.
   */
  protected async change(what: 'approve' | 'decline' | 'disable'): Promise<void> {
    // A decision that resolves with false emits nothing, so the parent has no reason to load
    // again.
    if (await this.actionService[what](this.account().id)) this.changed.emit();
  }
}
