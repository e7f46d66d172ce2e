/*
 * Holds who bears the fee of a bounced payment and what follows from it, through two subscriptions
 * that work as a chain. The bearer sets the invoice flag and the card; the flag then sets the
 * amount and whether it is required. Both call `saved()` at the moment of the change.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UserRole } from '@app/core/user/user-role';
import { FormModel } from '@app/ui/forms/model/form-model';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NSF_FEE_DEFAULT_INVOICE_AMOUNT, type NsfSettings } from '../../api/nsf-settings';
import { PaymentGateway } from '../../api/payment-gateway';

/** What is chosen first decides about the rest. What was saved comes back when the choice does. */
export class NsfSettingsForm extends FormModel {
  readonly formGroup = new FormGroup({
    responsible: new FormControl<NsfSettings['responsible']>(null, Validators.required),
    create_invoice_for_tenant: new FormControl(false, { nonNullable: true }),
    tenant_invoice_amount: new FormControl<number | null>(null, Validators.min(0.01)),
    card_id: new FormControl<string | null>(null),
    card_gateway: new FormControl<PaymentGateway | null>(null),
  });

  /**
   * Has to run in an injection context for `takeUntilDestroyed()`. It fills in nothing itself: the
   * dependent fields follow once `responsible` is set.
   */
  constructor(saved: () => NsfSettings) {
    super();
    const { responsible, create_invoice_for_tenant, tenant_invoice_amount } = this.formGroup.controls;
    responsible.valueChanges.pipe(takeUntilDestroyed()).subscribe((role) => {
      const isBorne = role === UserRole.Landlord;
      const { card_id, card_gateway } = saved();
      // Patching the flag triggers the second subscription, which is why the amount is missing
      // here.
      this.formGroup.patchValue({
        create_invoice_for_tenant: isBorne,
        card_id: isBorne ? card_id : null,
        card_gateway: isBorne ? (card_gateway ?? PaymentGateway.Stripe) : null,
      });
    });
    create_invoice_for_tenant.valueChanges.pipe(takeUntilDestroyed()).subscribe((isCreated) => {
      toggleRequired(tenant_invoice_amount, isCreated, false);
      // A saved null gives the default, while `??` would keep a saved 0.
      tenant_invoice_amount.setValue(isCreated ? (saved().tenant_invoice_amount ?? NSF_FEE_DEFAULT_INVOICE_AMOUNT) : null);
    });
  }
}
