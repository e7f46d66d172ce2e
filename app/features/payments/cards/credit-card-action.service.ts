/*
 * Builds the menu for a saved card and carries out what is chosen there. Adding and editing open a
 * dialog that is loaded on demand, while marking as primary and deleting ask for confirmation and
 * then send the request from here. Each way ends alike: only a result leads to a dispatch, so
 * canceling leaves the store untouched. The store is thus changed after the server has answered,
 * never ahead of it.
 */
import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { storeWith } from '@app/core/store-with';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { firstValueFrom } from 'rxjs';
import type { CreditCard } from '../api/credit-card';
import { CreditCardStrategy } from '../api/credit-card-strategy';
import { CreditCardService } from '../api/credit-card.service';
import { AddCreditCard, CreditCardState, EditCreditCard, FetchCreditCards, RemoveCreditCard } from '../api/credit-card.state';

/** What can be done with saved cards. The store follows, and with it all that shows them. */
@Injectable({ providedIn: 'root' })
export class CreditCardActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly creditCardService = inject(CreditCardService);
  private readonly creditCardStrategy = inject(CreditCardStrategy);
  private readonly dialogAction = inject(DialogActionService);
  private readonly store = storeWith(CreditCardState);

  /**
   * The entries keep the card object they were built with, so the menu has to be built again once
   * the card has changed.
   */
  actionsFor(card: CreditCard): Action[] {
    return [
      editAction({ run: () => this.edit(card) }),
      {
        label: $localize`Make Primary`,
        icon: 'ri-star-line',
        type: 'primary-mark',
        isShown: !card.is_primary,
        run: () => this.markPrimary(card),
      },
      deleteAction({ run: () => this.delete(card) }),
    ];
  }

  /**
   * Resolves to the new card, or to undefined if none was added, so that a caller can go on with
   * it. An empty list counts as loaded and is not fetched again; only undefined leads to a fetch,
   * which is awaited because isFirst depends on it.
   */
  async add(): Promise<CreditCard | undefined> {
    // Only the first card is the primary one without a word.
    if (!this.cards) await firstValueFrom(this.store.dispatch(new FetchCreditCards()));
    // The getter is read again here, after the fetch. No cards make isFirst true, one or more make
    // it false.
    const added = await this.dialogAction.ask(
      import('./credit-card-add-modal.component').then((file) => file.CreditCardAddModalComponent),
      { isFirst: !this.cards?.length },
      $localize`Credit card has been successfully added!`,
    );
    if (added) this.store.dispatch(new AddCreditCard(added));
    return added;
  }

  /**
   * The dialog gives back the edited card, and that one replaces the old one in the store, not the
   * card passed in.
   */
  async edit(card: CreditCard): Promise<void> {
    const edited = await this.dialogAction.ask(
      import('./credit-card-edit-modal.component').then((file) => file.CreditCardEditModalComponent),
      card,
      $localize`Credit card information has been successfully updated!`,
    );
    if (edited) this.store.dispatch(new EditCreditCard(edited));
  }

  /**
   * Sends only the primary flag and stores the card from the server's answer. The card that was
   * primary before is not dealt with here; the test for renewing a card checks that a single mark
   * remains.
   */
  async markPrimary(card: CreditCard): Promise<void> {
    const done = await this.confirmAction.run({
      title: $localize`Set as primary card`,
      description: $localize`Are you sure you want to set this card as your primary payment method?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      btnConfirmColor: 'primary',
      success: '',
      send: () => this.creditCardStrategy.edit(card, { is_primary: true }, withoutNotice()),
    });
    if (done) this.store.dispatch(new EditCreditCard(done.answer));
  }

  /**
   * The masked number in the question lets the user see which card is meant. Removal needs nothing
   * from the answer, so the card passed in is the one dispatched.
   */
  async delete(card: CreditCard): Promise<void> {
    const done = await this.confirmAction.run({
      title: $localize`Delete credit card`,
      description: `${$localize`Are you sure you want to delete this card?`}\n\n${this.creditCardService.getNumberMask(card.last4)}`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Credit card has been deleted!`,
      send: () => this.creditCardStrategy.remove(card, withoutNotice()),
    });
    if (done) this.store.dispatch(new RemoveCreditCard(card));
  }

  /**
   * Takes a fresh snapshot on each read. Undefined means that the cards have not been loaded yet,
   * which differs from an empty list.
   */
  private get cards(): readonly CreditCard[] | undefined {
    return this.store.selectSnapshot(CreditCardState.cards);
  }
}
