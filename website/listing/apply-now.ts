/*
 * Leads visitors to the sign-up pages of the application, with the listing's id in the query. In
 * the dialog they go on with a social account or an email address, and the id is that of the
 * dialog; the buttons among the contacts carry their own.
 */
import { websiteStore } from '../kit/website-store';

/** Hands whoever wants the home over to the application, where an account is opened first. */
export class ApplyNow {
  static initApplyNow(): void {
    const modal = document.getElementById('apply-now-modal');
    if (!modal) return;
    const id = modal.dataset['listingId'];
    document.getElementById('continue-with-social-media')?.addEventListener('click', () => go(`signup?role=tenant&apply_listing_id=${id}`));
    document.forms.namedItem('applyNowForm')?.addEventListener('submit', (event) => {
      event.preventDefault();
      const { value } = document.getElementById('continue-with-email-input') as HTMLInputElement;
      // Encoded because a plus sign in a query is commonly read as a space: "a+b" goes out as
      // "a%2Bb".
      go(`signup/form?role=tenant&apply_listing_id=${id}&email=${encodeURIComponent(value)}`);
    });
  }

  static initRequestApply(): void {
    for (const button of document.querySelectorAll<HTMLElement>('.listing-contacts .request-apply')) {
      button.addEventListener('click', () => go(`signup/form?role=tenant&apply_listing_id=${button.dataset['listingId']}`));
    }
  }
}

/**
 * Paths come without a leading slash, as home_url ends with one.
 */
const go = (path: string): void => location.assign(websiteStore.get('appConfig').home_url + path);
