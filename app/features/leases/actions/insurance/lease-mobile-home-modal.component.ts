/*
 * Puts one yes or no question about the home, to close the gap that kept the insurer from knowing
 * enough. The state of the interested party decides whether it is about the walls or about a
 * mobile home. The answer comes back under the field that belongs to that question, for the caller
 * to merge into the details.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { InsuranceHelper } from '@app/features/insurance/api/insurance.helper';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { LeaseInsuranceDetails } from '../../api/lease';
import type { InsuredLease } from './lease-insurance.helper';

/** Asks what the insurer still has to know about the home, and closes with the answer. */
@Component({
  selector: 'lease-mobile-home-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="getAnswer" (sent)="modalRef.close($event)">
      <modal-title i18n>Renters Insurance</modal-title>
      <modal-body>
        <p id="home-question">
          @if (asksForWalls) {
            <ng-container i18n>Is the building made of brick, stone or concrete?</ng-container>
          } @else {
            <ng-container i18n>Is this a mobile or manufactured home?</ng-container>
          }
        </p>
        <control-radio-group aria-labelledby="home-question" formControlName="answer" name="answer" validationField>
          <control-radio-box data-test="Yes" i18n [key]="true">Yes</control-radio-box>
          <control-radio-box data-test="No" i18n [key]="false">No</control-radio-box>
        </control-radio-group>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Continue</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
      color: var(--ink);
    }
  `,
})
export class LeaseMobileHomeModalComponent extends ModalBase<InsuredLease, Partial<LeaseInsuranceDetails>> {
  /**
   * Uses the same test as the helper's check of the details, so the question asked is the one
   * whose answer that check waits for. It is settled once, when the dialog opens, so the party has
   * to be in the data by then.
   */
  protected readonly asksForWalls = InsuranceHelper.hasConstructionType(this.modalRef.data.insurance_details?.lossPayee?.state);
  /**
   * Starts as null so that neither answer is preselected. The required rule refuses null but
   * accepts false, so "No" can be submitted.
   */
  protected readonly form = new FormGroup({ answer: new FormControl<boolean | null>(null, Validators.required) });
  protected readonly getAnswer = async (): Promise<Partial<LeaseInsuranceDetails>> => {
    // The value of a group is typed as partial, so a missing answer is turned into null.
    const { answer = null } = this.form.value;
    // One field is returned and the other is left out, so that merging can't overwrite it. "No" in
    // a state that asks for walls gives constructionTypeMasonry: false, which counts as answered.
    return this.asksForWalls ? { constructionTypeMasonry: answer } : { isMobileHome: answer };
  };
}
