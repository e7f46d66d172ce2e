/*
 * Offers what can be done with an inspection as a whole: ask for one, edit it, delete it, or go to
 * it from a lease. Requesting and editing share one modal, loaded on demand, and differ only in
 * what it is given. Where a lease has no inspection to open, `goToInspection` leaves a request in
 * local storage and goes to the list, which fetches it through `takeLeaseRequest`. That note
 * carries the user's id, so it is of use only to the person who left it.
 */
import { Injectable, inject } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import { rightsIn } from '@app/core/permissions/rights-in';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { UserService } from '@app/core/user/user.service';
import type { Lease } from '@app/features/leases/api/lease';
import { LeaseRules } from '@app/features/leases/api/lease-rules';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { InspectionItem, InspectionRequest } from './inspection';
import { InspectionItemApi } from './inspection.api';
import { InspectionHelper } from './inspection.helper';
import { inspectionTypeI18n } from './inspection-labels';
import { InspectionRoute } from './inspection-route';
import { InspectionType } from './inspection-terms';

/**
 * Fixes the section, so that only the action has to be named below.
 */
const right = rightsIn(PermissionSection.Properties);

/** With which a request begins. */
export type RequestStart = Partial<Pick<InspectionRequest, 'property_id' | 'unit_id' | 'lease_id' | 'type'>>;

/** A lease whose inspection is to be asked for, on the way to the list: for whoever was signed in. */
const STORAGE_LEASE_REQUEST = 'inspection-lease-request';
/**
 * The user's id is there for the check in `takeLeaseRequest` and is taken off again before the
 * request is used.
 */
type LeaseRequest = RequestStart & { user_id: number };

/** What can be done with whole inspections. */
@Injectable({ providedIn: 'root' })
export class InspectionActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly inspectionItemApi = inject(InspectionItemApi);
  private readonly localStorageService = inject(LocalStorageService);
  private readonly modalService = inject(ModalService);
  private readonly permissionService = inject(PermissionService);
  private readonly router = inject(HybridRouter);
  private readonly userService = inject(UserService);
  private readonly wellDoneService = inject(WellDoneService);

  /** The right that is missing, else the first: an inspection belongs to a lease, which one has to choose. */
  get requestRight(): Permission {
    const needed = [right(PermissionAction.Create), { section: PermissionSection.Leases, action: PermissionAction.View }];
    // Somebody who may create but not view leases gets the lease right, so the menu can name what
    // is lacking. With both rights nothing is found, and the first one stands.
    return needed.find(({ section, action }) => !this.permissionService.hasPermission(section, action)) ?? needed[0]!;
  }

  /** Nothing for a signed one. */
  actionsFor(item: InspectionItem): Action[] {
    // Once an inspection is ready it can be neither edited nor deleted from here, whatever rights
    // the user has.
    if (InspectionHelper.isReady(item.status)) return [];
    return [
      editAction({ isButton: false, run: () => this.edit(item), right: right(PermissionAction.Edit) }),
      deleteAction({ run: () => this.delete(item), right: right(PermissionAction.Delete) }),
    ];
  }

  /** In the menu of a lease, as long as it lacks a kind that makes sense by now. */
  requestAction({ id, inspection, lease_status, property_id, unit_id }: Lease): Action {
    // The first kind, in the order of the enum, that the lease has no item for. A lease without
    // any inspection gets the first kind, one with all kinds gets undefined.
    const type = Object.values(InspectionType).find((kind) => !inspection?.items.some((item) => item.type === kind));
    // The check for a kind comes first, because the lease rules can only be asked about one that
    // exists.
    const isPossible = !!type && !LeaseRules.getDisallowedStatusesByInspection(type).includes(lease_status);
    return {
      label: $localize`Request inspection`,
      icon: 'ri-search-eye-line',
      type: 'request-inspection',
      // `type` may be undefined here, but then `isShown` is false as well.
      run: () => this.request({ property_id, unit_id, lease_id: Number(id), type }),
      right: this.requestRight,
      isShown: isPossible && !!this.featureFlagService.featureFlags()[FeatureFlagKey.Inspections],
    };
  }

  /** Its page opens, and says what happens next. */
  async request(start: RequestStart = {}): Promise<boolean> {
    // Nothing comes back when the modal closes without a saved item; then there is no navigation
    // and the caller gets false.
    const item = await this.openRequest({ start });
    if (!item) return false;
    const modal = import('../request/inspection-request-well-done-modal.component');
    // Handed over before the navigation below begins. The modal's code is passed as a promise, so
    // loading it doesn't hold up the page.
    this.wellDoneService.openAfterNavigate(
      modal.then((file) => file.InspectionRequestWellDoneModalComponent),
      item,
    );
    // Not awaited: the caller hears true as soon as the item exists, not when its page is open.
    void this.router.navigateByUrl(InspectionRoute.View(item.id, item.type));
    return true;
  }

  async edit(item: InspectionItem): Promise<boolean> {
    // The same modal as for a new request, but with an item in place of a start.
    return !!(await this.openRequest({ item }));
  }

  async delete({ id, inspection, type }: InspectionItem): Promise<boolean> {
    const name = inspectionTypeI18n[type];
    const done = await this.confirmAction.run({
      type: InfoType.Error,
      title: name,
      description: $localize`You are about to delete ${name}:kind: for property ${inspection.property.name}:property:. This action cannot be undone!`,
      btnCancelTitle: $localize`Cancel`,
      success: '',
      // Passed as a function, so that nothing is sent until the confirmation calls it.
      send: () => this.inspectionItemApi.delete(id),
    });
    // Callers get a plain boolean, whatever the confirmation returns.
    return !!done;
  }

  /** To the inspection of that kind, or to the list, which asks for it. */
  async goToInspection(lease: Pick<Lease, 'id' | 'inspection' | 'property_id' | 'unit_id'>, type: InspectionType): Promise<void> {
    const item = InspectionHelper.getMoveOutInspection(lease.inspection);
    // With an item to show, nothing is stored, so the list has no request to ask for later.
    if (item) return this.router.navigateByUrl(InspectionRoute.View(item.id, type));
    const { id, property_id, unit_id } = lease;
    // The lease id is turned into a number, as the request expects it.
    const request: LeaseRequest = { property_id, unit_id, lease_id: Number(id), type, user_id: this.userService.user().id };
    // Awaited, so that the request is in place before the list can look for it. There is one key,
    // so a newer request replaces an older one.
    await this.localStorageService.set(STORAGE_LEASE_REQUEST, request);
    return this.router.navigateByUrl(InspectionRoute.List);
  }

  /** What `goToInspection` has left for the list, once. */
  async takeLeaseRequest(): Promise<RequestStart | undefined> {
    // A failed read counts as nothing stored, so the list still opens.
    const stored = await this.localStorageService.get<LeaseRequest>(STORAGE_LEASE_REQUEST).catch(() => null);
    if (!stored) return undefined;
    // Removed before the user is compared: a request left by somebody else is dropped too and
    // can't turn up later.
    await this.localStorageService.remove(STORAGE_LEASE_REQUEST);
    const { user_id, ...start } = stored;
    // If user 5 left the request and user 7 is signed in now, it is gone and the list asks for
    // nothing.
    return user_id === this.userService.user().id ? start : undefined;
  }

  /**
   * `item` is given to edit and `start` to prefill a new request. The import begins with the call,
   * which keeps the modal's code out of the initial load.
   */
  private openRequest(data: { item?: InspectionItem; start?: RequestStart }): Promise<InspectionItem | undefined> {
    const modal = import('../request/inspection-request-modal.component');
    return this.modalService.ask(
      modal.then((file) => file.InspectionRequestModalComponent),
      data,
    );
  }
}
