/*
 * Wires the sign-in step of a modal: two buttons leave for the login pages, a third skips them and
 * uncovers the form. The way out carries the page's address and the modal's id in the query.
 */
import { AuthState } from '../kit/auth-state';
import { websiteStore } from '../kit/website-store';

/** Before a form, visitors may sign in: afterwards they are here again, with the form open. */
export class LoginPrompt {
  static initLoginWithSocial(modalId: string): void {
    LoginPrompt.lead(modalId, '.login-with-social', 'login');
  }

  static initLoginWithEmail(modalId: string): void {
    LoginPrompt.lead(modalId, '.login-with-email', 'login/form');
  }

  static initLoginSkip(modalId: string): void {
    const modal = document.getElementById(modalId);
    const [login, form] = ['.modal-login', '.modal-form'].map((name) => modal?.querySelector<HTMLElement>(name));
    if (!modal || !login || !form) return;
    const showForm = (isForm: boolean) => {
      login.hidden = isForm;
      form.hidden = !isForm;
    };
    showForm(AuthState.isAuthorized());
    if (AuthState.isAuthorized()) return;
    modal.querySelector('.login-skip')?.addEventListener('click', () => {
      showForm(true);
      form.querySelector<HTMLElement>('select, input:not([type=hidden])')?.focus();
    });
    // Closing brings the login step back for the next opening. Visitors who are signed in have
    // returned above, or closing would hide their form.
    for (const button of modal.querySelectorAll('.modal-close')) button.addEventListener('click', () => showForm(false));
  }

  private static lead(modalId: string, button: string, path: string): void {
    document
      .getElementById(modalId)
      ?.querySelector(button)
      ?.addEventListener('click', () => {
        // The fragment is cut off, and encoding keeps the page's own ? and & from mixing with the
        // query of the login address.
        const address = encodeURIComponent(location.href.split('#')[0]!);
        location.assign(`${websiteStore.get('appConfig').home_url}${path}?website_href=${address}&website_modal=${modalId}`);
      });
  }
}
