/*
 * Lets a user replace a license with a new expiry date and a photo, in a wizard of a single step.
 * WizardPage first loads the license on record, then passes its expiry date to begin, which words
 * the step's description by whether that date has gone by. The template and the wizard share one
 * form group, so what is entered on the page is what send reads. After sending, finish queues the
 * closing modal and leaves for the security settings.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { AccountRoute } from '@app/features/account-settings/api/account-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { ImageType } from '@app/ui/services/media/image-type';
import { Wizard } from '@app/ui/wizard/wizard';
import { VerificationFaqUrlConfig } from '../../api/verification-config';
import { ProvettaApi } from '../api/provetta.api';
import { earliestExpiry } from './provetta-papers.component';

/**
 * Serves as step id, as category key and as the key of the step's template. The three have to stay
 * equal, or the wizard has a step without its category title or content.
 */
const STEP = 'license_update';

/** Takes the place of a license that was declined, or has run out. */
@Component({
  selector: 'verification-wizard-license-update',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    KsWizardStepDirective,
    LinkDirective,
    PicklineFormsModule,
    SupportSiteUrlDirective,
    UploadFileComponent,
    WizardLayoutComponent,
  ],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="page">
      <ng-template [ksWizardStep]="step">
        <div class="grid-form" data-test="provetta-license" [formGroup]="form">
          <pickline-date-picker
            class="g-col-md-12"
            data-test="license-expiry-date"
            formControlName="expire_date"
            i18n-label
            label="License expiry date"
            name="expire_date"
            validationField
            [min]="earliest"
          />
          <upload-file
            class="g-col-md-24"
            formControlName="file"
            icon="ri-upload-cloud-2-line"
            name="file"
            uploaderType="big"
            validationField
            [fileType]="photoType"
          >
            <ng-template #title><ng-container i18n>File</ng-container></ng-template>
            <ng-template #description><ng-container i18n>Attach a photo of your valid license</ng-container></ng-template>
            <ng-template #mobileListTitle><ng-container i18n>License</ng-container></ng-template>
          </upload-file>
          <explanation-message class="g-col-md-24">
            <explanation-message-description data-test="tooltip-description">
              <ng-container i18n>Make sure your information is clear, visible and valid.</ng-container>&ngsp;
              <a link data-test="learn-more" i18n [supportSiteUrl]="article">Learn more</a>
            </explanation-message-description>
          </explanation-message>
        </div>
      </ng-template>
    </ks-wizard-layout>
  `,
})
export class VerificationWizardLicenseUpdateComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly provettaApi = inject(ProvettaApi);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly article = VerificationFaqUrlConfig.VERIFICATION;
  /**
   * The same limit as in the first license form, fixed when the component is created: one month
   * and one day from then.
   */
  protected readonly earliest = earliestExpiry();
  protected readonly exitLink = AccountRoute.Security;
  protected readonly photoType = ImageType.VerifyIdPhoto;
  protected readonly step = STEP;
  /**
   * Starts empty even if a license is on record, so the old date is never offered as the new one.
   * nonNullable keeps expire_date a string, also after a reset, while file stays null until a
   * photo is chosen.
   */
  protected readonly form = new FormGroup({
    expire_date: new FormControl('', { nonNullable: true, validators: Validators.required }),
    file: new FormControl<StoredFile | null>(null, Validators.required),
  });
  protected readonly page = new WizardPage({
    param: null,
    // Asks for no more than is needed: the license is included for its expire_date, which is the
    // one value begin uses.
    load: () => this.provettaApi.getItems({ include: ['license'], fields: { provetta: ['status'], provetta_license: ['expire_date'] } }),
    // There may be no license on record; begin then gets undefined and leaves out the sentence
    // about expiry.
    begin: ({ license }) => this.begin(license?.expire_date),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`License`);
  }

  /**
   * The expiry is compared as text, which works because "yyyy-MM-dd" sorts like the calendar. If
   * today is "2030-05-10", then "2030-05-09" is over, but "2030-05-10" is not, since the last day
   * still counts. Without a date isOver is false.
   */
  private begin(expired: string | undefined): Wizard {
    const date = expired ? this.dateFormatService.format(expired, 'date') : '';
    const ask = $localize`Please upload the photo of your valid license.`;
    // One that was declined may be good for a while yet.
    const isOver = !!expired && expired < toDateTime().format('yyyy-MM-dd');
    // The description puts the expired date before the request for a photo only when isOver is
    // true; a declined license that still runs gets the request alone.
    return new Wizard({
      categories: { [STEP]: $localize`License` },
      steps: [
        {
          id: STEP,
          category: STEP,
          title: $localize`Update license information.`,
          description: isOver ? `${$localize`Your previous license has expired on ${date}:date:.`} ${ask}` : ask,
          control: this.form,
        },
      ],
      finishText: $localize`Submit`,
      // Reads the form at the moment of sending. The assertion on file relies on the required
      // validator, so this must run only with a valid form. Of the stored file just the id goes
      // out, as it has been uploaded already.
      send: () => {
        const { expire_date, file } = this.form.getRawValue();
        return this.provettaApi.resumeLicense({ expire_date, file: { id: file!.id } });
      },
      sent: () => this.finish(),
    });
  }

  /**
   * The modal is registered first and the navigation started second, because it is to open once
   * the new page is there.
   */
  private finish(): void {
    this.wellDoneService.openAfterNavigate(
      import('../../wizard/verification-well-done-modal.component').then((file) => file.VerificationWellDoneModalComponent),
    );
    this.wayBack.goOn(AccountRoute.Security);
  }
}
