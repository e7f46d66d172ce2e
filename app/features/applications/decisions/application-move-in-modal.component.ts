import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { getDecidedWith } from '../api/co-applicant';
import { ApplicationActionType } from '../api/information-request';
import { LandlordApplicationApi } from '../api/landlord-application.api';
import type { ActedApplication } from '../shared/application-action.service';
import { ApplicationScopeComponent } from './application-scope.component';

/** Who is on the lease. It closes with the choice, with which the lease's form begins. */
@Component({
  selector: 'application-move-in-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationScopeComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="moveIn" (sent)="modalRef.close(form.getRawValue().action_type)">
      <modal-title i18n>Who moves in?</modal-title>
      <modal-body
        ><application-scope [applicant]="modalRef.data.profile" [control]="form.controls.action_type" [others]="others"
      /></modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Continue</button>
      </modal-footer>
    </form>
  `,
})
export class ApplicationMoveInModalComponent extends ModalBase<ActedApplication, ApplicationActionType> {
  private readonly landlordApplicationApi = inject(LandlordApplicationApi);

  protected readonly others = getDecidedWith(this.modalRef.data, 'move_in');
  protected readonly form = new FormGroup({
    action_type: new FormControl(ApplicationActionType.WithApplicants, { nonNullable: true, validators: Validators.required }),
  });
  protected readonly moveIn = () => this.landlordApplicationApi.moveIn(this.modalRef.data.id, this.form.getRawValue().action_type);
}
