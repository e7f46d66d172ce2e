/*
 * Lets the landlord pick one of a renter's matching homes and sends the invitation for it. The
 * caller passes the listings and the nestora's id as modal data; submitting the form runs `save`,
 * and once that is sent the modal closes with true. Homes are offered as radio points keyed by
 * listing id, and a listing without a property gets none, so it can't be picked.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { ListingMatch } from '../api/listing-match';
import { ListingMatchApi } from '../api/listing-match.api';

interface Data {
  listings: ListingMatch['listings'];
  nestoraId: string;
}

/** For which of several homes a renter is invited to apply. */
@Component({
  selector: 'listing-match-invite-multi-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioPointComponent, ModalModule, PicklineFormsModule, PropertyNamePipe],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Invite to apply</modal-title>
      <modal-body>
        <control-radio-group
          aria-label="Listing"
          data-test="listings"
          formControlName="listing_id"
          i18n-aria-label
          name="listing_id"
          validationField
        >
          @for (listing of modalRef.data.listings; track listing.id) {
            @if (listing.property; as property) {
              <control-radio-point [key]="listing.id">
                <b>{{ property | propertyName: listing.unit?.name }}</b>
                <small>{{ property.fullAddress }}</small>
              </control-radio-point>
            }
          }
        </control-radio-group>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Discard</button>
        <button btn data-test="confirm" i18n type="submit">Invite</button>
      </modal-footer>
    </form>
  `,
  styles: `
    control-radio-point {
      flex-basis: 100%;
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class ListingMatchInviteMultiModalComponent extends ModalBase<Data, boolean> {
  private readonly listingMatchApi = inject(ListingMatchApi);

  /**
   * Starts at null, so no home is preselected and the landlord has to choose. The required
   * validator keeps an untouched form invalid.
   */
  protected readonly form = new FormGroup({ listing_id: new FormControl<string | null>(null, Validators.required) });
  /**
   * The assertion on `listing_id` relies on the form not sending while it is invalid. This is an
   * arrow function because the template hands it over as a value through `[send]`, and it must
   * keep its `this`.
   */
  protected readonly save = () => this.listingMatchApi.invite(this.form.value.listing_id!, this.modalRef.data.nestoraId);
}
