/*
 * Asks for the link of a recording and marks the webinar as recorded in the same request. The
 * record comes in as the data of the modal, and the form calls publish to send it. Once that has
 * been sent, the modal closes with true, which tells its opener that something has changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { type ContentRecord, WebinarStatus } from '../api/content-type';
import { WebinarApi } from '../api/content.api';

/** Whoever has missed a webinar can watch it from then on. */
@Component({
  selector: 'webinar-publish-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="publish" (sent)="modalRef.close(true)">
      <modal-title i18n>Publish to Recorded Webinars</modal-title>
      <modal-body>
        <p i18n>You are about to publish this webinar to Recorded webinars.</p>
        <pickline-input
          data-test="youtube-link"
          formControlName="resource_link"
          i18n-label
          label="YouTube Link"
          name="resource_link"
          placeholder="https://www.youtube.com/watch?v=…"
          validationField
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Publish</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class WebinarPublishModalComponent extends ModalBase<ContentRecord, true> {
  private readonly webinarApi = inject(WebinarApi);

  /**
   * Starts with the link the record already has, or with an empty string, which the required rule
   * refuses. The modal reference is read in an initializer, so the base class must have set it by
   * then.
   */
  protected readonly form = new FormGroup({
    resource_link: new FormControl((this.modalRef.data['resource_link'] as string | null) ?? '', {
      nonNullable: true,
      validators: [Validators.required, FormValidators.url],
    }),
  });
  /**
   * An arrow function, because the template hands it over as a value and a method would lose its
   * this. The updated_at of the opened record goes back unchanged, as it does when content is
   * edited, to reveal changes made by others in between.
   */
  protected readonly publish = () => {
    const { id, updated_at } = this.modalRef.data;
    return this.webinarApi.update(id, { ...this.form.getRawValue(), status: WebinarStatus.Recorded, updated_at });
  };
}
