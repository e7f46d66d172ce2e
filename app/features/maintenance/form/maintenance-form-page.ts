/*
 * Ties the generic form page to maintenance requests: how to load one, what to call it, where to
 * go after saving and which messages to show. The forms differ by role, so the caller supplies
 * `read`, while the role of the user settles the next page and the greeting. Saving goes through
 * save, and greet takes the saved request afterwards. It has to be constructed in an injection
 * context, as a component's field initialisers are.
 */
import { Injector, afterNextRender, effect, inject } from '@angular/core';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { UserService } from '@app/core/user/user.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { FormPage } from '@app/ui/patterns/form/form-page';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceApi } from '../api/maintenance.api';
import { MaintenanceEditQuery } from '../api/maintenance-query';
import { MaintenanceRoute, maintenanceList } from '../api/maintenance-route';

/** For landlords and service pros alike: what their forms hold differs. The address may ask for one of its parts. */
export class MaintenanceFormPage extends FormPage<MaintenanceRequest> {
  private readonly isLandlord: boolean;
  private readonly maintenanceApi: MaintenanceApi;
  private readonly wellDoneService = inject(WellDoneService);

  constructor(read: (request: MaintenanceRequest) => object) {
    // `this` cannot be touched before super, so both values are held in constants that the
    // callbacks close over, and they become fields only afterwards.
    const maintenanceApi = inject(MaintenanceApi);
    const isLandlord = inject(UserService).isLandlordStack();
    super({
      load: (id) => maintenanceApi.getItem(id, new MaintenanceEditQuery()),
      list: maintenanceList,
      link: ({ id }) => MaintenanceRoute.View(id),
      name: ({ original_id }) => `#${original_id}`,
      // Landlords go on to the page of the created request, the others back to the list.
      next: ({ id }) => (isLandlord ? MaintenanceRoute.Created(id) : maintenanceList.link),
      add: { heading: $localize`Add request`, done: $localize`Maintenance request has been created` },
      edit: { heading: $localize`Edit request`, done: $localize`Maintenance request has been updated` },
      read,
    });
    this.maintenanceApi = maintenanceApi;
    this.isLandlord = isLandlord;
    const injector = inject(Injector);
    const section = inject(HybridActivatedRoute).snapshot.params['section'] as string | undefined;
    effect(() => {
      // The record has to be there first, and its sections are in the document only after the next
      // render. An effect's callback is no injection context, hence the explicit injector. A
      // section name without a matching element does nothing.
      if (section && this.record()) afterNextRender(() => document.getElementById(section)?.scrollIntoView(), { injector });
    });
  }

  /** Landlords are told so on the page of the new one. */
  greet({ id }: MaintenanceRequest): void {
    // Only someone other than a landlord who has just added a request gets past this, so the
    // dialog's code is not loaded for anybody else. The promise is handed over without waiting for
    // it.
    if (this.isEdit || this.isLandlord) return;
    const dialog = import('../wizard/maintenance-well-done-modal.component').then((file) => file.MaintenanceWellDoneModalComponent);
    this.wellDoneService.openAfterNavigate(dialog, { id });
  }

  save(entered: object): Promise<MaintenanceRequest> {
    // The id decides between the two calls: with one the request is updated, without one a new
    // request is created.
    const id = this.id();
    return id ? this.maintenanceApi.update(id, entered) : this.maintenanceApi.create(entered);
  }
}
