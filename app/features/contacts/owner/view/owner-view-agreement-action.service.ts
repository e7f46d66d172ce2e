/*
 * Asks for confirmation before an owner's agreement is deleted or ended, and turns what the
 * confirm action gives back into a plain true or false. Callers can branch on the answer; a
 * rejection passes through to them.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { OwnerViewApi } from '../api/owner-view.api';

/** Each tells whether it has happened. */
@Injectable({ providedIn: 'root' })
export class OwnerViewAgreementActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly ownerViewApi = inject(OwnerViewApi);

  async delete(id: number): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`You're about to delete this agreement`,
      description: $localize`Are you sure you want to delete it? This action can not be undone.`,
      btnConfirmTitle: $localize`Delete`,
      // A function rather than a started call: invoking the API here would send the deletion
      // before anyone has confirmed.
      send: () => this.ownerViewApi.deleteAgreement(id),
    }));
  }

  async end(id: number): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`You're about to end this agreement`,
      description: $localize`Are you sure you want to end it? This action can not be undone.`,
      btnConfirmTitle: $localize`End`,
      send: () => this.ownerViewApi.endAgreement(id),
    }));
  }
}
