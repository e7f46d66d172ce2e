/*
 * Opens the dialogs in which missing details of an entity or its owners are given, and hands back
 * what came of them. The dialog components are imported on the first call that needs them. Nothing
 * is stored here: callers pass in what they know and take over the result, or load again.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { StripeConnectEntity, StripeConnectPerson } from '../../api/stripe-connect-account';
import { StripeConnectAccountActionService } from '../stripe-connect-account-action.service';

/** What the provider wants to know of a legal entity is handed in here. */
@Injectable({ providedIn: 'root' })
export class StripeConnectAccountEntityActionService {
  private readonly accountActions = inject(StripeConnectAccountActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);

  /** On a page of the provider's own. */
  async provideInformation(entityId: string): Promise<void> {
    // The import starts now and its promise is passed on without waiting for it.
    const content = import('./stripe-connect-account-entity-provide-information-modal.component');
    await this.modalService.ask(
      content.then((file) => file.StripeConnectAccountEntityProvideInformationModalComponent),
      entityId,
    );
  }

  /** One after the other, until the user has enough. */
  async openOnboardingVerification(entityId: string, owners: readonly StripeConnectPerson[]): Promise<readonly StripeConnectPerson[]> {
    // Starts as the caller's own array and is replaced, never changed in place, so a signal that
    // holds the old one is not altered behind its back.
    let known = owners;
    // The queue is fixed before the first dialog. Of three owners where the first and the third
    // have something due, only these two are asked about, in that order.
    for (const owner of owners.filter(({ requirements }) => requirements.eventually_due.length)) {
      const verified = await this.accountActions.verifyOwner(entityId, owner);
      // No result ends the whole round, not just this owner. Those verified before stay in known.
      if (!verified) break;
      // Replaced by id, so the order of the list and the owners nobody asked about stay as they
      // were.
      known = known.map((each) => (each.id === verified.id ? verified : each));
    }
    // Complete in each case, also after an early end. If nobody was verified, it is the very array
    // that was passed in.
    return known;
  }

  /**
   * Resolves to undefined if the dialog gives no entity back, so callers can tell whether there is
   * something to reload.
   */
  verifyEntity(entity: StripeConnectEntity): Promise<StripeConnectEntity | undefined> {
    const content = import('./stripe-connect-account-entity-verify-modal.component');
    return this.dialogAction.ask(
      content.then((file) => file.StripeConnectAccountEntityVerifyModalComponent),
      entity,
    );
  }
}
