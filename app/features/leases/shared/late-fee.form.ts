/*
 * Builds the controls for a one-time and a daily late fee and joins them into the settings of a
 * lease. In each fee a switch governs the kind, and the kind governs which amounts are enabled;
 * connect() wires this through subscriptions, so a change runs from switch to kind to amounts. The
 * joined form shares its controls with the two small groups, which lets one fee be reset without
 * the other.
 */
import { type AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { AmountLimit } from '@app/ui/forms/options/amount-limit.options';
import { FormModel } from '@app/ui/forms/model/form-model';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { FeeDailyType, FeeOnetimeType, LateFeeHelper, type LateFeeSettings } from '../api/late-fee';

/**
 * Starts disabled because no kind is chosen yet. Without most there is no upper limit, as for the
 * fixed daily fee.
 */
const amountControl = (most?: number) =>
  new FormControl<number | null>({ value: null, disabled: true }, [
    Validators.required,
    Validators.min(0.01),
    ...(most ? [Validators.max(most)] : []),
  ]);

/** A fee that is on needs a kind, and the kind has its amounts: the others are disabled, so that they neither count nor are sent. */
function connect<Kind>(isOn: FormControl<boolean>, kind: FormControl<Kind | null>, amounts: [AbstractControl, (kind: Kind) => boolean][]) {
  isOn.valueChanges.subscribe((on) => {
    toggleRequired(kind, on);
    // Emptying the kind sets off the handler below, which disables the amounts. The check spares
    // an event when there is nothing to empty.
    if (!on && kind.value !== null) kind.setValue(null);
  });
  kind.valueChanges.subscribe((chosen) => {
    // With FeeOnetimeType.Fixed the fixed amount is enabled and the other two are disabled; with
    // null none is enabled. They change silently, but a control's own listeners run before its
    // group is told, so the group's event already has the right amounts.
    for (const [amount, belongsTo] of amounts) {
      if (chosen && belongsTo(chosen)) amount.enable({ emitEvent: false });
      else amount.disable({ emitEvent: false });
    }
  });
}

export class LateFeeOnetimeForm extends FormModel {
  override readonly formGroup = new FormGroup({
    type_onetime: new FormControl(false, { nonNullable: true }),
    type_onetime_type: new FormControl<FeeOnetimeType | null>(null),
    type_onetime_amount_fixed: amountControl(AmountLimit.MAX),
    type_onetime_amount_recurring: amountControl(100),
    type_onetime_amount_outstanding: amountControl(100),
  });

  constructor() {
    super();
    const { type_onetime, type_onetime_type, ...amounts } = this.formGroup.controls;
    connect(type_onetime, type_onetime_type, [
      [amounts.type_onetime_amount_fixed, (kind) => kind === FeeOnetimeType.Fixed],
      [amounts.type_onetime_amount_recurring, (kind) => kind === FeeOnetimeType.Recurring],
      [amounts.type_onetime_amount_outstanding, (kind) => kind === FeeOnetimeType.Outstanding],
    ]);
  }
}

export class LateFeeDailyForm extends FormModel {
  override readonly formGroup = new FormGroup({
    type_daily: new FormControl(false, { nonNullable: true }),
    type_daily_type: new FormControl<FeeDailyType | null>(null),
    type_daily_amount_fixed: amountControl(),
    type_daily_amount_outstanding: amountControl(100),
    type_daily_limit_amount: amountControl(AmountLimit.MAX),
  });

  constructor() {
    super();
    // The limit goes with whichever kind is chosen, hence its () => true; without a kind it is
    // disabled like the others.
    const { type_daily, type_daily_type, ...amounts } = this.formGroup.controls;
    connect(type_daily, type_daily_type, [
      [amounts.type_daily_amount_fixed, (kind) => kind === FeeDailyType.Fixed],
      [amounts.type_daily_amount_outstanding, (kind) => kind === FeeDailyType.Outstanding],
      [amounts.type_daily_limit_amount, () => true],
    ]);
  }
}

interface LateFeeLease {
  late_fee_settings?: Partial<LateFeeSettings> | null;
  late_fee_grace_period?: number | null;
}

/** The late fees of a lease. A new one has the account's grace period, and no fee. */
export class LeaseWizardLateFeeForm extends FormModel {
  private readonly onetime = new LateFeeOnetimeForm().formGroup;
  private readonly daily = new LateFeeDailyForm().formGroup;

  override readonly formGroup;

  constructor(private readonly accountGracePeriod = 0) {
    super();
    // The inner group becomes the parent of the controls, while the two small groups still hold
    // them as children.
    this.formGroup = new FormGroup({
      late_fee_grace_period: new FormControl(accountGracePeriod, { nonNullable: true }),
      late_fee_settings: new FormGroup({ ...this.onetime.controls, ...this.daily.controls }),
    });
  }

  resetOnetimeForm(): void {
    this.reset(this.onetime);
  }

  resetDailyForm(): void {
    this.reset(this.daily);
  }

  setFromLease({ late_fee_settings, late_fee_grace_period }: LateFeeLease): void {
    // Without settings nothing is touched, and the grace period stays that of the account.
    if (!late_fee_settings) return;
    // Each control that is patched emits, so the kinds of the lease enable their own amounts.
    this.formGroup.patchValue({
      late_fee_settings,
      late_fee_grace_period: LateFeeHelper.getGracePeriod(late_fee_grace_period, this.accountGracePeriod),
    });
  }

  /** The controls count in the group that holds those of both fees. */
  private reset(fee: FormGroup): void {
    // A group resets its children without telling their parent, so the shared group is
    // recalculated by hand afterwards. The switch falls back to false, as it isn't nullable.
    fee.reset();
    this.formGroup.controls.late_fee_settings.updateValueAndValidity();
  }
}
