import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import type { listingSections } from '../forms/listing-sections';

export type SectionName = keyof typeof listingSections;

interface Texts {
  /** Of the dialog, where the section has another one. */
  heading?: string;
  success?: string;
}

const right = { section: PermissionSection.Listings, action: PermissionAction.Edit };

/** Dialogs of the listing's page, each for one section. They tell whether anything was saved. */
@Injectable({ providedIn: 'root' })
export class ListingEditActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly listingApi = inject(ListingApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  actionFor(section: SectionName, listing: Listing, more: Partial<Action> = {}): Action {
    return editAction({ type: `edit-${section}`, right, run: () => this.edit(section, listing), ...more });
  }

  ribbonActionsFor(listing: Listing): Action[] {
    if (!listing.ribbon) {
      const texts = { heading: $localize`Add ribbon`, success: $localize`Ribbon has been created` };
      const run = () => this.edit('ribbon', listing, texts);
      return [this.actionFor('ribbon', listing, { label: texts.heading, icon: 'ri-add-line', run })];
    }
    const texts = { heading: $localize`Edit ribbon`, success: $localize`Ribbon has been updated` };
    return [
      this.actionFor('ribbon', listing, { label: texts.heading, run: () => this.edit('ribbon', listing, texts) }),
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

  async edit(section: SectionName, listing: Listing, { heading, success = $localize`Changes have been saved` }: Texts = {}) {
    const modal = import('./listing-section-modal.component').then((file) => file.ListingSectionModalComponent);
    const isSaved = await this.modalService.ask(modal, { section, listing, heading });
    if (isSaved) this.notifyService.success(success);
    return !!isSaved;
  }

  private async deleteRibbon({ id }: Listing): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete this ribbon`,
      description: $localize`Are you sure would like to delete this ribbon?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Ribbon has been deleted`,
      send: () => this.listingApi.update(id, { ribbon: null }),
    });
    return !!done;
  }
}
