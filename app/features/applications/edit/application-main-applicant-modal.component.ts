/*
 * Edits an applicant in one form whose fields belong to two records: the move-in date to the
 * application, the rest to the renter profile. Saving splits the changes, sends both updates side
 * by side and waits for both outcomes. Each success is reported through onSaved right away, and a
 * refusal is thrown only after that. The dialog closes without a value, so the callback is the
 * only way the opener gets the saved records.
 */
import { ChangeDetectionStrategy, Component, inject, viewChild } from '@angular/core';
import { FormFrameDirective, type Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Application } from '../api/application';
import { ApplicationJsonApi } from '../api/application-json.api';
import type { FieldRules } from '../api/customization';
import type { RenterProfile } from '../api/renter-profile';
import { RenterProfileApi } from '../api/renter-profile.api';
import { ApplicationApplicantForm } from '../forms/application-applicant.form';
import { ApplicationMainApplicantFormComponent } from '../forms/application-main-applicant-form.component';

export interface ApplicantSaved {
  application: Application;
  renterProfile: RenterProfile;
}

/**
 * Of the application only the id, for the update, and the date, for the form, are needed. The
 * renter profile is spread into the form as a whole.
 */
export interface ApplicantFormData {
  application: Pick<Application, 'id' | 'preferred_move_in_date'>;
  renterProfile: RenterProfile;
  requiredRules: FieldRules<'general'>;
}

@Component({
  selector: 'application-main-applicant-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationMainApplicantFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal [formGroup]="form" [send]="save" (sent)="modalRef.close()">
      <modal-title i18n>Edit applicant info</modal-title>
      <modal-body>
        <application-main-applicant-form isShowAvatar [parentFormGroup]="form" [requiredRules]="data.requiredRules" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
})
export class ApplicationMainApplicantModalComponent extends ModalBase<
  ApplicantFormData & {
    /** One may be saved while the other is refused: the page learns of it however the dialog is closed. */
    onSaved: (saved: Partial<ApplicantSaved>) => void;
  }
> {
  private readonly applicationApi = inject(ApplicationJsonApi);
  private readonly renterProfileApi = inject(RenterProfileApi);
  /**
   * A required query throws when it is read before the view exists. It is read in keep, which runs
   * only after a submit, when the form has long been rendered.
   */
  private readonly frame = viewChild.required<FormFrameDirective<void>>(FormFrameDirective);

  protected readonly data = this.modalRef.data;
  /**
   * The date follows the spread, so it would win over a field of the same name in the profile.
   */
  protected readonly form = new ApplicationApplicantForm({
    ...this.data.renterProfile,
    preferred_move_in_date: this.data.application.preferred_move_in_date,
  }).formGroup;

  /**
   * Whatever is not the date ends up in person. A new date and the middle name Q become one update
   * of the application with the date and one of the profile with the name. Both updates are called
   * even if the share of one is empty.
   */
  protected readonly save = async ({ preferred_move_in_date, ...person }: Entered<typeof this.form>): Promise<void> => {
    const { application, renterProfile } = this.data;
    // Promise.all would reject at the first refusal while the other update is still running. Here
    // both are settled first, so a success is kept before any error reaches the form.
    const answers = await Promise.allSettled([
      this.applicationApi.update(application.id, { preferred_move_in_date }).then((saved) => this.keep({ application: saved }, saved)),
      this.renterProfileApi.update(renterProfile.id, person).then((saved) => this.keep({ renterProfile: saved }, saved)),
    ]);
    // When both are refused, the reason of the application's update is thrown, as it comes first
    // in the array.
    const refused = answers.find((answer) => answer.status === 'rejected');
    if (refused) throw refused.reason;
  };

  /**
   * Runs once for each record that was saved, possibly while the other is still pending. The
   * opener is told first, then the form frame gets the record, as the dialog may stay open for
   * another try.
   */
  private keep(saved: Partial<ApplicantSaved>, record: object): void {
    this.data.onSaved(saved);
    this.frame().edit(record);
  }
}
