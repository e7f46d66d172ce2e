/*
 * Shows the reporting of one rental and lets the user change its card, cancel it or start it. The
 * subscription is fetched whenever the rental changes, and what is drawn follows from the signals:
 * the loaded subscription comes first, then a placeholder or a failure while the lease says that
 * there is one, then the offer. A changed card leads to a new load, while a cancelled subscription
 * is cleared on the spot. The feature flag governs what is offered anew; an existing subscription
 * can still be changed or cancelled without it.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, signal } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { inBackground } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Lease } from '@app/features/leases/api/lease';
import { CreditCardShortPreviewComponent } from '@app/features/payments/pickers/credit-card-short-preview.component';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { CreditBureau } from '../api/credit-bureau';
import { creditBureauDisableStateI18n } from '../api/credit-bureau-labels';
import { CreditBureauFaqUrlConfig } from '../api/credit-bureau-links';
import { hasBackRent } from '../api/credit-bureau-rules';
import { CreditBureauApi, CreditBureauBackRentApi } from '../api/credit-bureau.api';
import { CreditBureauService } from '../api/credit-bureau.service';
import { CreditBureauActionService } from './credit-bureau-action.service';

/** On the page of a rental: what is reported of its rent, and what that costs. */
@Component({
  selector: 'credit-bureau-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CreditCardShortPreviewComponent,
    DateFormatPipe,
    LinkTextDirective,
    RouterLinkDirective,
    SupportSiteUrlDirective,
  ],
  template: `
    <h3 i18n>Rent reporting</h3>
    @if (subscription(); as own) {
      <p data-test="subscription">
        <ng-container i18n>Your rent payments are reported to the credit bureau each month.</ng-container>&ngsp;
        @if (own.back_rent_report_added_at; as added) {
          <ng-container i18n>Past payments were added on {{ added | dateFormat: 'date' }}.</ng-container>&ngsp;
        }
        <ng-container i18n>The next payment is on {{ own.next_payment_on | dateFormat: 'date' }}.</ng-container>
      </p>
      @if (own.meta.payment_method; as method) {
        <credit-card-short-preview [card]="method.card" />
      } @else {
        <p class="missing" i18n>The card was removed. Please choose another one, or your rent is not reported any more.</p>
      }
      @if (own.unpaid_months; as months) {
        <p class="missing" data-test="unpaid" i18n>
          {months, plural,
            =1 {The last month could not be paid, and is not reported yet.}
            other {The last {{ months }} months could not be paid, and are not reported yet.}
          }
          Please choose another card.
        </p>
      }
      <div class="actions">
        @if (isOffered() && canAddPast()) {
          <a btn-default data-test="add-back-rent" i18n size="sm" [routerLink]="wizardLink()">Report past payments</a>
        }
        <button btn-default data-test="change-card" i18n size="sm" type="button" (click)="change(own)">Change card</button>
        <button btn-default data-test="cancel-reporting" i18n size="sm" type="button" (click)="cancel(own)">Cancel reporting</button>
      </div>
    } @else if (isSubscribed()) {
      @if (hasFailed()) {
        <p i18n>Your rent reporting could not be loaded.</p>
        <div class="actions"><button btn-default i18n size="sm" type="button" (click)="load(rental())">Try again</button></div>
      } @else {
        <div aria-busy="true" class="skeleton-animation"></div>
      }
    } @else if (!isOffered()) {
      <p i18n>Your rent payments are no longer reported.</p>
    } @else {
      <p>
        <ng-container i18n>Have your rent payments reported to a credit bureau, and build your credit history with them.</ng-container
        >&ngsp;
        <a data-test="learn-more" i18n link-text [supportSiteUrl]="article">Learn more</a>
      </p>
      @if (disableState(); as state) {
        <p data-test="disable-state">{{ labels[state] }}</p>
      } @else {
        <div class="actions">
          <a btn-default data-test="enable" i18n size="sm" [routerLink]="wizardLink()">Enable rent reporting</a>
        </div>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }

    h3 {
      margin: 0;
      color: var(--ink);
      font-size: var(--text-md);
    }

    p {
      margin: 0;
    }

    .missing {
      color: var(--danger-ink);
    }

    .actions {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    .skeleton-animation {
      height: 72px;
      border-radius: var(--radius);
    }
  `,
  host: { 'data-test': 'rent-reporting-section' },
})
export class CreditBureauViewComponent {
  /**
   * A new lease object starts another load, even when it has the same id, because signals compare
   * objects by identity.
   */
  readonly rental = input.required<Lease>();

  private readonly actionService = inject(CreditBureauActionService);
  private readonly backRentApi = inject(CreditBureauBackRentApi);
  private readonly creditBureauApi = inject(CreditBureauApi);
  private readonly creditBureauService = inject(CreditBureauService);

  /**
   * Without the flag, a rental with no subscription gets the sentence that its payments are no
   * longer reported instead of the offer.
   */
  protected readonly isOffered = featureFlagSignal(FeatureFlagKey.CreditBureaus);
  protected readonly article = CreditBureauFaqUrlConfig.WHAT_IS;
  protected readonly labels = creditBureauDisableStateI18n;
  /**
   * Null while nothing has been loaded as well as when there is none; isSubscribed tells the two
   * apart for the template.
   */
  protected readonly subscription = signal<CreditBureau | null>(null);
  /**
   * Whether past months are left to report. The link for them also needs isOffered.
   */
  protected readonly canAddPast = signal(false);
  protected readonly hasFailed = signal(false);
  /**
   * Needed because the lease in the input is not fetched again after cancelling, and may still say
   * that it has a subscription.
   */
  private readonly isCancelled = signal(false);
  /**
   * Known from the lease alone, before any request has ended. That lets the placeholder appear at
   * once for a subscriber, and the offer for anybody else.
   */
  protected readonly isSubscribed = computed(() => !this.isCancelled() && this.creditBureauService.hasSubscription(this.rental()));
  protected readonly disableState = computed(() => this.creditBureauService.getDisabledState(this.rental()));
  /**
   * Carries the id of this rental, so the wizard does not have to ask for one.
   */
  protected readonly wizardLink = computed(() => RentalRoute.ViewCreditBureauWizard(this.rental().id));

  constructor() {
    // Reading the rental here is what makes the effect run again for another lease. Whatever load
    // reads after its first await is not tracked.
    effect(() => void this.load(this.rental()));
  }

  protected async load(rental: Lease): Promise<void> {
    // Takes away the failure message, so that a second try shows the placeholder again while it
    // runs.
    this.hasFailed.set(false);
    // The lease and the server decide again from here on; a cancellation made for an earlier
    // rental must not count for the next one.
    this.isCancelled.set(false);
    try {
      const subscription = await this.creditBureauApi.get(rental, inBackground());
      // The user may have moved on to another rental while the request ran. An answer for the
      // former one is dropped here, before it can replace the subscription on display.
      if (rental !== this.rental()) return;
      this.subscription.set(subscription);
      // Past payments can be added to an existing subscription, and just once: without one, or
      // with a date of addition, the periods need not be fetched.
      if (!subscription || subscription.back_rent_report_added_at) return this.canAddPast.set(false);
      const periods = await this.backRentApi.getPeriods(rental.id, inBackground());
      // The rule gets today's date as text, for example 2024-03-09.
      this.canAddPast.set(hasBackRent(periods, subscription, toDateTime().format('yyyy-MM-dd')));
    } catch {
      // Also reached when just the periods fail. The subscription is set by then and stays on
      // display, since the template looks at the failure only where it has no subscription.
      this.hasFailed.set(true);
    }
  }

  protected async change(subscription: CreditBureau): Promise<void> {
    // Loaded again because the new card may have paid for unpaid months and so changed more than
    // the card. A dialog closed without a change costs no request.
    if (await this.actionService.update(this.rental(), subscription)) await this.load(this.rental());
  }

  protected async cancel(subscription: CreditBureau): Promise<void> {
    // Anything but a confirmed cancellation leaves the view as it is.
    if (!(await this.actionService.disable(this.rental(), subscription))) return;
    // Both signals have to change: with just this one the template would fall to the branch of
    // isSubscribed, and show a placeholder for a load that nobody has started.
    this.subscription.set(null);
    this.isCancelled.set(true);
  }
}
