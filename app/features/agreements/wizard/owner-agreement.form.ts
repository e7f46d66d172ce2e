/*
 * Holds the values and rules of the agreement wizard, with one form class for each step. Each
 * builds its own controls, so the wizard only has to create it and hand it to the step. What goes
 * beyond plain fields sits here too: filling the terms from a draft, turning properties into
 * boxes, telling whether the templates are complete, and tying consent and signature to a switch.
 */
import { inject } from '@angular/core';
import { FormArray, FormControl, FormGroup, FormRecord, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { signatureValidator } from '@app/features/documents/signature/shared/signature.validator';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { Currency } from '@app/ui/services/currency/currency.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { type AgreementProperty, type ManagerAgreement, OwnerAgreementConfig, OwnerAgreementType } from '../api/owner-agreement-record';

const required = { nonNullable: true, validators: Validators.required } as const;

/**
 * Has to be created in an injection context, such as a field initializer of a component, because
 * the default currency comes from the injected user service.
 */
export class OwnerAgreementTermsForm extends FormGroup<{
  start_date: FormControl<string>;
  end_date: FormControl<string>;
  number: FormControl<string>;
  termination_fees: FormControl<number | null>;
  currency: FormControl<string>;
}> {
  constructor() {
    // One value for both dates, so the default end is exactly a year after the start.
    const today = toDateTime();
    super({
      start_date: new FormControl(today.format(), required),
      end_date: new FormControl(today.addYears(1).format(), required),
      number: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(32)] }),
      termination_fees: new FormControl<number | null>(null, Validators.min(0.01)),
      currency: new FormControl(inject(UserService).masterOrSelf().currency ?? Currency.USA, { nonNullable: true }),
    });
  }

  /**
   * Picks out the five fields by name, since `setValue` throws on a missing or an extra key. A fee
   * of 0 becomes null, as the minimum of 0.01 would make it invalid.
   */
  update({ start_date, end_date, number, termination_fees, currency }: ManagerAgreement): void {
    this.setValue({ start_date, end_date, number, termination_fees: termination_fees || null, currency });
  }
}

export class OwnerAgreementOwnersForm extends FormGroup<{ type: FormControl<OwnerAgreementType>; group: FormControl<number> }> {
  constructor() {
    super({
      type: new FormControl(OwnerAgreementType.SoleOwner, { nonNullable: true }),
      group: new FormControl(0, { nonNullable: true }),
    });
  }
}

/** A box for each property, by its id. */
export class OwnerAgreementPropertyForm extends FormRecord<FormControl<boolean>> {
  constructor() {
    super({});
  }

  /**
   * Replaces all boxes but stays silent meanwhile, so listeners hear of one change at the end
   * rather than one for each property.
   */
  show(properties: readonly AgreementProperty[]): void {
    // `Object.keys` makes a list of its own, so removing controls during the loop skips none.
    for (const id of Object.keys(this.controls)) this.removeControl(id, { emitEvent: false });
    for (const { id, is_selected } of properties) {
      this.addControl(String(id), new FormControl(is_selected, { nonNullable: true }), { emitEvent: false });
    }
    this.updateValueAndValidity();
  }

  /**
   * Ids come back as strings: boxes {12: true, 15: false, 20: true} give ['12', '20'].
   */
  get chosen(): string[] {
    return Object.entries(this.getRawValue()).flatMap(([id, isChosen]) => (isChosen ? id : []));
  }
}

export type TemplateRow = FormGroup<{ template: FormControl<number | null>; text: FormControl<string | null> }>;

export class OwnerAgreementTemplateForm extends FormGroup<{ agreements: FormArray<TemplateRow>; files: FormControl<StoredFile[]> }> {
  constructor() {
    super({ agreements: new FormArray<TemplateRow>([]), files: new FormControl<StoredFile[]>([], { nonNullable: true }) });
    this.addTemplate();
  }

  /** One row that says nothing means that there is no text to sign. */
  get isWhole(): boolean {
    const rows = this.controls.agreements.getRawValue();
    // Only a single blank row counts as none. Two blank rows fail the check below, and so does a
    // row with a template but no text.
    const isNone = rows.length === 1 && !rows[0]!.template && !rows[0]!.text;
    return isNone || rows.every(({ template, text }) => template && text);
  }

  /**
   * `addTemplate` doesn't look at the limit, so this has to be asked before calling it.
   */
  get isFull(): boolean {
    return this.controls.agreements.length >= OwnerAgreementConfig.MAX_TEMPLATES;
  }

  addTemplate(): void {
    this.controls.agreements.push(
      new FormGroup({ template: new FormControl<number | null>(null), text: new FormControl<string | null>(null) }),
    );
  }
}

export class OwnerAgreementSignatureForm extends FormGroup<{
  is_signature_required: FormControl<boolean>;
  agreeTerms: FormControl<boolean | null>;
  signature: FormControl<SignatureValue | null>;
}> {
  constructor() {
    super({
      is_signature_required: new FormControl(false, { nonNullable: true }),
      agreeTerms: new FormControl<boolean | null>({ value: false, disabled: true }, FormValidators.accepted),
      signature: new FormControl<SignatureValue | null>({ value: null, disabled: true }, signatureValidator),
    });
    const { agreeTerms, is_signature_required, signature } = this.controls;
    // Disabled controls count neither for validity nor in `value`. With the switch off, the form
    // is valid without consent and signature; switching it on makes both matter.
    is_signature_required.valueChanges.subscribe((isOn) => {
      for (const control of [agreeTerms, signature]) control[isOn ? 'enable' : 'disable']();
    });
  }
}
