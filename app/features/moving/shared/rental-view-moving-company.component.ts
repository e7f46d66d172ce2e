/*
 * Invites a tenant to ask for moving quotes, with a short text, a link to a help article and a
 * link to the request page. It does not check whether the offer applies to the rental; whoever
 * places it has to decide that, for instance with MovingOfferService.isOffered.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';

/** On the page of a rental into which somebody moves. */
@Component({
  selector: 'rental-view-moving-company',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, LinkTextDirective, RouterLinkDirective, SupportSiteUrlDirective],
  template: `
    <h3 i18n>Moving companies</h3>
    <p>
      <ng-container i18n>
        Get Free, No Obligations Quotes Today. The movers will provide you with free moving estimates to compare.
      </ng-container>
      <a i18n link-text [supportSiteUrl]="article">Learn more</a>
    </p>
    <a btn-default data-test="get-free-quote" i18n size="sm" [routerLink]="link()">Get a free quote</a>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      justify-items: start;
    }

    h3 {
      margin: 0;
      color: var(--ink);
      font-size: var(--text-md);
    }

    p {
      margin: 0;
    }
  `,
})
export class RentalViewMovingCompanyComponent {
  /** Of the rental. */
  readonly id = input.required<number | string>();

  /**
   * Only a path; the supportSiteUrl directive receives it.
   */
  protected readonly article = '/faq/question/333';
  /**
   * Computed from the id, so the link follows when the same instance is given another rental.
   */
  protected readonly link = computed(() => RentalRoute.PaidService(this.id()));
}
