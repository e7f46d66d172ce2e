/*
 * Creates Stripe's card field with a fixed look and mounts it in the container that the caller
 * provides.
 */
import { Injectable } from '@angular/core';
import type { StripeCardElement, StripeCardOptions, StripeClient } from './stripe-client';

/**
 * Colours and fonts are spelled out, since the stylesheets of the page don't reach into the
 * provider's frame.
 */
const OPTIONS: StripeCardOptions = {
  hidePostalCode: true,
  style: {
    base: {
      color: '#102a43',
      fontFamily: '-apple-system, BlinkMacSystemFont, sans-serif',
      fontSmoothing: 'antialiased',
      fontSize: '16px',
      placeholderColor: 'rgba(0, 0, 0, 0.5)',
    },
    invalid: { color: '#d64545', iconColor: '#d64545' },
  },
};

@Injectable({ providedIn: 'root' })
export class StripeCardElementService {
  initCardElement(client: StripeClient, container: HTMLElement): StripeCardElement {
    // Each call makes a new element; the caller keeps it, to listen to its focus or to pass it to
    // `createPaymentMethod`.
    const card = client.elements().create('card', OPTIONS);
    card.mount(container);
    return card;
  }
}
