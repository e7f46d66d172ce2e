/*
 * Edits a recorded policy in a dialog. The data of the modal fills one form, of which two child
 * components each show a part. On submit the form calls `save`, and the policy that comes back
 * closes the dialog as its result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalInsuranceApi } from '../api/rental-insurance.api';
import { OwnInsuranceFieldsComponent } from './own-insurance-fields.component';
import { OwnInsurancePapersComponent } from './own-insurance-papers.component';
import { ownInsuranceFields, ownInsurancePapers } from './own-insurance.form';

/**
 * The rental is joined on because `update` needs it along with the id of the policy.
 */
export type EditedInsurance = RentalInsurance & { rental_id: number | string };

@Component({
  selector: 'own-insurance-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, OwnInsuranceFieldsComponent, OwnInsurancePapersComponent, PicklineFormsModule],
  template: `
    <form edits modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Edit insurance</modal-title>
      <modal-body>
        <own-insurance-fields [form]="$any(form)" />
        <own-insurance-papers [form]="$any(form)" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
  styles: `
    own-insurance-papers {
      margin-top: var(--space-4);
    }
  `,
})
export class OwnInsuranceEditModalComponent extends ModalBase<EditedInsurance, RentalInsurance> {
  private readonly rentalInsuranceApi = inject(RentalInsuranceApi);

  /**
   * Both sets of controls are spread into one group, so that a single submit covers all seven
   * values. The children expect a group of their own part, hence `$any(form)` in the template,
   * where the compiler no longer checks that the controls fit.
   */
  protected readonly form = new FormGroup({ ...ownInsuranceFields(this.modalRef.data), ...ownInsurancePapers(this.modalRef.data) });
  /**
   * An arrow function, because the template hands it over as a value with `[send]`; a plain method
   * would lose `this`.
   */
  protected readonly save = (entered: Entered<typeof this.form>): Promise<RentalInsurance> => {
    const { id, rental_id } = this.modalRef.data;
    return this.rentalInsuranceApi.update(rental_id, id, entered);
  };
}
