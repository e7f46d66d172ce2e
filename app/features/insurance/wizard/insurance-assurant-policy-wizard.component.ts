/*
 * Confirms a purchase: it shows the new policy's card and leads back to the rental's page with the
 * insurance tab named in the query. The policy and the rental's id come from the parent, and
 * nothing is loaded here. After the first render the window goes to the top and the focus moves to
 * the heading, in that order, so that keyboard and screen reader users start at the news.
 */
import { ChangeDetectionStrategy, Component, type ElementRef, afterNextRender, input, viewChild } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { RentalRoute, RentalViewTab } from '@app/features/rentals/api/rental-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalInsuranceCardComponent } from '../shared/rental-insurance-card.component';

/** The policy that was bought just now. */
@Component({
  selector: 'insurance-assurant-policy-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ExplanationMessageComponent, RentalInsuranceCardComponent, RouterLinkDirective],
  template: `
    <i aria-hidden="true" class="ri-shield-check-line"></i>
    <h1 #heading tabindex="-1" data-test="purchased-insurance-title" i18n>You have successfully purchased Renters Insurance</h1>
    <p data-test="purchased-insurance-description" i18n>
      With this coverage your personal belongings are covered if they are damaged as a result of many named perils.
    </p>
    <rental-insurance-card [policy]="policy()" />
    <explanation-message data-test="purchased-insurance-info" i18n type="question">
      Your rental community or property manager will be informed of your coverage.
    </explanation-message>
    <a btn data-test="back-to-lease" i18n [queryParams]="{ tab }" [routerLink]="RentalRoute.View(rentalId())">Back to lease</a>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      max-width: 640px;
      margin: var(--space-6) auto;
      padding-inline: var(--space-4);
    }

    i {
      color: var(--brand);
      font-size: 48px;
      text-align: center;
    }

    h1,
    h1 + p {
      text-align: center;
    }

    a {
      justify-self: center;
    }
  `,
})
export class InsuranceAssurantPolicyWizardComponent {
  readonly rentalId = input.required<number | string>();
  readonly policy = input.required<RentalInsurance>();

  /**
   * The query is required, so reading it before the view exists throws. The callback in the
   * constructor reads it after rendering for this reason.
   */
  private readonly heading = viewChild.required<ElementRef<HTMLElement>>('heading');
  protected readonly RentalRoute = RentalRoute;
  /**
   * Goes into the link's query parameters under the name tab, because the template writes it in
   * shorthand. Renaming this field would rename the parameter too.
   */
  protected readonly tab = RentalViewTab.Insurance;

  constructor() {
    // The wizard has gone, and the button that was pressed with it.
    afterNextRender(() => {
      // Says instant outright, so a smooth scrolling set by the page's styles doesn't animate the
      // jump.
      window.scrollTo({ top: 0, behavior: 'instant' });
      // The heading can take the focus because of its tabindex of -1, which keeps it out of the
      // tab order. Without preventScroll the browser could scroll to the heading and undo the jump
      // to the top.
      this.heading().nativeElement.focus({ preventScroll: true });
    });
  }
}
