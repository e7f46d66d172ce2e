/*
 * Edits the one free text that a renter profile holds for a history, for whichever field the
 * opener names. The fields of the class build on each other from the modal's data: field first,
 * then the texts and the form that depend on it. Submitting sends the text to the profile API, and
 * the updated profile that comes back closes the modal as its result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { RenterProfile } from '../api/renter-profile';
import { RenterProfileApi } from '../api/renter-profile.api';
import { type Explained, explanationTexts } from './explanation-texts';

@Component({
  selector: 'application-explain-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ isThere ? texts.editTitle : texts.addTitle }}</modal-title>
      <modal-body>
        <pickline-textarea
          validationField
          [attr.data-test]="texts.test"
          [formControlName]="field"
          [label]="texts.label"
          [placeholder]="texts.placeholder"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit">{{ isThere ? update : add }}</button>
      </modal-footer>
    </form>
  `,
})
export class ApplicationExplainModalComponent extends ModalBase<{ field: Explained; profile: RenterProfile }, RenterProfile> {
  private readonly renterProfileApi = inject(RenterProfileApi);

  /**
   * Has to stay above the next fields: their initialisers run from top to bottom and read it.
   */
  protected readonly field = this.modalRef.data.field;
  /**
   * Null and an empty text both count as not there, so the modal then offers to add instead of to
   * update.
   */
  protected readonly isThere = !!this.modalRef.data.profile[this.field];
  protected readonly texts = explanationTexts[this.field];
  protected readonly add = $localize`Add`;
  protected readonly update = $localize`Update`;
  /**
   * The form has a single control under a computed key, so what is entered already has the shape
   * of a profile change. A text of 1000 characters passes and one of 1001 doesn't; an empty one
   * passes too, as there is no required validator.
   */
  protected readonly form = new FormGroup<Partial<Record<Explained, FormControl<string | null>>>>({
    [this.field]: new FormControl(this.modalRef.data.profile[this.field], Validators.maxLength(1000)),
  });
  /**
   * An arrow function, because the template hands it over as a value and it still needs this
   * component.
   */
  protected readonly save = (entered: Entered<typeof this.form>): Promise<RenterProfile> =>
    this.renterProfileApi.update(this.modalRef.data.profile.id, entered);
}
