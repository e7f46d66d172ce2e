/*
 * Shows an offer to enable rent reporting while the service finds at least one of the given leases
 * available for it. The button leads to the wizard unless all leases share the same disable state;
 * then it is greyed out, with the label of that state as its tooltip. States are tried one after
 * another, and one counts only when every lease has it. With two leases, one held back and one
 * not, no state fits both, so the link stays usable for the second.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Lease } from '@app/features/leases/api/lease';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import { CreditBureauDisableState } from '../api/credit-bureau';
import { creditBureauDisableStateI18n } from '../api/credit-bureau-labels';
import { CreditBureauFaqUrlConfig, CreditBureauRoute } from '../api/credit-bureau-links';
import { CreditBureauService } from '../api/credit-bureau.service';

/** Offers rent reporting on the first page, as long as there is a lease without it. */
@Component({
  selector: 'credit-bureau-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, BtnDefaultDirective, LinkTextDirective, RouterLinkDirective, SupportSiteUrlDirective, TooltipWrapperComponent],
  template: `
    @if (isOffered()) {
      <section data-test="rent-reporting-widget">
        <h2 data-test="rent-reporting-title" i18n>Rent reporting</h2>
        <p data-test="rent-reporting-description">
          <ng-container i18n>
            Start reporting your ongoing payments on a month-to-month basis, beginning with the next rent cycle or report up to 24 months of
            your rental history and strengthen your credit profile.
          </ng-container>
          <a data-test="learn-more" i18n link-text [supportSiteUrl]="article">Learn more</a>
        </p>
        <badge color="primary" data-test="free-ach-badge" i18n>Free ACH transfers included</badge>
        @if (disableState(); as state) {
          <ng-template #held><button btn-default disabled i18n size="sm" type="button">Enable</button></ng-template>
          <tooltip-wrapper [templateRef]="held" [tooltip]="labels[state]" />
        } @else {
          <a btn-default data-test="rent-reporting-button" i18n size="sm" [routerLink]="wizardLink">Enable</a>
        }
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      gap: var(--space-3);
      justify-items: start;
      padding: var(--space-4);
      border-top: 1px solid var(--line);
    }

    h2 {
      margin: 0;
      font-size: var(--text-md);
    }

    p {
      margin: 0;
      font-size: var(--text-sm);
    }
  `,
})
export class CreditBureauBannerComponent {
  /**
   * Both computed values below depend on it, so a new list redraws the offer and its button. The
   * list is only read, never changed.
   */
  readonly rentals = input.required<readonly Lease[]>();

  private readonly creditBureauService = inject(CreditBureauService);
  protected readonly article = CreditBureauFaqUrlConfig.WHAT_IS;
  /**
   * Indexed by the state that was found, and read just in the branch where there is one.
   */
  protected readonly labels = creditBureauDisableStateI18n;
  /**
   * Leads to the wizard without naming a rental, since the banner speaks for several leases at
   * once.
   */
  protected readonly wizardLink = CreditBureauRoute.Wizard;
  /**
   * Decides about the whole section: with a count of 0 nothing is drawn, not even the greyed
   * button, whatever disableState says.
   */
  protected readonly isOffered = computed(() => this.creditBureauService.getRentalsWithAvailableCreditBureau(this.rentals()).length > 0);
  /** That of all rentals. */
  protected readonly disableState = computed(() =>
    Object.values(CreditBureauDisableState).find((state) =>
      this.rentals().every((rental) => this.creditBureauService.getDisabledState(rental) === state),
    ),
  );
}
