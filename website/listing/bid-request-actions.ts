/*
 * Binds the hire, ignore and message actions of a bid request. Hiring and ignoring share init,
 * which sends a PUT, shows a notice and then moves on to the work order in the application. A
 * message goes through WebsiteForm and stays on the page. In all three the request's id comes from
 * the dialog's data and becomes part of the path.
 */
import { HttpService } from '../kit/http.service';
import { NotifyService } from '../kit/notify.service';
import { WebsiteForm } from '../kit/website-form';
import { websiteStore } from '../kit/website-store';

export class WebsiteBidApiConfig {
  static readonly MESSAGE = (token: string) => `/web/bids/requests/${token}/messages`;
  static readonly HIRE = (token: string) => `/web/bids/requests/${token}/hire`;
  static readonly IGNORE = (token: string) => `/web/bids/requests/${token}/ignore`;
}

/** Until the next page comes: whoever isn't signed in reads there nothing of what has been done. */
const READ = 2000;

/** A landlord answers a service pro. Afterwards the request is at hand in the application. */
export class BidRequestActions {
  static initHireRequest(): void {
    BidRequestActions.init('hire', WebsiteBidApiConfig.HIRE, 'Service Pro has been hired successfully');
  }

  static initIgnoreRequest(): void {
    BidRequestActions.init('ignore', WebsiteBidApiConfig.IGNORE, 'The request has been ignored successfully');
  }

  static initMessage(): void {
    const token = document.forms.namedItem('bidMessageForm')?.closest<HTMLElement>('.l-modal')?.dataset['requestId'];
    // Without an id there is no path to send to, so the form is left unbound.
    if (!token) return;
    new WebsiteForm({
      name: 'bidMessageForm',
      path: WebsiteBidApiConfig.MESSAGE(token),
      successMessage: 'Your message has been sent. You find the answer in your account.',
      fields: ['message'],
    });
  }

  private static init(kind: string, path: (token: string) => string, done: string): void {
    // The ids follow from the kind: for "hire" they are `hire-modal` and `hire-button`. A page
    // with the button must have the dialog too, since the click reads the ids from it.
    const modal = document.getElementById(`${kind}-modal`);
    const button = document.getElementById(`${kind}-button`) as HTMLButtonElement | null;
    button?.addEventListener('click', async () => {
      const { requestId = '', workorderId } = modal!.dataset;
      // Released only after a refusal. After a success it stays disabled during the wait, so the
      // request can't be sent again before the page changes.
      button.disabled = true;
      const { message } = await HttpService.put(path(requestId), {});
      if (message) {
        button.disabled = false;
        return NotifyService.error(message);
      }
      NotifyService.success(done);
      // Waits 2000 milliseconds, so the notice can be read before the page is left.
      setTimeout(() => location.assign(`${websiteStore.get('appConfig').home_url}maintenance/${workorderId}/view`), READ);
    });
  }
}
