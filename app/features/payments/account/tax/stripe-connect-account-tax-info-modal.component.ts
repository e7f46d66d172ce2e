/*
 * Lets the holder check the tax data of an entity, correct it and confirm it. The entity comes in
 * as the data of the dialog, and its business type picks the form. On saving, changes are sent
 * first and the confirmation second, so what gets confirmed is what was just stored.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { EinMaskDirective } from '@app/ui/forms/masks/ein-mask.directive';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { getLastAdultBirthday } from '../../api/legal-age';
import { PaymentAccountBusinessType, type StripeConnectEntity } from '../../api/stripe-connect-account';
import { StripeConnectAccountTaxApi } from '../../api/stripe-connect-account-tax.api';
import { StripeConnectAccountApi } from '../../api/stripe-connect-account.api';
import { SsnFieldComponent } from '../owner/ssn-field.component';
import { companyTaxForm, individualTaxForm } from './tax-info.form';

/** Who is taxed, as the tax office knows them. Closes with true once it is confirmed. */
@Component({
  selector: 'stripe-connect-account-tax-info-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    EinMaskDirective,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    InputModeMaskDirective,
    LinkDirective,
    ModalModule,
    PicklineFormsModule,
    PicklineInputStubComponent,
    SsnFieldComponent,
  ],
  templateUrl: './stripe-connect-account-tax-info-modal.component.html',
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class StripeConnectAccountTaxInfoModalComponent extends ModalBase<StripeConnectEntity, boolean> {
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly stripeConnectAccountTaxApi = inject(StripeConnectAccountTaxApi);

  /**
   * The fields below build on each other from top to bottom: the entity gives the type, the type
   * the form, and the form its number. Initializers run in the written order, so keep it.
   */
  private readonly entity = this.modalRef.data;
  protected readonly type = this.entity.business_type;
  protected readonly isCompany = this.type === PaymentAccountBusinessType.Company;
  protected readonly Country = Country;
  protected readonly brand = window.company.title;
  protected readonly lastBirthday = getLastAdultBirthday();
  protected readonly form: FormGroup = this.isCompany ? companyTaxForm(this.entity) : individualTaxForm(this.entity);
  /**
   * The control is named differently in the two forms. The cast is needed because `form` is typed
   * as a plain group.
   */
  protected readonly number = this.form.controls[this.isCompany ? 'tax_id' : 'id_number'] as FormControl<string | null>;
  /**
   * Tells the template that a new number is being entered.
   */
  protected readonly newNumber = signal(false);

  /**
   * If the update fails, the await throws and nothing is confirmed.
   */
  protected readonly save = async (): Promise<void> => {
    const { id } = this.entity;
    // An untouched form skips the update. `value` leaves out disabled controls, so the number is
    // sent only after `changeNumber`. The type serves as the key: a company with a new EIN sends
    // `{ company: { tax_id: '74-3920156', ... } }`.
    if (this.form.dirty) await this.stripeConnectAccountApi.updateEntity(id, { [this.type]: this.form.value });
    await this.stripeConnectAccountTaxApi.info(id);
  };

  protected changeNumber(): void {
    // From now on the number is validated as well. It starts empty and is required, so the form
    // cannot be confirmed until one is entered.
    this.number.enable();
    this.newNumber.set(true);
  }
}
