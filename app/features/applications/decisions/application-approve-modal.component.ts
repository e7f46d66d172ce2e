import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { OtherTenantsComponent } from '@app/features/leases/shared/other-tenants.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { getDecidedWith } from '../api/co-applicant';
import { ApplicationActionType } from '../api/information-request';
import { LandlordApplicationApi } from '../api/landlord-application.api';
import type { ActedApplication } from '../shared/application-action.service';
import { ApplicationScopeComponent } from './application-scope.component';

@Component({
  selector: 'application-approve-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationScopeComponent, ModalModule, OtherTenantsComponent, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="approve" (sent)="modalRef.close(true)">
      <modal-title i18n>Approve application</modal-title>
      <modal-body>
        @if (others.length) {
          <p i18n>Would you like to change the application status for this applicant, or all the co-applicants?</p>
          <application-scope [applicant]="modalRef.data.profile" [control]="form.controls.action_type" [others]="others" />
        } @else {
          <ng-container i18n>Would you like to approve this rental application?</ng-container>
        }
        <other-tenants [terms]="terms" [unitId]="modalRef.data.unit_id" />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class ApplicationApproveModalComponent extends ModalBase<ActedApplication, true> {
  private readonly landlordApplicationApi = inject(LandlordApplicationApi);

  protected readonly terms = { rent_from: this.modalRef.data.preferred_move_in_date };
  protected readonly others = getDecidedWith(this.modalRef.data, 'approve');
  protected readonly form = new FormGroup({
    action_type: new FormControl(ApplicationActionType.OnlyThis, { nonNullable: true, validators: Validators.required }),
  });
  protected readonly approve = () => this.landlordApplicationApi.approve(this.modalRef.data.id, this.form.getRawValue().action_type);
}
