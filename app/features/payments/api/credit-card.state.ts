/*
 * Keeps the list of saved cards in an NGXS store. Only the fetch action asks the host; the other
 * three carry a card whose request is done elsewhere, and merely bring the list in line with it. A
 * counter shared by the fetch and the changes keeps a slow answer from overwriting a newer change.
 * Until a fetch has succeeded the list is missing, which is different from an empty one.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import type { CreditCard } from './credit-card';
import { CreditCardStrategy } from './credit-card-strategy';

export class FetchCreditCards {
  static readonly type = '[CreditCard] Fetch credit cards data';
  constructor(readonly context?: HttpContext) {}
}

/**
 * Its card must already have been saved, because the handler sends no request.
 */
export class AddCreditCard {
  static readonly type = '[CreditCard] Add credit card';
  constructor(readonly newCard: CreditCard) {}
}

export class EditCreditCard {
  static readonly type = '[CreditCard] Edit credit card';
  constructor(readonly newCard: CreditCard) {}
}

export class RemoveCreditCard {
  static readonly type = '[CreditCard] Remove credit card';
  constructor(readonly card: CreditCard) {}
}

interface CreditCards {
  /** Missing until it was fetched. */
  list?: readonly CreditCard[];
  isLoading: boolean;
  hasFailed?: boolean;
}

type Context = StateContext<CreditCards>;

/** The cards that the signed-in user has saved. */
@State<CreditCards>({ name: 'creditCard', defaults: { isLoading: false } })
@Injectable()
export class CreditCardState {
  private readonly creditCardStrategy = inject(CreditCardStrategy);
  private readonly userService = inject(UserService);
  /** How many there were. */
  private changes = 0;

  @Selector()
  static cards({ list }: CreditCards): readonly CreditCard[] | undefined {
    return list;
  }

  @Selector()
  static primaryCard({ list }: CreditCards): CreditCard | undefined {
    // Without a marked card the first one stands in; the result is undefined when the list is
    // missing or empty.
    return list?.find(({ is_primary }) => is_primary) ?? list?.[0];
  }

  @Selector()
  static hasFailed({ hasFailed }: CreditCards): boolean {
    return !!hasFailed;
  }

  @Action(FetchCreditCards)
  async fetch({ setState }: Context, { context }: FetchCreditCards): Promise<void> {
    // Those of the account are the landlord's own.
    if (this.userService.isLandlordAdmin()) {
      // An empty list, not a missing one, so that it counts as fetched without a request.
      setState({ list: [], isLoading: false });
      return;
    }
    // This replaces the whole state: the old list and an earlier failure are gone while the new
    // list is on its way.
    setState({ isLoading: true });
    try {
      let list: CreditCard[];
      let changes: number;
      // An answer from before a change would bring the old cards back.
      do {
        // The count is noted before each request. If it was 3 and a card is added meanwhile, it is
        // 4 when the answer arrives, and the list is asked for again.
        changes = this.changes;
        list = await this.creditCardStrategy.getList(context);
      } while (changes !== this.changes);
      setState({ list, isLoading: false });
    } catch (error) {
      // The list stays missing, and the error still reaches whoever dispatched the action.
      setState({ isLoading: false, hasFailed: true });
      throw error;
    }
  }

  /** Also one that was saved before, and typed again. */
  @Action(AddCreditCard)
  add(context: Context, { newCard }: AddCreditCard): void {
    // Taking out the same id first prevents a duplicate; the card moves to the end of the list.
    this.change(context, newCard, (cards) => [...cards.filter(({ id }) => id !== newCard.id), newCard]);
  }

  @Action(EditCreditCard)
  edit(context: Context, { newCard }: EditCreditCard): void {
    // A card whose id is not in the list changes nothing and is not added.
    this.change(context, newCard, (cards) => cards.map((card) => (card.id === newCard.id ? newCard : card)));
  }

  @Action(RemoveCreditCard)
  remove(context: Context, { card: { id } }: RemoveCreditCard): void {
    this.change(context, undefined, (cards) => cards.filter((card) => card.id !== id));
  }

  private change(
    { getState, patchState }: Context,
    changed: CreditCard | undefined,
    next: (cards: readonly CreditCard[]) => readonly CreditCard[],
  ): void {
    // Counted before the list is looked at, since a running fetch has no list yet and must still
    // notice the change.
    this.changes++;
    const { list } = getState();
    // Whoever fetches them gets the change too.
    if (!list) return;
    // At most one card is to be primary, so a new primary card first takes the mark from all the
    // others, and next() then puts it in with its own mark. A removal passes no card and leaves
    // the marks as they are.
    patchState({ list: next(changed?.is_primary ? list.map((card) => ({ ...card, is_primary: false })) : list) });
  }
}
