import type { PaymentIntentStatus } from './payment-intent-status';

/** What the script of the payment provider puts on the page: the few calls that we need of it. */
export interface StripeClient {
  /** Of one form. */
  elements(): { create(type: 'card', options: StripeCardOptions): StripeCardElement };
  createPaymentMethod(data: StripeCardData): Promise<StripeResult<{ paymentMethod: StripePaymentMethod }>>;
  /** Asks for a second factor over the page, where the card's bank wants one. */
  confirmCardSetup(clientSecret: string): Promise<StripeResult<{ setupIntent: StripeIntent }>>;
  confirmCardPayment(clientSecret: string): Promise<StripeResult<{ paymentIntent: StripeIntent }>>;
  /** The numbers go to the provider alone. */
  confirmUsBankAccountSetup(clientSecret: string, data: StripeBankData): Promise<StripeSetup>;
  /** Opens a window of the provider's own, in which the payer signs in at the bank. */
  collectBankAccountForSetup(options: StripeCollectOptions): Promise<StripeSetup>;
  /** Tells what the provider has deposited. */
  verifyMicrodepositsForSetup(clientSecret: string, data: StripeDeposits): Promise<StripeSetup>;
  /** Opens a window in which somebody proves who they are. What comes of it, the API host learns later. */
  verifyIdentity(clientSecret: string): Promise<StripeIdentity>;
}

export interface StripeIdentity {
  /** It has ended without anything to look at. */
  error?: { code?: string; message?: string };
}

type StripeSetup = StripeResult<{ setupIntent: StripeIntent }>;

/** The same for a publishable key: in a browser by the script alone, inside the phone apps with the help of the phone. */
export interface StripeCalls {
  getClient(key: string): Promise<StripeClient>;
  createPaymentMethod(
    key: string,
    ...data: Parameters<StripeClient['createPaymentMethod']>
  ): ReturnType<StripeClient['createPaymentMethod']>;
  confirmCardSetup(key: string, clientSecret: string): ReturnType<StripeClient['confirmCardSetup']>;
  confirmCardPayment(key: string, clientSecret: string): ReturnType<StripeClient['confirmCardPayment']>;
  confirmUsBankAccountSetup(key: string, clientSecret: string, data: StripeBankData): Promise<StripeSetup>;
  collectBankAccountForSetup(key: string, options: StripeCollectOptions): Promise<StripeSetup>;
  verifyMicrodepositsForSetup(key: string, clientSecret: string, data: StripeDeposits): Promise<StripeSetup>;
  verifyIdentity(key: string, clientSecret: string): Promise<StripeIdentity>;
}

export type StripeConstructor = new (publishableKey: string) => StripeClient;

/** What was asked for, or why it can't be. */
export type StripeResult<Answer> =
  | (Answer & { error?: undefined })
  | {
      /** With the intent, where the refusal has changed it. */
      error: { message?: string; setup_intent?: StripeIntent };
    };

/** The fields of a card, in a frame of the provider's own: no number comes to this page. */
export interface StripeCardElement {
  mount(container: HTMLElement): void;
  /** No style of ours sees that. */
  on(event: 'focus' | 'blur', handler: () => void): void;
}

export interface StripeCardOptions {
  hidePostalCode: boolean;
  style: {
    base: { color: string; fontFamily: string; fontSmoothing: string; fontSize: string; placeholderColor: string };
    invalid: { color: string; iconColor: string };
  };
}

/** As plain fields of ours give it. */
export interface CreditCardElements {
  number: string;
  exp_month: number;
  exp_year: number;
  cvc: string;
}

export interface StripeCardData {
  type: 'card';
  card: StripeCardElement | CreditCardElements;
  billing_details: { name: string };
}

export interface StripeBankData {
  payment_method: {
    us_bank_account: { routing_number: string; account_number: string; account_holder_type: 'individual' | 'company' };
    billing_details: { name: string };
  };
}

export interface StripeCollectOptions {
  clientSecret: string;
  params: { payment_method_type: 'us_bank_account'; payment_method_data: { billing_details: { name: string } } };
}

/** In cents; or the code of a single deposit. */
export interface StripeDeposits {
  amounts: number[];
  descriptor_code?: string;
}

export interface StripePaymentMethod {
  id: string;
  card: { brand: string; last4: string; exp_month: number; exp_year: number; funding: string };
}

export interface StripeIntent {
  id: string;
  status: `${PaymentIntentStatus}`;
}
