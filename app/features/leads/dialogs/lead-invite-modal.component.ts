/*
 * Shows a modal that sends an invitation for one chosen listing to the email of a lead. The
 * listing picker reports its options, and without any the banner appears and the submit button is
 * disabled. On submit the form calls `invite`, which posts to the lead given in the modal's data,
 * and success closes the modal with true.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { ListingSelectComponent } from '@app/features/listings/pickers/listing-select.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Lead } from '../api/lead';
import { LeadItemApi } from '../api/lead-item.api';

/** Asks somebody by email to apply for a home that takes applications online. */
@Component({
  selector: 'lead-invite-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, LinkDirective, ListingSelectComponent, ModalModule, PicklineFormsModule, RouterLinkDirective],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="invite" (sent)="modalRef.close(true)">
      <modal-title i18n>Invite applicants to apply online</modal-title>
      <modal-body>
        @if (!isListings()) {
          <explanation-banner data-test="no-listing" type="warning">
            <explanation-banner-description i18n>
              You need to list units to receive application online. <a link modalClose [routerLink]="listingsLink">List units</a>
            </explanation-banner-description>
          </explanation-banner>
        }
        <listing-select
          data-test="select-property"
          formControlName="listing_id"
          i18n-label
          label="Select listings"
          name="listing_id"
          validationField
          [filter]="listings"
          (optionsChange)="isListings.set(!!$event.length)"
        />
        <pickline-input data-test="email" formControlName="email" i18n-label label="Type applicants email" type="email" validationField />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="!isListings()">Send invitation</button>
      </modal-footer>
    </form>
  `,
})
export class LeadInviteModalComponent extends ModalBase<Pick<Lead, 'id' | 'email'>, true> {
  private readonly leadApi = inject(LeadItemApi);
  /**
   * Has to stand above `form`, which reads it while the fields are being set.
   */
  private readonly email = this.modalRef.data.email;

  /**
   * Starts as true, so that the banner doesn't show before the picker has reported its options.
   */
  protected readonly isListings = signal(true);
  protected readonly listings = { enable_receive_online: true };
  protected readonly listingsLink = ListingRoute.List;
  /**
   * An email that the lead already has is shown but can't be changed. Angular leaves a disabled
   * control out of validation, so the validators of the email matter only when it has to be typed.
   */
  protected readonly form = new FormGroup({
    listing_id: new FormControl<number | null>(null, Validators.required),
    email: new FormControl({ value: this.email, disabled: !!this.email }, [
      Validators.required,
      Validators.email,
      Validators.maxLength(255),
    ]),
  });
  /**
   * An arrow function, as the template hands it over as a value and it still needs `this`.
   */
  protected readonly invite = (): Promise<true> => {
    // `getRawValue` includes disabled controls. With `form.value` the email would be missing
    // whenever the lead already has one.
    const { email, listing_id } = this.form.getRawValue();
    // Both conversions rely on the required validators: `Number(null)` would be 0, and `email!`
    // only quiets the compiler.
    return this.leadApi.invite(this.modalRef.data.id, { email: email!, listing_id: Number(listing_id) });
  };
}
