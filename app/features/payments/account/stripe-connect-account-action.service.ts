/*
 * Carries out actions on payout accounts and their owners, most of them by way of a dialog, and
 * reduces the outcome to a boolean or a person. Confirmed actions hand their request to the dialog
 * service as a function, so it is not sent before that service calls it. Deleting an account is
 * the longest path: it reads the list of accounts, sees to a successor if the main one goes,
 * deletes, refreshes the user data, and leaves for the wizard if no account remains. Modal
 * components are imported on demand, when their method is called.
 */
import { Injectable, inject } from '@angular/core';
import { UserStateService } from '@app/core/user/user-state.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import type { StripeConnectAccount, StripeConnectPerson } from '../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../api/stripe-connect-account.api';
import { StripeConnectAccountHelper } from '../api/stripe-connect-account.helper';
import type { OwnerModalData } from './owner/stripe-connect-account-owner-modal.component';

/**
 * Spread first into the confirmations, so a property that follows wins. Deactivating does without
 * it and brings its own confirm title.
 */
const plainAnswers = { btnCancelTitle: $localize`Cancel`, btnConfirmTitle: $localize`Confirm` };

/** What can be done with an account by which somebody is paid, and with the people behind it. */
@Injectable({ providedIn: 'root' })
export class StripeConnectAccountActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(UIRouter);
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly userStateService = inject(UserStateService);

  addOwner(entityId: string, isRepresentative = false): Promise<StripeConnectPerson | undefined> {
    return this.openOwner({ entityId, isRepresentative });
  }

  editOwner(entityId: string, owner: StripeConnectPerson): Promise<StripeConnectPerson | undefined> {
    // Adding and editing open the same modal and differ in the data alone: here an owner is
    // passed, there none but the flag for a representative.
    return this.openOwner({ entityId, owner });
  }

  async deleteOwner(entityId: string, { id, first_name, last_name }: StripeConnectPerson): Promise<boolean> {
    const deleted = this.confirmAction.run({
      ...plainAnswers,
      subject: `${first_name} ${last_name}`,
      success: '',
      send: () => this.stripeConnectAccountApi.deleteOwner(entityId, id),
    });
    // Callers get a plain boolean: any falsy outcome of the dialog counts as not deleted.
    return !!(await deleted);
  }

  verifyOwner(entityId: string, owner: StripeConnectPerson): Promise<StripeConnectPerson | undefined> {
    // The import starts at once and its promise is handed on, so the dialog service is called
    // without waiting for the component.
    const content = import('./owner/stripe-connect-account-verify-owner-modal.component');
    return this.dialogAction.ask(
      content.then((file) => file.StripeConnectAccountVerifyOwnerModalComponent),
      { entityId, owner },
    );
  }

  async makeMainAccount({ gateway_account_id, name }: StripeConnectAccount): Promise<boolean> {
    const made = this.confirmAction.run({
      ...plainAnswers,
      btnConfirmColor: 'primary',
      subject: name,
      send: () => this.stripeConnectAccountApi.makeMainAccount(gateway_account_id),
    });
    return !!(await made);
  }

  /**
   * Sends at once without asking, unlike its counterpart below, and a failure reaches the caller
   * as a rejection.
   */
  activateMainAccount(): Promise<void> {
    return this.stripeConnectAccountApi.activateMainAccount();
  }

  async deactivateMainAccount({ name }: StripeConnectAccount): Promise<boolean> {
    const deactivated = this.confirmAction.run({
      title: $localize`Deactivate Account`,
      subject: name,
      description: $localize`Are you sure you want to deactivate your account? You will no longer be able to receive or send funds. You can re-activate it anytime.`,
      btnConfirmTitle: $localize`Deactivate`,
      // Takes no id: the account passed in only lends its name to the dialog.
      send: () => this.stripeConnectAccountApi.deactivateMainAccount(),
    });
    return !!(await deactivated);
  }

  /** Whether others remain, of which the page has to tell something new: it is gone, or at least no longer the main one. */
  async deleteAccount(account: StripeConnectAccount): Promise<boolean> {
    // What follows depends on how many accounts there are and which is the main one, so a fresh
    // list is read, with a `take` large enough not to stop at a usual page.
    const { list } = await firstValueFrom(this.stripeConnectAccountApi.getAccounts({ custom: { take: 9999 } }));
    // Compared by id, since the objects in the fresh list are not the one passed in.
    const others = list.filter(({ gateway_account_id }) => gateway_account_id !== account.gateway_account_id);
    // Without a main account the left side is undefined, and the account counts as an ordinary
    // one.
    const isMain = StripeConnectAccountHelper.getMainAccount(list)?.gateway_account_id === account.gateway_account_id;
    // With three accounts, deleting the main one leaves two others, so the user has to pick a
    // successor. With two, the one left over is the heir without a question. If the account is not
    // the main one, the empty list means no heir.
    const isDeleted =
      isMain && others.length > 1 ? await this.replaceMain(account, others) : await this.delete(account, isMain ? others : []);
    if (!isDeleted) return false;
    // The page goes on without it.
    void this.userStateService.refreshUserData().catch(() => undefined);
    if (others.length) return true;
    // The last account is gone, so the user is sent to the wizard. False therefore also stands for
    // this case, not just for a deletion that was called off: either way the calling page has
    // nothing to update.
    await this.router.stateService.go('gen2stripe_connect_wizard.scenario');
    return false;
  }

  /** The heir of a main account takes its place first. */
  private async delete({ gateway_account_id, name }: StripeConnectAccount, [heir]: StripeConnectAccount[]): Promise<boolean> {
    // Lives outside `send` because the switch of the main account can succeed while the deletion
    // after it fails.
    let isReplaced = false;
    const deleted = await this.confirmAction.run({
      ...plainAnswers,
      subject: name,
      description: $localize`Are you sure you want to delete this entity? Once removed, the online refund option will not be available for the payments that are associated with the entity.`,
      success: '',
      send: async () => {
        // The heir comes first, so the account is not deleted while it is still the main one. If
        // this call fails, neither the flag nor the deletion is reached.
        if (heir) await this.stripeConnectAccountApi.makeMainAccount(heir.gateway_account_id);
        isReplaced = !!heir;
        await this.stripeConnectAccountApi.deleteAccount(gateway_account_id);
      },
    });
    // If the heir has taken over but the deletion failed, `deleted` may be falsy while
    // `isReplaced` is true. The result is then true, as the page still has a new main account to
    // show.
    return !!deleted || isReplaced;
  }

  /**
   * Lets the user choose among the others. This method does not switch the main account itself: a
   * truthy answer from the modal counts as done, and only then is the old account deleted.
   */
  private async replaceMain({ gateway_account_id }: StripeConnectAccount, others: StripeConnectAccount[]): Promise<boolean> {
    const content = import('./entity/stripe-connect-account-mark-main-modal.component');
    const isReplaced = await this.modalService.ask(
      content.then((file) => file.StripeConnectAccountMarkMainModalComponent),
      others,
    );
    // A notice says why it is still there.
    if (isReplaced) await this.stripeConnectAccountApi.deleteAccount(gateway_account_id).catch(() => undefined);
    // True even when the deletion failed, for the same reason as in `delete`: the main account has
    // changed.
    return !!isReplaced;
  }

  private openOwner(data: OwnerModalData): Promise<StripeConnectPerson | undefined> {
    const content = import('./owner/stripe-connect-account-owner-modal.component');
    return this.modalService.ask(
      content.then((file) => file.StripeConnectAccountOwnerModalComponent),
      data,
    );
  }
}
