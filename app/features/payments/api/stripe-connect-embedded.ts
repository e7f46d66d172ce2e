/** What the second script of the payment provider puts on the page: components that show an account of ours as the provider has it. */
export interface StripeConnectComponents {
  init(options: StripeConnectOptions): { create(name: 'account-onboarding'): StripeConnectOnboarding };
}

export interface StripeConnectOptions {
  publishableKey: string;
  /** Called at once. Without a secret, nothing is shown. */
  fetchClientSecret: () => Promise<string | undefined>;
  appearance: StripeConnectAppearance;
}

export interface StripeConnectAppearance {
  overlays: 'drawer' | 'dialog';
  variables: Record<string, string>;
}

export interface StripeConnectOnboarding extends HTMLElement {
  /** The user has finished, or given up. */
  setOnExit(listener: () => void): void;
}

declare global {
  var StripeConnect: StripeConnectComponents | undefined;
}
