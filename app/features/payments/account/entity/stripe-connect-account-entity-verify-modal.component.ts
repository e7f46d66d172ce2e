/*
 * Builds a form with a company half and an individual half, and works with the half that matches
 * the entity's business type. The entity's open requirements decide, once when the modal is
 * created, which fields are due. On saving, the entered values are laid over those already known
 * and the entity goes to the API as a whole.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Country } from '@app/core/model/country';
import { ErrorMessageComponent } from '@app/ui/forms/validation/error-message.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { RequireControlDirective } from '@app/ui/forms/guard/require-control.directive';
import { EinMaskDirective } from '@app/ui/forms/masks/ein-mask.directive';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { getLastAdultBirthday } from '../../api/legal-age';
import { PaymentAccountBusinessType, type StripeConnectEntity, isDue } from '../../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../../api/stripe-connect-account.api';
import { demandEntry } from '../documents/demand-entry';
import { DocumentFieldsComponent } from '../documents/document-fields.component';
import { SsnFieldComponent } from '../owner/ssn-field.component';
import { getEntityErrors } from './entity-errors';
import { verifyEntityForm } from './verify-entity.form';

/** Asks for what the provider still needs to know of a legal entity, and for nothing else. */
@Component({
  selector: 'stripe-connect-account-entity-verify-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DocumentFieldsComponent,
    EinMaskDirective,
    ErrorMessageComponent,
    InputModeMaskDirective,
    ModalModule,
    PicklineFormsModule,
    RequireControlDirective,
    SsnFieldComponent,
  ],
  templateUrl: './stripe-connect-account-entity-verify-modal.component.html',
  styles: `
    modal-body {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class StripeConnectAccountEntityVerifyModalComponent extends ModalBase<StripeConnectEntity, StripeConnectEntity> {
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);

  /**
   * The fields below are initialised from top to bottom and `isDue` reads `entity` and `type`, so
   * these two have to stay ahead of the flags.
   */
  protected readonly entity = this.modalRef.data;
  protected readonly type = this.entity.business_type;
  protected readonly isCompany = this.type === PaymentAccountBusinessType.Company;
  protected readonly Country = Country;
  protected readonly errors = getEntityErrors(this.entity.requirements.errors);
  protected readonly lastBirthday = getLastAdultBirthday();
  protected readonly form = verifyEntityForm(this.entity);
  /**
   * The business type serves as a key three times: for the half of the form, for the half of the
   * entity and as the prefix of a requirement.
   */
  protected readonly group = this.form.controls[this.type];
  protected readonly individual = controlValueSignal(this.form.controls.individual);

  /**
   * The check of the type comes first, so a field that belongs to one kind of entity stays hidden
   * for the other. Phone, document and address exist in both halves and need no such check.
   */
  protected readonly hasCompany = this.isCompany && this.isDue('name');
  protected readonly hasTaxId = this.isCompany && this.isDue('tax_id');
  protected readonly hasEmail = !this.isCompany && this.isDue('email');
  protected readonly hasDob = !this.isCompany && this.isDue('dob');
  protected readonly hasIdNumber = !this.isCompany && this.isDue('id_number');
  protected readonly hasPhone = this.isDue('phone');
  protected readonly hasDocument = this.isDue('verification.document');
  protected readonly hasAdditionalDocument = !this.isCompany && this.isDue('verification.additional_document');
  protected readonly hasAddress = this.isDue('address');

  protected readonly save = async (changes: Entered<typeof this.form>): Promise<StripeConnectEntity> => {
    demandEntry(changes);
    // Entered values win over known ones. The merge is shallow: a nested group such as `address`
    // replaces the known address as a whole, and is not merged field by field.
    const entered = { ...this.entity[this.type], ...this.group.value };
    // Just the half of this business type is exchanged; the rest of the entity is sent as it came.
    return this.stripeConnectAccountApi.verifyEntity(this.entity.id, { ...this.entity, [this.type]: entered });
  };

  private isDue(field: string): boolean {
    // Requirements are named by path: for a company, `tax_id` is looked up as `company.tax_id`.
    return isDue(this.entity.requirements, `${this.type}.${field}`);
  }
}
