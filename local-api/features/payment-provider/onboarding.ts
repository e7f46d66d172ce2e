import type { StripeConnectComponents, StripeConnectOnboarding } from '@app/features/payments/api/stripe-connect-embedded';

/** Puts the provider's components on the page, as its second script does. What is typed in their frame never comes to that page. */
export function install(source: string): void {
  const create = (secret: Promise<string | undefined>, variables: Record<string, string>): StripeConnectOnboarding => {
    const frame = document.createElement('iframe');
    frame.title = 'Details for the payment provider';
    frame.style.cssText = 'display: block; width: 100%; height: min(480px, 60vh); border: 0';
    frame.hidden = true;
    void secret.then((value) => {
      if (!value) return;
      frame.src = `${source}/${value}#${new URLSearchParams(variables).toString()}`;
      frame.hidden = false;
    });
    const setOnExit = (listener: () => void) =>
      window.addEventListener('message', ({ source: from, data }) => {
        if (from && from === frame.contentWindow && data === 'exit') listener();
      });
    return Object.assign(frame, { setOnExit });
  };

  const components: StripeConnectComponents = {
    init({ fetchClientSecret, appearance }) {
      const secret = fetchClientSecret();
      return { create: () => create(secret, appearance.variables) };
    },
  };
  Object.assign(window, { StripeConnect: components });
}
