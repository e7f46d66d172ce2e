/*
 * Makes the menu actions for the sections of a listing and runs the dialog behind each. An action
 * from `actionFor` opens the section modal through `open`; those for adding and editing a ribbon
 * do so too, with their own heading and messages. Deleting a ribbon goes through a confirmation
 * instead and sends the update from here. Either way the caller gets a promise of a boolean.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import type { SectionName, SectionToEdit } from './listing-section-modal.component';

const ribbonDeleted = $localize`Ribbon has been deleted`;
/**
 * Deleting a ribbon asks for the same right as editing, since it is sent as an update of the
 * listing. The one object is shared by the actions made here, so it must not be changed in place.
 */
const right = { section: PermissionSection.Listings, action: PermissionAction.Edit };

/** Dialogs of the listing's page, each for one section. They tell whether anything was saved. */
@Injectable({ providedIn: 'root' })
export class ListingEditActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly listingApi = inject(ListingApi);

  actionFor(section: SectionName, listing: Listing, more: Partial<Action> = {}): Action {
    // `more` is spread last and so wins over the defaults: the ribbon actions replace `run` that
    // way.
    return editAction({ type: `edit-${section}`, right, run: () => this.edit(section, listing), ...more });
  }

  ribbonActionsFor(listing: Listing): Action[] {
    const run = () => this.editRibbon(listing);
    if (!listing.ribbon) return [this.actionFor('ribbon', listing, { label: $localize`Add ribbon`, icon: 'ri-add-line', run })];
    return [
      this.actionFor('ribbon', listing, { label: $localize`Edit ribbon`, run }),
      {
        label: $localize`Delete ribbon`,
        icon: 'ri-delete-bin-line',
        type: 'delete-ribbon',
        right,
        isDanger: true,
        run: () => this.deleteRibbon(listing),
      },
    ];
  }

  private edit(section: SectionName, listing: Listing): Promise<boolean> {
    return this.open({ section, listing });
  }

  private editRibbon(listing: Listing): Promise<boolean> {
    // Heading and message are chosen from the listing as it was before the dialog opened; only the
    // callback below sees what was saved.
    const heading = listing.ribbon ? $localize`Edit ribbon` : $localize`Add ribbon`;
    const success = listing.ribbon ? $localize`Ribbon has been updated` : $localize`Ribbon has been created`;
    // The dialog offers to do without, and where there was none, nothing has happened then.
    const without = listing.ribbon ? ribbonDeleted : '';
    return this.open({ section: 'ribbon', listing, heading }, ({ ribbon }) => (ribbon ? success : without));
  }

  private async deleteRibbon({ id }: Listing): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete this ribbon`,
      description: $localize`Are you sure would like to delete this ribbon?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: ribbonDeleted,
      // Names the ribbon alone, with `null` for none, so no other field of the listing is passed
      // along.
      send: () => this.listingApi.update(id, { ribbon: null }),
    });
    return !!done;
  }

  private open(data: SectionToEdit, success?: (saved: Listing) => string): Promise<boolean> {
    // The import is handed over as a promise, not awaited here, and the file's only other import
    // from the modal is of types, so the modal's code is not fetched before a dialog is opened.
    return this.dialogAction.run(
      import('./listing-section-modal.component').then((file) => file.ListingSectionModalComponent),
      data,
      success,
    );
  }
}
