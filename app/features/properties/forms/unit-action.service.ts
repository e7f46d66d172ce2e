/*
 * Builds the menu of actions for a unit and runs the dialogs behind them. The menu is put together
 * from the unit's state, its property and the rights each entry asks for; its delete entry calls
 * back into this service, which has the deletion confirmed before the API is reached. The dialog
 * methods pass back what their dialog resolves with and keep nothing of it, so applying the answer
 * is up to the caller. The closing "well done" dialog is the exception: it returns nothing and is
 * tied to the navigation that comes next.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { LeaseRoute } from '@app/features/leases/api/lease-route';
import { ListingLinkService } from '@app/features/listings/api/listing-link.service';
import { ListingStatusHelper } from '@app/features/listings/api/listing-terms';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { FileOther } from '@app/ui/services/media/file-other';
import { PropertyRoute, PropertyUnitRoute } from '../api/property-route';
import { PropertyHelper } from '../api/property.helper';
import type { Unit } from '../api/unit';
import { UnitApi } from '../api/unit.api';
import { AttachmentActionService } from './attachment-action.service';
import type { Responsibility } from './dialogs/unit-responsibility-modal.component';
import type { WellDoneData } from './dialogs/well-done-modal.base';

/**
 * Bound to the properties section for the edit and delete entries. Listing and moving in belong to
 * other sections, so those entries spell out section and action themselves.
 */
const right = rightsIn(PermissionSection.Properties);

/** What can be done with a unit. Each dialog resolves with what is entered, and with nothing when it is dismissed. */
@Injectable({ providedIn: 'root' })
export class UnitActionService {
  private readonly attachmentActionService = inject(AttachmentActionService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly listingLinkService = inject(ListingLinkService);
  private readonly modalService = inject(ModalService);
  private readonly navigationService = inject(NavigationService);
  private readonly unitApi = inject(UnitApi);
  private readonly wellDoneService = inject(WellDoneService);

  /** In lists and on its page. The only unit of a property is that property. */
  actionsFor(unit: Pick<Unit, 'id' | 'is_rented' | 'listing' | 'name' | 'property'>): Action[] {
    // The name isn't needed for the menu itself, but it is part of the parameter because the whole
    // unit is handed on to delete, which shows it in its question.
    const { id, is_rented, listing, property } = unit;
    const isMulti = PropertyHelper.isMulti(property);
    // Both ways of filling a unit hang on this: a rented unit, or one whose property has an
    // archiving date, is offered neither List nor Move in, whatever its listing says.
    const isFree = !is_rented && !property.archived_at;
    // One constant for two uses, so that the route the navigation is asked about is the very one
    // the entry links to.
    const moveInLink = LeaseRoute.Scenario(property.id, id);
    // For a free unit without a listing, the bracket in List's condition is falsy and the entry is
    // shown; with a listing whose status counts as listed it is hidden. For the sole unit of a
    // property, editing leads to the property's own form and deleting carries a refusal text
    // instead of null.
    return [
      editAction({
        link: isMulti ? PropertyUnitRoute.Edit(property.id, id) : PropertyRoute.Edit(property.id),
        right: right(PermissionAction.Edit),
      }),
      {
        label: $localize`List`,
        icon: 'ri-megaphone-line',
        link: this.listingLinkService.linkFor(listing),
        queryParams: { unit_id: id },
        isShown: isFree && !(listing && ListingStatusHelper.isListed(listing.status)),
        right: { section: PermissionSection.Listings, action: PermissionAction.Create },
        type: 'list',
        isNext: true,
      },
      {
        label: $localize`Move in`,
        icon: 'ri-key-2-line',
        link: moveInLink,
        isShown: isFree && this.navigationService.isOpen({ route: moveInLink }),
        right: { section: PermissionSection.Leases, action: PermissionAction.Create },
        type: 'move-in',
        isNext: true,
      },
      deleteAction({
        run: () => this.delete(unit),
        refusal: isMulti ? null : $localize`It is the only unit of this property. Delete the property instead.`,
        right: right(PermissionAction.Delete),
      }),
    ];
  }

  /** Tells whether it has happened. */
  async delete({ id, name, property }: Pick<Unit, 'id' | 'name' | 'property'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this unit.`,
      subject: PropertyHelper.getName(property, name),
      description: $localize`Are you sure you want to delete it? Unit, all leases, and related transactions will be deleted!`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      // Passed as a function, so the request isn't sent while the question is still being put
      // together.
      send: () => this.unitApi.delete(id),
    });
    // Narrows the outcome to a boolean: an empty answer becomes false, and callers needn't know
    // what the API returns.
    return !!done;
  }

  /**
   * The import stands inside the method, so the dialog's code is loaded on demand and not along
   * with this service. The promise of the class is passed on without being awaited here.
   */
  openInformation(unit: Partial<Unit>) {
    return this.modalService.ask(
      import('./dialogs/unit-information-modal.component').then((file) => file.UnitInformationModalComponent),
      unit,
    );
  }

  openDetails(unit: Partial<Unit>) {
    return this.modalService.ask(
      import('./dialogs/unit-details-modal.component').then((file) => file.UnitDetailsModalComponent),
      unit,
    );
  }

  /**
   * Asks for both lists, the predefined features and the custom ones, whereas the two dialogs
   * above accept a partly filled unit.
   */
  openFeatures(unit: Pick<Unit, 'features' | 'custom_features'>) {
    return this.modalService.ask(
      import('./dialogs/unit-features-modal.component').then((file) => file.UnitFeaturesModalComponent),
      unit,
    );
  }

  openResponsibility(data: Responsibility) {
    return this.dialogAction.ask(
      import('./dialogs/unit-responsibility-modal.component').then((file) => file.UnitResponsibilityModalComponent),
      data,
    );
  }

  openAttachments(files: Unit['files']) {
    return this.attachmentActionService.edit(files, FileOther.UnitFile);
  }

  /** To be called right before the page that follows. */
  openWellDone(data: WellDoneData): void {
    // Loading starts with this call, while the navigation is still ahead.
    this.wellDoneService.openAfterNavigate(
      import('./dialogs/property-unit-create-well-done-modal.component').then((file) => file.PropertyUnitCreateWellDoneModalComponent),
      data,
    );
  }
}
