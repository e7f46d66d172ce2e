/*
 * Opens the dialogs in which parts of a property's form are changed, and the one that follows a
 * new property. Three of them go through the modal service with the current values and a component
 * that is imported on demand. Attachments are left to a service of their own, and the closing
 * dialog waits for a navigation.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Property } from '../api/property';
import { AttachmentActionService } from '../forms/attachment-action.service';
import type { UnitFeatures } from '../forms/unit-features-form.model';
import type { PropertyAmenities } from './property-edit-amenities-modal.component';
import type { PropertyDetails } from './property-edit-details-modal.component';

type Id = number | string;

/** Dialogs of the property's form. Each resolves with what is entered, and with nothing when it is dismissed. */
@Injectable({ providedIn: 'root' })
export class PropertyEditActionService {
  private readonly attachmentActionService = inject(AttachmentActionService);
  private readonly modalService = inject(ModalService);
  private readonly wellDoneService = inject(WellDoneService);

  /**
   * The import runs when the method is called, so the dialog's code isn't loaded with the page.
   * The dialog builds a form of its own from the values.
   */
  openFeatures(values: UnitFeatures) {
    return this.modalService.ask(
      import('./property-edit-features-modal.component').then((file) => file.PropertyEditFeaturesModalComponent),
      values,
    );
  }

  openAmenities(values: PropertyAmenities) {
    return this.modalService.ask(
      import('./property-edit-amenities-modal.component').then((file) => file.PropertyEditAmenitiesModalComponent),
      values,
    );
  }

  openDetails(values: PropertyDetails) {
    return this.modalService.ask(
      import('./property-edit-details-modal.component').then((file) => file.PropertyEditDetailsModalComponent),
      values,
    );
  }

  /**
   * The file type is fixed here, so callers hand over just the files of the property.
   */
  openAttachments(files: Property['files']) {
    return this.attachmentActionService.edit(files, FileOther.PropertyFile);
  }

  /** To be called right before the page that follows. */
  openWellDone(propertyID: Id, name: string, unitID?: Id): void {
    // The import starts at once, while the dialog itself waits for the next navigation. Called
    // after that navigation, it would wait for another one.
    this.wellDoneService.openAfterNavigate(
      import('../forms/dialogs/property-create-well-done-modal.component').then((file) => file.PropertyCreateWellDoneModalComponent),
      { propertyID, name, unitID },
    );
  }
}
