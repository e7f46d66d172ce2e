/*
 * Supplies the texts and routes that differ between tenant and landlord through one injection
 * token. The factory at the end picks a subclass from the current user, and a component that
 * injects the abstract class reads its fields without asking for the role. What a subclass does
 * not override keeps the base default, and the abstract fields have to be given by both.
 */
import { inject } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { UserService } from '@app/core/user/user.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import type { Place } from '@app/ui/patterns/record/record-page';
import { inspectionList } from '../api/inspection-route';

/** What differs between the two sides of an inspection's page. */
export abstract class InspectionInfoConfig {
  abstract readonly listRoute: Place;
  /** Of a contact. */
  readonly tenantRoute?: (id: string) => string;
  readonly moveInExplanation: string = '';
  readonly moveOutExplanation: string = '';
  abstract readonly expiredExplanation: string;
}

class LandlordInfo extends InspectionInfoConfig {
  readonly listRoute = inspectionList;
  /**
   * The function itself is kept, not a link: the reader calls it with a contact's id. The tenant's
   * side leaves it undefined, so check before calling.
   */
  override readonly tenantRoute = TenantRoute.View;
  override readonly moveInExplanation = $localize`Once the move-in inspection is finalized, it requires the Tenant's signature for completion. Following this, the inspection report becomes sharable to all parties and cannot be edited.`;
  override readonly moveOutExplanation = $localize`The Move-Out Inspection requires you to check the conditions before the tenant moves out. You can start the inspection before the move-out date or at any time agreed upon with the tenants.`;
  readonly expiredExplanation = $localize`Nobody has signed it in time. Edit it and choose a later day: it goes on with all that was recorded.`;
}

class TenantInfo extends InspectionInfoConfig {
  /**
   * The spread has to come first: it copies the shared place, then link replaces the copied one.
   * inspectionList itself stays untouched for the landlord.
   */
  readonly listRoute = { ...inspectionList, link: `${HomeRoute.View}?tab=inspections` };
  override readonly moveInExplanation = $localize`For the Move-In Inspection to be finalized, you must sign it. When you add your signature, the report will be shared with all parties and can no longer be edited.`;
  readonly expiredExplanation = $localize`The time for this inspection is over. Ask your landlord for a later day: nothing that you have recorded is lost.`;
}

export const provideInspectionInfo = {
  provide: InspectionInfoConfig,
  // The role is read once, when the injector creates the instance. A later change of role does not
  // swap the object that a component already holds.
  useFactory: (): InspectionInfoConfig => (inject(UserService).isTenant() ? new TenantInfo() : new LandlordInfo()),
};
