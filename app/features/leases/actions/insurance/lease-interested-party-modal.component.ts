/*
 * Collects the name and address of the interested party for the tenants' policies. The form starts
 * with the party already in the details, if there is one, and the fault found by the caller is
 * shown on its fields once they are rendered. Submitting resolves with the form's values plus a
 * fixed country, and the modal closes with them.
 */
import { ChangeDetectionStrategy, Component, afterNextRender, viewChild } from '@angular/core';
import { ValidationStore } from '@app/core/http/validation-store';
import { Country } from '@app/core/model/country';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { usStateOptions } from '@app/ui/forms/options/us-state.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { LeaseLossPayee } from '../../api/lease';
import type { InsuredLease, LossPayeeErrors } from './lease-insurance.helper';
import { LeaseLossPayeeForm } from './lease-loss-payee.form';

export interface InterestedPartyData {
  /**
   * The party is the one thing read from it.
   */
  lease: InsuredLease;
  /** Why policies can't name the present one. */
  error?: LossPayeeErrors;
}

/** Asks for somebody whom policies can name, and closes with them. */
@Component({
  selector: 'lease-interested-party-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="getPayee" (sent)="modalRef.close($event)">
      <modal-title i18n>Interested party</modal-title>
      <modal-body>
        <p i18n>The policies of your tenants name you, so that the insurer can tell you when one of them ends.</p>
        <div class="grid-form">
          <pickline-input formControlName="name" i18n-label label="Name" validationField />
          <pickline-input formControlName="address1" i18n-label label="Address" validationField />
          <pickline-input formControlName="address2" i18n-label label="Address line 2" validationField />
          <pickline-input class="g-col-md-12" formControlName="city" i18n-label label="City" validationField />
          <pickline-select class="g-col-md-12" formControlName="state" i18n-label label="State" validationField [options]="states" />
          <pickline-input class="g-col-md-12" formControlName="zip" i18n-label label="Zip code" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class LeaseInterestedPartyModalComponent extends ModalBase<InterestedPartyData, LeaseLossPayee> {
  /**
   * The store is taken from the element that carries the form frame. Being required, this query
   * throws when read before the view exists.
   */
  private readonly store = viewChild.required(FormFrameDirective, { read: ValidationStore });
  /**
   * Offers US states, in keeping with the rule that refuses any other state for a party.
   */
  protected readonly states = usStateOptions;
  /**
   * Null or missing details give an empty form. The user edits the form's own values, so the given
   * lease doesn't change while they type, and a dismissal leaves it as it was.
   */
  protected readonly form = new LeaseLossPayeeForm(this.modalRef.data.lease.insurance_details?.lossPayee).formGroup;
  /** The insurer works in the USA alone. */
  protected readonly getPayee = async (): Promise<LeaseLossPayee> => ({ ...this.form.getRawValue(), country: Country.USA });

  constructor() {
    super();
    // Waits for the first render, because the constructor runs before the view and its store
    // exist. Keys of the error are names of fields such as "address1", which match the controls in
    // the template. With no error an empty object is set, so no message appears from the start.
    afterNextRender(() => this.store().set(this.modalRef.data.error ?? {}));
  }
}
