/*
 * Lets the landlord type country and keys of the merchant account, save them, and switch the
 * account on or off or delete it. The account comes in as an input and is never changed here: what
 * the server answers goes out through an output, and once the parent hands it back, an effect
 * fills the form anew. Questions are left to StripeMerchantActionService, while a plain save of an
 * account that is set up goes straight to the API.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { firstValueFrom } from 'rxjs';
import { PaymentGateway } from '../api/payment-gateway';
import { paymentGatewayEStatus } from '../api/payment-gateway-labels';
import { type StripeMerchant, merchantCurrencies } from '../api/stripe-merchant';
import { StripeMerchantApi } from '../api/stripe-merchant.api';
import { UserPaymentsService } from '../api/user-payments.service';
import { StripeMerchantActionService } from './stripe-merchant-action.service';
import { StripeMerchantConfigForm } from './stripe-merchant-config.form';

/** Country and keys of the account, and whether it is used. */
@Component({
  selector: 'stripe-merchant-config',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    EStatusComponent,
    ExternalHrefDirective,
    LinkDirective,
    PermissionTooltipDirective,
    PicklineFormsModule,
    SettingsModule,
  ],
  templateUrl: './stripe-merchant-config.component.html',
  styles: `
    settings-fieldset-title {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-2);
      align-items: center;
    }

    /* Close to the field above it. */
    .help {
      display: block;
      width: fit-content;
      margin: calc(-1 * var(--space-3)) 0 var(--space-4);
    }

    footer {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      justify-content: flex-end;
      margin-top: var(--space-4);
    }
  `,
})
export class StripeMerchantConfigComponent {
  /** Empty until it is set up. */
  readonly merchant = input.required<Partial<StripeMerchant>>();
  /**
   * Gives the account as the server has it now, or an empty object once it is deleted. The parent
   * has to pass it back as the input, or form and status stay as they were.
   */
  readonly changed = output<Partial<StripeMerchant>>();

  private readonly actionService = inject(StripeMerchantActionService);
  private readonly notifyService = inject(NotifyService);
  private readonly stripeMerchantApi = inject(StripeMerchantApi);
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);

  protected readonly right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
  protected readonly statuses = paymentGatewayEStatus;
  /**
   * Only countries with a merchant currency can be chosen. The form goes by the same table when it
   * picks the first country.
   */
  protected readonly countries = CountryOptions.filter(({ key }) => merchantCurrencies[key]);
  protected readonly form = new StripeMerchantConfigForm(this.userService.master()).formGroup;
  /**
   * The form as a signal, without which isChanged wouldn't be worked out again while somebody
   * types.
   */
  private readonly value = controlValueSignal(this.form);

  /**
   * The config decides, not the flag: an account that is deactivated is still set up.
   */
  protected readonly isSetUp = computed(() => !!this.merchant().config);
  /**
   * An account that brings no status, such as the empty one, shows what is known from the user's
   * payments.
   */
  protected readonly status = computed(() => this.merchant().status ?? this.userPaymentsService.getPaymentsStatus(PaymentGateway.Stripe));
  /**
   * Without a config there is nothing to compare with, so it counts as changed from the start.
   * After that one differing field is enough, and typing the old value again takes it back.
   */
  protected readonly isChanged = computed(() => {
    const { country, pk, sk } = this.value();
    const { config } = this.merchant();
    return !config || country !== config.country || pk !== config.pk || sk !== config.sk;
  });

  constructor() {
    effect(() => {
      // Read outside of untracked(), so that a new account is the one thing that resets the form.
      // Were the user followed too, a refresh of the user, such as each confirmed action starts,
      // could wipe what is being typed.
      const merchant = this.merchant();
      // The second form is made only for its values and then dropped. The form that the template
      // is bound to stays the same object.
      untracked(() => this.form.reset(new StripeMerchantConfigForm(this.userService.master(), merchant).formGroup.getRawValue()));
    });
  }

  /** What is set up is used at once, so that is asked first. */
  protected readonly save = async (): Promise<StripeMerchant | undefined> => {
    // What is typed wins over the stored config, and what the form doesn't know, such as
    // fee_payer, is kept from it.
    const merchant = { ...this.merchant(), config: { ...this.merchant().config, ...this.form.getRawValue() } } as StripeMerchant;
    // Gives undefined when the landlord declines. What was typed stays, as no new account arrives
    // to reset the form.
    if (!this.isSetUp()) return this.actionService.activate(merchant);
    const saved = await firstValueFrom(this.stripeMerchantApi.update(merchant));
    this.notifyService.success($localize`Changes have been saved`);
    return saved;
  };

  /**
   * Passes over undefined, which stands for a declined question, so the parent keeps the account
   * it has.
   */
  protected take(merchant: Partial<StripeMerchant> | undefined): void {
    if (merchant) this.changed.emit(merchant);
  }

  protected async toggle(): Promise<void> {
    // Sends the account as it is stored. Changes typed but not saved don't go along.
    const merchant = this.merchant();
    this.take(await (merchant.enabled ? this.actionService.deactivate(merchant) : this.actionService.activate(merchant)));
  }

  protected async delete(): Promise<void> {
    // The empty object has no config, so the page falls back to the state before the setup, with
    // empty keys.
    if (await this.actionService.delete()) this.changed.emit({});
  }
}
