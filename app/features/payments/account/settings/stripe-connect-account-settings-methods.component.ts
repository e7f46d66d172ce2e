/*
 * Turns what payers may use online into checkboxes, one for each pair of payer role and payment
 * source, and sends each toggle to the server by itself. The rows are derived from the blocks in
 * the user's accounting settings, so a checkbox shows the opposite of what is stored. The account
 * settings passed in play no part in the rows; they are read at a toggle, to tell the confirmation
 * whether the role is among the adjusted ones. A toggle goes through the confirmation, then the
 * API, then a notice, and its boolean result goes back to the directive on the checkbox.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { AccountingSettingsApi } from '@app/features/accounting/settings/api/accounting-settings.api';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { BlockedPaymentGroup, BlockedPaymentMethodHelper, type PayerRole } from '../../api/blocked-payment-method.helper';
import type { ConnectAccountSettings } from '../../api/connect-account-settings';
import { PaymentGateway } from '../../api/payment-gateway';
import { PaymentSourceType } from '../../api/payment-source-type';
import { PaymentMethodConfirmService } from './payment-method-confirm.service';

const { Owner, Tenant } = UserClientRole;
const { BankAccount, Card } = PaymentSourceType;

/** Each is saved at once. */
const methods: readonly { role: PayerRole; source: PaymentSourceType; label: string }[] = [
  { role: Tenant, source: Card, label: $localize`Tenants can pay by card` },
  { role: Tenant, source: BankAccount, label: $localize`Tenants can pay by bank transfer` },
  { role: Owner, source: Card, label: $localize`Owners can pay by card` },
  { role: Owner, source: BankAccount, label: $localize`Owners can pay by bank transfer` },
];

/** With what the payers of a role may pay, unless their own contact says otherwise. */
@Component({
  selector: 'stripe-connect-account-settings-methods',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, SaveAtOnceDirective, SettingsModule],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title i18n>Payment methods</settings-fieldset-title>
        <settings-fieldset-description i18n>
          How you can be paid online. In the contact of each tenant and owner you can set something else for them alone.
        </settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body>
        @for (method of methods(); track method.label) {
          <control-checkbox
            isBoolean
            [attr.data-test]="method.role + '-' + method.source"
            [isOn]="method.isAllowed"
            [saveAtOnce]="method.save"
            >{{ method.label }}</control-checkbox
          >
        }
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    control-checkbox {
      display: block;
      padding: var(--space-2) 0;
    }
  `,
})
export class StripeConnectAccountSettingsMethodsComponent {
  readonly accountSettings = input.required<ConnectAccountSettings>();

  private readonly accountingSettingsApi = inject(AccountingSettingsApi);
  private readonly confirmService = inject(PaymentMethodConfirmService);
  private readonly notifyService = inject(NotifyService);
  private readonly userService = inject(UserService);

  /**
   * Inside the callback `methods` is the constant above, not this signal. Tenant rows are kept in
   * any case, owner rows only if the master user is a PM, so the four entries shrink to two for
   * others. Without settings, `blocked` is undefined and the helper gets undefined for each role.
   */
  protected readonly methods = computed(() => {
    const blocked = this.userService.settings()?.accounting?.blocked_payments;
    const hasOwners = this.userService.isPM(this.userService.master());
    return methods
      .filter(({ role }) => role === Tenant || hasOwners)
      .map((method) => ({
        ...method,
        isAllowed: !BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(blocked?.[method.role], method.source),
        // Binds role and source, so that the directive has to hand over nothing but the new state
        // of the checkbox.
        save: (isAllowed: boolean) => this.save(method.role, method.source, isAllowed),
      }));
  });

  private async save(role: PayerRole, source: PaymentSourceType, isAllowed: boolean): Promise<boolean> {
    // Read at the toggle, not when the rows are built, so the latest input counts.
    const isGroup = this.accountSettings().adjusted_roles.includes(role);
    const group = await this.confirmService.feeConfirm(role, isAllowed, isGroup);
    // A falsy answer ends it before any request, and false tells the caller that nothing was
    // saved.
    if (!group) return false;
    // Holds one leaf and stores a block, hence the negation: switching off cards for tenants gives
    // Tenant > StripeConnect > Card = true, switching them on again gives false.
    const change = { [role]: { [PaymentGateway.StripeConnect]: { [source]: !isAllowed } } };
    // An answer of exactly true names no group and is sent as Unset; any other truthy answer is
    // the group itself. If the request rejects, the notice below is skipped and the rejection
    // reaches the caller.
    await this.accountingSettingsApi.block(change, group === true ? BlockedPaymentGroup.Unset : group);
    this.notifyService.success($localize`Changes have been saved`);
    return true;
  }
}
