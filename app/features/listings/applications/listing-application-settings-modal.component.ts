/*
 * Edits the application terms of the listing that the modal was opened with. The form model turns
 * the listing into controls, the inner form component shows them, and submitting hands the changes
 * to `save`. That first makes sure that the home can be screened, then updates the listing, and
 * its result closes the modal as the answer to whoever opened it. A refusal on the way leaves the
 * modal open with nothing stored.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { OutsideRefusal } from '@app/core/http/error-body';
import { CountryHelper } from '@app/core/model/country.helper';
import { ScreeningValidationService } from '@app/features/screening/api/screening-validation.service';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { formDirtyCheck } from '@app/ui/forms/model/form-dirty-check';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import { ListingApplicationSettingsFormComponent } from './listing-application-settings-form.component';
import { type ApplicationTerms, ListingApplicationSettingsFormModel } from './listing-application-settings.form-model';

@Component({
  selector: 'listing-application-settings-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, ListingApplicationSettingsFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="lg" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Edit application settings</modal-title>
      <modal-body>
        <listing-application-settings-form [listing]="listing" [parentFormGroup]="form" />
        @if (isChanged()) {
          <explanation-banner data-test="data-changed-banner" type="warning">
            <explanation-banner-title i18n>These changes will apply only to the new application processes.</explanation-banner-title>
            <explanation-banner-description i18n
              >Application processes that are currently in progress will not be affected by the change.</explanation-banner-description
            >
          </explanation-banner>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    [data-test='data-changed-banner'] {
      margin-top: var(--space-4);
    }
  `,
})
export class ListingApplicationSettingsModalComponent extends ModalBase<Listing, ApplicationTerms> {
  private readonly listingApi = inject(ListingApi);
  private readonly screeningValidationService = inject(ScreeningValidationService);

  /**
   * Must stay above `form`, which reads it: fields are initialised from top to bottom.
   */
  protected readonly listing = this.modalRef.data;
  protected readonly form = new ListingApplicationSettingsFormModel(this.listing).formGroup;
  /**
   * Undefined until the check first emits, which the template treats as unchanged, so no banner
   * shows at the start.
   */
  protected readonly isChanged = toSignal(formDirtyCheck(this.form));

  /**
   * An arrow function, because the template passes it on as a value through `[send]` and it must
   * keep its `this`.
   */
  protected readonly save = async (changes: object): Promise<ApplicationTerms> => {
    // The raw value also holds disabled controls. With the fee switched off, `value` would lack
    // `fee_amount` and the terms would be incomplete.
    const terms = this.form.getRawValue();
    // Has to come before the update: when it throws, the request below isn't made.
    await this.demandScreenable(terms);
    // The changes are spread last and so win over the filled-in answers. Example: both answers are
    // null and someone switches screening on; `unanswered` gives `fee_enabled: false,
    // screening_required: true`, and the changes are laid over that.
    await this.listingApi.update(this.listing.id, { ...this.unanswered(terms), ...changes });
    return terms;
  };

  /** The bureaus must know who asks for a report, and for which home. */
  private async demandScreenable({ enable_receive_online, screening_required }: ApplicationTerms): Promise<void> {
    const { property } = this.listing;
    // Without online applications, a required report, a property or a home in the USA there is
    // nothing to check, and the save goes on.
    if (!enable_receive_online || !screening_required || !property || !CountryHelper.isUSA(property.country)) return;
    if (await this.screeningValidationService.validateScreening(property)) return;
    throw new OutsideRefusal($localize`Screening needs these details first. Nothing has been saved yet.`);
  }

  /** Nobody has said whether there is a fee: from now on it is as the form shows it. */
  private unanswered({ fee_enabled, screening_required }: ApplicationTerms): Partial<ApplicationTerms> {
    // Null means unanswered, while a stored false is an answer and isn't sent again from here. The
    // form shows null as off, so someone may save without touching the switch. Where the answer is
    // known, the spread of `false` adds no key.
    return {
      ...(this.listing.fee_enabled === null && { fee_enabled }),
      ...(this.listing.screening_required === null && { screening_required }),
    };
  }
}
