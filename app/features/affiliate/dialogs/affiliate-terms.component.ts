/*
 * Shows the affiliate terms in a bordered box that scrolls once its text is higher than 200px,
 * with a line below it that leads to support. The box has a tabindex so that it takes focus and
 * can be scrolled from the keyboard. The support line stands outside the box and stays in view
 * however far the terms are scrolled.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';

/** What whoever takes part agrees to. */
@Component({
  selector: 'affiliate-terms-condition-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, RouterLinkDirective],
  template: `
    <div tabindex="0">
      <p i18n>You may recommend {{ title }} to people whom you know, by e-mail or with your own link.</p>
      <p i18n>
        For everybody who signs up through you, and then pays or is paid online, you get a reward. Rewards stand on your balance in US
        dollars, and can be withdrawn once it has reached the smallest amount.
      </p>
      <p i18n>
        You may not sign up yourself or your own team, send e-mails to people who don’t expect them, or pretend to speak for {{ title }}.
        Whoever does loses the right to take part, and to rewards that were earned in this way.
      </p>
      <p i18n>Taxes and the fees of your payment account are yours.</p>
    </div>
    <p>
      <ng-container i18n>For more information about our Affiliate Program, please feel free to contact our</ng-container>&ngsp;
      <a i18n link routerLink="/support">Customer Support</a>
    </p>
  `,
  styles: `
    div {
      overflow-y: auto;
      max-height: 200px;
      margin-bottom: var(--space-4);
      padding: 10px;
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }

    p {
      margin-bottom: var(--space-3);
    }
  `,
})
export class AffiliateTermsComponent {
  /**
   * Read once, when the component is created: window.company has to be set before that, and a
   * later change of it isn't shown.
   */
  protected readonly title = window.company.title;
}
