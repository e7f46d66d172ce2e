/*
 * Carries saved cards between Stripe, the API host and the shape that the app shows. Adding a card
 * takes three calls in a fixed order: the typed card becomes a payment method at Stripe, that
 * method is confirmed, and the id of the confirmation goes to the host as an addon of a new
 * source. Listing, editing and removing need the host alone and address a card by the id of its
 * source. Each source that comes back passes through CreditCardService, so callers get the same
 * kind of card from every method that returns one.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';
import type { CreditCard } from './credit-card';
import { CreditCardService } from './credit-card.service';
import { PaymentSourceAddonType, isSourceCard } from './customer-source';
import { StripeConnectCustomerSourceApi } from './customer-source.api';
import { PaymentSourceType } from './payment-source-type';
import type { StripeCardData } from './stripe-client';
import { StripeApi } from './stripe.api';

export interface NewCard {
  /** The provider's fields, or what our own hold. */
  card: StripeCardData['card'];
  name: string;
  is_primary: boolean;
}

/**
 * A name or date that is missing, null, empty or zero counts as unchanged, so an edit can't clear
 * it.
 */
export interface CardChanges {
  name?: string | null;
  exp_month?: number | null;
  exp_year?: number | null;
  is_primary?: boolean;
}

/** Saved cards, between the payment provider and the API host. */
@Injectable({ providedIn: 'root' })
export class CreditCardStrategy {
  private readonly creditCardService = inject(CreditCardService);
  private readonly loadingBar = inject(LoadingBarService).useRef('stripe');
  private readonly sourceApi = inject(StripeConnectCustomerSourceApi);
  private readonly stripeApi = inject(StripeApi);
  private readonly stripePk = inject(AppConfigService).stripeKey ?? '';

  async getList(context?: HttpContext): Promise<CreditCard[]> {
    const { list } = await this.sourceApi.getSources({ type: PaymentSourceType.Card, with_expired: true }, context);
    // The answer is typed as cards or bank accounts; the guard narrows it to what fromSource
    // accepts.
    return list.filter(isSourceCard).map((source) => this.creditCardService.fromSource(source));
  }

  async add({ card, name, is_primary }: NewCard, context?: HttpContext): Promise<CreditCard> {
    // The bar is run by hand around all three calls. Without a context it is shown; a context that
    // sets IGNORE_LOADING_BAR leaves it alone.
    const isShown = !context?.get(IGNORE_LOADING_BAR);
    if (isShown) this.loadingBar.start();
    try {
      const method = await this.stripeApi.createPaymentMethod(this.stripePk, card, name);
      // Confirming needs the method from the step before, and the source needs this id. If either
      // step throws, no source is added.
      const { id } = await this.stripeApi.confirmCardSetup(this.stripePk, method, context);
      const source = {
        type: PaymentSourceType.Card as const,
        is_default: is_primary,
        addons: [{ addon_id: id, addon_type: PaymentSourceAddonType.SetupIntent }],
        details: { owner: splitName(name) },
      };
      return this.creditCardService.fromSource(await this.sourceApi.addSource(source, context));
    } finally {
      if (isShown) this.loadingBar.complete();
    }
  }

  async edit({ source }: CreditCard, { name, is_primary, exp_month, exp_year }: CardChanges, context?: HttpContext): Promise<CreditCard> {
    // Spreading a falsy value adds no key, so { exp_month: 8, name: '' } gives { exp_month: 8 }.
    const details = { ...(exp_month && { exp_month }), ...(exp_year && { exp_year }), ...(name && { owner: splitName(name) }) };
    // Without any detail the length is 0 and the whole details key is left out.
    const changes = { is_default: is_primary, ...(Object.keys(details).length && { details }) };
    return this.creditCardService.fromSource(await this.sourceApi.editSource(source.id, changes, context));
  }

  async remove({ source }: CreditCard, context?: HttpContext): Promise<void> {
    await this.sourceApi.removeSource(source.id, context);
  }
}

/**
 * The first word is the first name and the rest is the last name: "Ann Mary Lee" gives "Ann" and
 * "Mary Lee", while "Ann" gives an empty last name.
 */
export function splitName(name: string): { first_name: string; last_name: string } {
  const [first_name = '', ...rest] = name.trim().split(' ');
  return { first_name, last_name: rest.join(' ') };
}
