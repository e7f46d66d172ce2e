/*
 * Shows the form of one listing section in a modal and saves it. The name in the modal's data
 * picks an entry of `listingSections`, and that entry builds the form from the listing. On submit
 * the form calls `save`, and what it then emits as `sent` closes the modal and becomes its result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import { ListingSectionComponent } from '../forms/listing-section.component';
import { type ListingSection, listingSections } from '../forms/listing-sections';

/**
 * Taken from the keys of the table, so a section added there can be opened here without a change.
 */
export type SectionName = keyof typeof listingSections;

export interface SectionToEdit {
  section: SectionName;
  listing: Listing;
  /**
   * Without one, the section's own title is shown.
   */
  heading?: string;
}

/** One section of a listing. It sends what was changed there, so that others can work on the rest meanwhile. */
@Component({
  selector: 'listing-section-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingSectionComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ modalRef.data.heading ?? section.title }}</modal-title>
      <modal-body>
        <listing-section [listing]="modalRef.data.listing" [parentFormGroup]="form" [section]="section" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
})
export class ListingSectionModalComponent extends ModalBase<SectionToEdit, Listing> {
  private readonly listingApi = inject(ListingApi);

  /**
   * Has to stand above `form`, as fields are set in order and the form is built from the section.
   */
  protected readonly section: ListingSection = listingSections[this.modalRef.data.section];
  protected readonly form: FormGroup = this.section.form(this.modalRef.data.listing);
  /**
   * An arrow function, because the template passes it on as a value and `this` must still be the
   * modal.
   */
  protected readonly save = (entered: object) => this.listingApi.update(this.modalRef.data.listing.id, entered);
}
