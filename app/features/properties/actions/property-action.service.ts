/*
 * Builds the menu of a property and carries out the actions that change it. `actionsFor` returns
 * plain entries: some are links, others have a `run` callback that leads to `archive`,
 * `unarchive`, `delete` or the listing service. Archiving and its reverse hand their request to a
 * confirm service, while creating and deleting open dialogs whose components are imported on
 * demand.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { LeaseRoute } from '@app/features/leases/api/lease-route';
import { ListingLinkService } from '@app/features/listings/api/listing-link.service';
import { ListingActionService } from '@app/features/listings/shared/listing-action.service';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Property } from '../api/property';
import { PropertyApi, type SavedProperty } from '../api/property.api';
import { PropertyRoute } from '../api/property-route';
import type { PropertyQuickFormGroup } from '../forms/property-quick-form.model';

type Id = number | string;

/**
 * Shared by the questions of `archive` and `unarchive`, which add their own description and
 * request.
 */
const question = {
  title: $localize`Attention!`,
  btnCancelTitle: $localize`Cancel`,
  btnConfirmTitle: $localize`Confirm`,
  btnConfirmColor: 'primary',
} as const;

/**
 * Short form for rights in the properties section; the entries for listings and leases name their
 * own section instead.
 */
const right = rightsIn(PermissionSection.Properties);

/** Each tells whether it has happened, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class PropertyActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly listingActionService = inject(ListingActionService);
  private readonly listingLinkService = inject(ListingLinkService);
  private readonly modalService = inject(ModalService);
  private readonly navigationService = inject(NavigationService);
  private readonly propertyApi = inject(PropertyApi);

  /** What can be done with it, in lists and on its page. */
  actionsFor(property: Property): Action[] {
    // Entries are not left out but flagged through `isShown`. An archived property without an
    // active lease shows Unarchive, but not List, Move in or Archive. One that is leased and not
    // archived shows neither Archive nor Unarchive, so the lease has to end first.
    const { id, archived_at, meta, unitSingle } = property;
    // Units of a larger property are let one by one.
    const moveInLink = unitSingle && !archived_at ? LeaseRoute.Scenario(id, unitSingle.id) : '';
    // Undefined without a single unit or without its listing; `linkFor` is called in that case
    // too, as the entry is built before it is known to be hidden.
    const listing = unitSingle?.listing;
    // Flags both List and Move in as next steps.
    const isVacant = !meta.has_active_lease;
    return [
      editAction({ link: PropertyRoute.Edit(id), right: right(PermissionAction.Edit) }),
      {
        label: $localize`List`,
        icon: 'ri-megaphone-line',
        link: this.listingLinkService.linkFor(listing),
        queryParams: { unit_id: unitSingle?.id },
        isShown: !!unitSingle && !archived_at && !meta.has_listings,
        right: { section: PermissionSection.Listings, action: PermissionAction.Create },
        type: 'list',
        isNext: isVacant,
      },
      {
        label: $localize`Unlist`,
        icon: 'ri-eye-off-line',
        // The assertion relies on `isShown` below, which demands a listing; the callback must not
        // be run for a hidden entry.
        run: () => this.listingActionService.unlist(listing!.id),
        isShown: !!listing && !!meta.has_listings,
        right: { section: PermissionSection.Listings, action: PermissionAction.Delete },
        type: 'unlist',
      },
      {
        label: $localize`Move in`,
        icon: 'ri-key-2-line',
        link: moveInLink,
        isShown: !!moveInLink && this.navigationService.isOpen({ route: moveInLink }),
        right: { section: PermissionSection.Leases, action: PermissionAction.Create },
        type: 'move-in',
        isNext: isVacant,
      },
      {
        label: $localize`Unarchive`,
        icon: 'ri-inbox-unarchive-line',
        run: () => this.unarchive(id),
        isShown: !!archived_at,
        right: right(PermissionAction.Edit),
        type: 'unarchive',
      },
      {
        label: $localize`Archive`,
        icon: 'ri-archive-line',
        run: () => this.archive(id),
        isShown: !archived_at && !meta.has_active_lease,
        right: right(PermissionAction.Edit),
        type: 'archive',
      },
      deleteAction({ run: () => this.delete(property), right: right(PermissionAction.Delete) }),
    ];
  }

  /** Resolves with the new property, and with nothing when the dialog is dismissed. */
  openCreateProperty(form: PropertyQuickFormGroup): Promise<SavedProperty | undefined> {
    // Clears the caller's form before the dialog opens, so leftovers of an earlier attempt vanish,
    // and so does anything filled in beforehand.
    form.reset();
    return this.modalService.ask(
      import('../pickers/property-add-modal.component').then((file) => file.PropertyAddModalComponent),
      form,
    );
  }

  /**
   * The request is passed as a callback, so it is up to the confirm service when it is sent.
   * Whatever comes back is reduced to a boolean, and an empty outcome reads as false.
   */
  async archive(id: Id): Promise<boolean> {
    const description = $localize`Are you sure you want to archive the property?`;
    return !!(await this.confirmAction.run({ ...question, description, send: () => this.propertyApi.archive(id) }));
  }

  async unarchive(id: Id): Promise<boolean> {
    const description = $localize`Are you sure you want to unarchive the property?`;
    return !!(await this.confirmAction.run({ ...question, description, send: () => this.propertyApi.unarchive(id) }));
  }

  /**
   * Needs only the id and the name, so a caller does not have to hold a whole property. Nothing is
   * sent from here: the dialog makes the request itself.
   */
  delete(property: Pick<Property, 'id' | 'name'>): Promise<boolean> {
    return this.dialogAction.run(
      import('./property-delete-modal.component').then((file) => file.PropertyDeleteModalComponent),
      property,
    );
  }
}
