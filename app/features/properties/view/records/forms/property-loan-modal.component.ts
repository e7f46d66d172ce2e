/*
 * Backs the modal in which a loan is added or edited. The item from the modal's data fills a
 * PropertyLoanForm, or leaves it blank when there is none, and recordFormGroup wraps the fields
 * under the loans key. The choices for type and payments come from the same label tables that the
 * loan's details use.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { Loan } from '../../../api/home-records';
import { propertyLoanPaymentsDueI18n, propertyLoanTypeI18n } from '../../../api/loan-labels';
import { PropertyFormLimits } from '../../../api/property-form-limits';
import { RecordFormComponent, recordFormGroup } from '../record-form.component';
import type { RecordFormData } from '../record-kind';
import { PropertyLoanForm } from './property-loan.form';

@Component({
  selector: 'property-loan-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, PicklineFormsModule, RecordFormComponent],
  templateUrl: './property-loan-modal.component.html',
  styles: `
    explanation-message {
      margin-top: var(--space-2);
    }
  `,
})
export class PropertyLoanModalComponent extends ModalBase<RecordFormData<Loan>, unknown> {
  /**
   * Has to be initialized before fields and form, which read the item from it.
   */
  protected readonly data = this.modalRef.data;
  protected readonly heading = { add: $localize`Add loan`, edit: $localize`Edit loan` };
  /**
   * The number comes from PropertyFormLimits, which also sets the limit in loanKind, so the text
   * and the list agree.
   */
  protected readonly note = $localize`You can add, store and track the property loan information. You can add up to ${PropertyFormLimits.loans}:count: loan records.`;
  protected readonly types = transMapper(propertyLoanTypeI18n);
  protected readonly frequencies = transMapper(propertyLoanPaymentsDueI18n);

  /**
   * Only the group is kept; the model object around it isn't needed once it has been built.
   */
  protected readonly fields = new PropertyLoanForm(this.data.item).formGroup;
  protected readonly form = recordFormGroup('loans', this.data.item, this.fields);
}
