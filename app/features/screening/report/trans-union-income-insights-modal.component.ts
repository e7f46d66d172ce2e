/*
 * Makes a landlord acknowledge how income insights may be used, and stores the acknowledgement.
 * The template has no cancel button, its config turns the close button off, and
 * TransUnionActionService opens it with disableClose, so Confirm is the one button left. The form
 * runs confirm and, on sent, closes with true, a value the service does not wait for.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ScreeningStorageService } from '../api/screening-storage.service';

@Component({
  selector: 'trans-union-income-insights-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [config]="{ btnCloseShow: false }" [formGroup]="form" [send]="confirm" (sent)="modalRef.close(true)">
      <modal-title i18n>Income insights information</modal-title>
      <modal-body>
        <p i18n>
          Please acknowledge that Income Insights <b>can</b> help you determine when to request proof of income. Income Insights
          <b>cannot</b> be used to deny an applicant.
        </p>
        <h3 i18n>Acknowledge</h3>
        <control-checkbox data-test="acknowledge" i18n isBoolean validationField [formControl]="form.controls.accepted"
          >I acknowledge</control-checkbox
        >
      </modal-body>
      <modal-footer><button btn data-test="confirm" i18n type="submit">Confirm</button></modal-footer>
    </form>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }

    h3 {
      margin: 0 0 var(--space-2);
      color: var(--ink);
      font-size: var(--text-md);
    }
  `,
})
export class TransUnionIncomeInsightsModalComponent extends ModalBase<number | string, true> {
  private readonly screeningStorageService = inject(ScreeningStorageService);

  /**
   * False at the start, so the validator sees an unticked box until the landlord ticks it.
   */
  protected readonly form = new FormGroup({ accepted: new FormControl(false, FormValidators.accepted) });
  /**
   * An arrow function, since the form receives it as a value and calls it without the component in
   * front. It returns what the storage service returns, which lets the form take over the result.
   */
  protected readonly confirm = () => this.screeningStorageService.setIncomeInsightsModalAsConfirmed(this.modalRef.data);
}
