/*
 * Adds, changes and deletes the policies that a landlord notes. Adding and changing share one
 * dialog, which saves by itself; a deletion is sent from here through a confirmation. The results
 * let a caller tell a change from a cancelled action.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { ContactInsurance } from '../api/contact-insurance';
import { ContactInsuranceApi } from '../api/contact-insurance.api';

/**
 * A function, so that the dialog is loaded on first use and not along with this service.
 */
const openDialog = () => import('./contact-insurance-modal.component').then((file) => file.ContactInsuranceModalComponent);

/** What a landlord notes of the policies of tenants. */
@Injectable({ providedIn: 'root' })
export class ContactInsuranceActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly contactInsuranceApi = inject(ContactInsuranceApi);
  private readonly dialogAction = inject(DialogActionService);

  /**
   * No `id` is passed, which makes the dialog create a policy.
   */
  add(contact_id: number): Promise<ContactInsurance | undefined> {
    return this.dialogAction.ask(openDialog(), { contact_id }, $localize`Insurance has been created`);
  }

  /**
   * The `id` within the policy makes the dialog update it.
   */
  update(insurance: ContactInsurance): Promise<ContactInsurance | undefined> {
    return this.dialogAction.ask(openDialog(), insurance, $localize`Insurance has been updated`);
  }

  async delete(id: number | string): Promise<boolean> {
    // `!!` reduces the result of the confirmation to a plain yes or no.
    return !!(await this.confirmAction.run({
      title: $localize`You are about to delete this insurance!`,
      description: $localize`Are you sure you want to delete it?`,
      btnConfirmTitle: $localize`Yes, I am sure`,
      success: $localize`Insurance has been deleted`,
      // A callback, so that the request isn't sent by merely asking.
      send: () => this.contactInsuranceApi.delete(id),
    }));
  }
}
