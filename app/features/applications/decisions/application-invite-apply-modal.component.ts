import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { ListingSelectComponent } from '@app/features/listings/pickers/listing-select.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TagInputEmailComponent } from '@app/ui/forms/tags/tag-input-email.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { LandlordApplicationApi } from '../api/landlord-application.api';

/** Asks people by email to apply for a home that is listed. It may begin with one. */
@Component({
  selector: 'application-invite-apply-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationBannerModule,
    LinkDirective,
    ListingSelectComponent,
    ModalModule,
    PicklineFormsModule,
    RouterLinkDirective,
    TagInputEmailComponent,
  ],
  templateUrl: './application-invite-apply-modal.component.html',
  styles: `
    .fields {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class ApplicationInviteApplyModalComponent extends ModalBase<number | undefined, true> {
  private readonly landlordApplicationApi = inject(LandlordApplicationApi);

  /** Nothing can be applied for otherwise. */
  protected readonly isListings = signal(true);
  protected readonly listings = { enable_receive_online: true };
  protected readonly listingsLink = ListingRoute.List;
  protected readonly form = new FormGroup({
    listing_id: new FormControl<number | null>(this.modalRef.data ?? null, Validators.required),
    emails: new FormControl<string[]>([], { nonNullable: true, validators: Validators.required }),
  });
  protected readonly invite = () => {
    const { listing_id, emails } = this.form.getRawValue();
    return this.landlordApplicationApi.inviteApply(listing_id!, emails);
  };
}
