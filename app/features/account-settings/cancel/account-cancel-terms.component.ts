/*
 * Shows the note on the data that stays behind once an account is closed, with a second paragraph
 * for accounts that were verified through Stripe. That choice is a computed value over `master()`
 * of the user service, while the brand name is read once. The component takes no input and sends
 * nothing.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { VerificationType } from '@app/features/verification/api/verification-type';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';

/** What the service keeps all the same. */
@Component({
  selector: 'account-cancel-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExternalHrefDirective, LinkTextDirective],
  template: `
    <p i18n>
      Please note that {{ brand }} is legally required or entitled to retain some types of data, such as transaction history. This is done
      in line with applicable laws for tax, accounting, and fraud prevention purposes.
    </p>
    @if (isVerifiedByStripe()) {
      <p data-test="explanation-description" i18n>
        We use Stripe for identity document verification. Stripe retains a copy of all the data provided as part of a verification. You may
        also have consented to allow Stripe to use your data to improve their technology. You can delete your information from Stripe's
        servers or revoke your consent by visiting
        <a externalHref="https://support.stripe.com" link-text>support.stripe.com.</a>
      </p>
    }
  `,
  styles: `
    :host {
      grid-column: 1 / -1;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    p + p {
      margin-top: var(--space-3);
    }
  `,
})
export class AccountCancelTermsComponent {
  private readonly userService = inject(UserService);
  /**
   * Taken from the global `window.company` as the component is made, so that has to be set by
   * then. A later change to it doesn't show here.
   */
  protected readonly brand = window.company.title;
  protected readonly isVerifiedByStripe = computed(() => {
    // Without a verification, be it null or undefined, `?.` gives undefined for the type. That
    // isn't StripeVerification, so the paragraph stays out.
    const verification = this.userService.master().verification as { type?: string } | null | undefined;
    return verification?.type === VerificationType.StripeVerification;
  });
}
