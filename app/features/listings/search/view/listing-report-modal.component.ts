/*
 * Collects a reason, a name, an email and a message, and sends them as a report on the listing
 * whose uuid came as the dialog's data. Submitting runs `send` through the captcha service, and
 * its callback makes the request. The dialog closes with `true` on a truthy `sent` event, while
 * the cancel button leaves without that result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { CaptchaService } from '@app/features/auth/captcha/api/captcha.service';
import { CaptchaTermsComponent } from '@app/features/auth/captcha/shared/captcha-terms.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { PublicListingApi } from '../api/public-listing.api';
import { ListingReportReasonLabels } from '../api/listing-report-labels';
import { ListingReportReason } from '../api/rental';

/** Tells the staff that something is wrong with a listing. */
@Component({
  selector: 'listing-report-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CaptchaTermsComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="send" (sent)="$event && modalRef.close(true)">
      <modal-title i18n>Report the listing</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-select data-test="reason" formControlName="report_type" i18n-label label="Reason" validationField [options]="reasons" />
          <pickline-input data-test="name" formControlName="name" i18n-label label="Your name" validationField />
          <pickline-input data-test="email" formControlName="email" i18n-label label="Email" type="email" validationField />
          <pickline-textarea data-test="message" formControlName="message" i18n-label label="Message" validationField />
        </div>
        <captcha-terms />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Report</button>
      </modal-footer>
    </form>
  `,
})
export class ListingReportModalComponent extends ModalBase<{ uuid: string }, true> {
  private readonly captchaService = inject(CaptchaService);
  private readonly publicListingApi = inject(PublicListingApi);
  /**
   * Read once, as a starting point for the form. Whoever reports can still change both the name
   * and the email.
   */
  private readonly user = inject(UserService).user();

  /**
   * The choices of the select come from the label map, so a reason without a label there isn't
   * offered.
   */
  protected readonly reasons = transMapper(ListingReportReasonLabels);
  /**
   * The names of the controls are used by the template and make up the entered object, so renaming
   * `report_type` touches more than this group. Since the controls are `nonNullable`, a reset goes
   * back to these starting values and not to null.
   */
  protected readonly form = new FormGroup({
    report_type: new FormControl(ListingReportReason.NoLongerAvailable, { nonNullable: true, validators: Validators.required }),
    name: new FormControl(this.user.name ?? '', { nonNullable: true, validators: [Validators.required, Validators.maxLength(255)] }),
    email: new FormControl(this.user.email ?? '', { nonNullable: true, validators: [Validators.required, Validators.email] }),
    message: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(1000)] }),
  });

  /**
   * The captcha action differs from that of the message dialogs, so a copy of this function has to
   * change it along with the request.
   */
  protected readonly send = (entered: object) =>
    this.captchaService.send(entered, CaptchaAction.ReportListing, async (body) => {
      // The uuid travels apart from the form, as it is no field that the user fills in.
      await this.publicListingApi.sendReport(this.modalRef.data.uuid, { ...body });
      return true;
    });
}
