/*
 * Edits the syndication of one listing in a modal: saves the changed sites, then leads to the
 * checkout if something is due. The form's send runs save, and its result decides whether the
 * modal closes. The caller learns the sites through onSaved, which may be called twice, and not
 * through the result of the modal.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import type { ListingSyndication } from '../api/listing-terms';
import { ListingSyndicationFormComponent } from './listing-syndication-form.component';
import { ListingSyndicationService } from './listing-syndication.service';
import { changedSites, syndicationForm } from './syndication-form';

interface Data {
  listing: Listing;
  /** Also when it isn't paid then. */
  onSaved: (sites: ListingSyndication) => void;
}

@Component({
  selector: 'listing-syndication-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingSyndicationFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="lg" [formGroup]="form" [send]="save" (sent)="$event && modalRef.close()">
      <modal-title i18n>Edit syndication</modal-title>
      <modal-body><listing-syndication-form [listing]="listing" [parentFormGroup]="form" /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
})
export class ListingSyndicationModalComponent extends ModalBase<Data> {
  protected readonly listing = this.modalRef.data.listing;
  /**
   * An advanced option that is stored but unpaid starts as not chosen, so saving without a touch
   * sends it as switched off.
   */
  protected readonly form = syndicationForm(this.listing);

  private readonly listingApi = inject(ListingApi);
  private readonly listingSyndicationService = inject(ListingSyndicationService);

  /** Whoever leaves the checkout may choose anew. */
  protected readonly save = async (): Promise<boolean> => {
    const { onSaved } = this.modalRef.data;
    const { id, syndication } = this.listing;
    const listing = await this.listingApi.update(id, { syndication: changedSites(this.form.getRawValue().syndication, syndication) });
    // Told before the payment, so the caller knows what is stored even if the checkout is left.
    onSaved(listing.syndication);
    const paid = await this.listingSyndicationService.pay(listing);
    // Also reached when nothing was due, since pay then hands back the sites it got.
    if (paid) onSaved(paid);
    // False keeps the modal open with the choice still in the form.
    return !!paid;
  };
}
