/*
 * Asks a landlord to accept the county's rules before eviction records are opened, and stores that
 * acceptance. The form takes confirm as its send action, and its sent event closes the modal with
 * true. TransUnionActionService compares the closing value with true, so a close without that
 * value, as by Cancel, counts as a refusal.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ScreeningStorageService } from '../api/screening-storage.service';

/** Miami-Dade County limits how landlords may use evictions. */
@Component({
  selector: 'trans-union-eviction-compliance-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="confirm" (sent)="modalRef.close(true)">
      <modal-title i18n>Eviction records in Miami-Dade County</modal-title>
      <modal-body>
        <p i18n>
          This home lies in Miami-Dade County, whose rules say how landlords may use eviction records. You may read them only if you follow
          these rules when you decide about the applicant.
        </p>
        <control-checkbox data-test="acknowledge" i18n isBoolean validationField [formControl]="form.controls.accepted"
          >I will follow the rules of Miami-Dade County</control-checkbox
        >
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Show the records</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class TransUnionEvictionComplianceModalComponent extends ModalBase<number | string, true> {
  private readonly screeningStorageService = inject(ScreeningStorageService);

  /**
   * The box starts at false, so agreement has to come from the landlord's own tick and never from
   * a preset value.
   */
  protected readonly form = new FormGroup({ accepted: new FormControl(false, FormValidators.accepted) });
  /**
   * Kept as an arrow function because the template hands it to the form by reference: a plain
   * method would lose its this on the way. The modal's data is the id that
   * showEvictionComplianceModal received, so the acceptance is stored under the same id.
   */
  protected readonly confirm = () => this.screeningStorageService.setEvictionModalAsConfirmed(this.modalRef.data);
}
