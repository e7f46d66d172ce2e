/*
 * Tells in one section whether renters can apply online for a home, at what fee and with which
 * screening. Everything derives from the listing through computed signals: the fee and the
 * screening go both into the rows and into the one-line summary, so the two can't disagree. The
 * currency of the property decides with the fee whether a note on offline payment appears, and a
 * permission whether that note links to the payment settings. Editing opens a modal, whose result
 * goes back through the action to the section around it, which reloads on true.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CountryHelper } from '@app/core/model/country.helper';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { PaymentGatewayService } from '@app/features/payments/api/payment-gateway.service';
import { SettingsPaymentRoute } from '@app/features/payments/api/settings-payment-route';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { editAction } from '@app/ui/patterns/actions/common-actions';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { Listing } from '../api/listing';
import { ListingViewSectionComponent } from './listing-view-section.component';

/** On which terms renters apply for the home. */
@Component({
  selector: 'listing-view-application-online',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, ListingViewSectionComponent, PanelMainPlaceholderComponent, PanelPieceDirective, RouterLinkDirective],
  template: `
    <listing-view-section heading="Online applications" i18n-heading icon="ri-file-user-line" [actions]="actions()" [summary]="summary()">
      @if (listing().enable_receive_online) {
        <panel-main-list>
          <panel-main-item>
            <ng-container i18n>Application fee</ng-container> <panel-main-item-text data-test="fee">{{ fee() }}</panel-main-item-text>
          </panel-main-item>
          @if (screening(); as screening) {
            <panel-main-item>
              <ng-container i18n>Screening</ng-container> <panel-main-item-text data-test="screening">{{ screening }}</panel-main-item-text>
            </panel-main-item>
          }
        </panel-main-list>
        @if (isPaidOffline()) {
          <p data-test="fee-payment">
            <ng-container i18n
              >Application fees can be paid offline only, since your account takes no online payments in {{ currency() }} yet.</ng-container
            >
            @if (maySetUp()) {
              &ngsp;<a i18n link [routerLink]="paymentsLink">Set up online payments</a>
            }
          </p>
        }
      } @else {
        <panel-main-placeholder data-test="offline">{{ offline }}</panel-main-placeholder>
      }
    </listing-view-section>
  `,
  styles: `
    :host {
      display: block;
    }

    p {
      margin-top: var(--space-3);
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class ListingViewApplicationOnlineComponent {
  readonly listing = input.required<Listing>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly paymentGatewayService = inject(PaymentGatewayService);

  /**
   * Both the placeholder and the summary show this text, so the two stay alike.
   */
  protected readonly offline = $localize`Renters can’t apply online`;
  protected readonly actions = computed(() => [
    editAction({
      type: 'edit-application-settings',
      right: { section: PermissionSection.Listings, action: PermissionAction.Edit },
      // Reads the listing at the click rather than when the action is built, so the modal starts
      // from the current one.
      run: () => this.edit(),
    }),
  ]);
  /**
   * Three states: null leaves the fee to the settings of the account, true shows the amount of
   * this listing, false shows that there is none.
   */
  protected readonly fee = computed(() => {
    const { fee_enabled, fee_amount, property } = this.listing();
    // Has to come before the next line: null is falsy, so a listing that follows the settings
    // would otherwise read as one without a fee.
    if (fee_enabled === null) return $localize`As in your settings`;
    return fee_enabled ? this.currencyService.getAmount(fee_amount, property?.currency) : $localize`None`;
  });
  protected readonly currency = computed(() => this.listing().property?.currency);
  /**
   * True when a fee may be due in a currency that the payment gateway doesn't offer. Comparing
   * with false lets null through, as the settings may ask for a fee. With fee_enabled null and an
   * unavailable currency the note shows; with fee_enabled false, or while the currency is unknown,
   * it doesn't.
   */
  protected readonly isPaidOffline = computed(() => {
    const currency = this.currency();
    return this.listing().fee_enabled !== false && !!currency && !this.paymentGatewayService.isCurrencyAvailable(currency);
  });
  protected readonly maySetUp = permissionSignal({ section: PermissionSection.Payments, action: PermissionAction.Edit });
  protected readonly paymentsLink = SettingsPaymentRoute.List;
  /**
   * Null outside the USA, which drops both the row and its part of the summary. Inside, a package
   * is named when screening is required and a type is set; required without a type reads as not
   * required.
   */
  protected readonly screening = computed(() => {
    const { property, screening_required, screening_package_type: type } = this.listing();
    if (!CountryHelper.isUSA(property?.country)) return null;
    return screening_required && type ? screeningPackageI18n[type] : $localize`Not required`;
  });
  protected readonly summary = computed(() => {
    // Fee and screening can still hold values while online applications are off, so they are left
    // out here just as in the template.
    if (!this.listing().enable_receive_online) return this.offline;
    // A null screening falls out in the filter, so no stray comma remains: a home abroad without a
    // fee gives "Fee: None", one in the USA "Fee: None, Screening: Not required".
    return [$localize`Fee: ${this.fee()}:fee:`, this.screening() && $localize`Screening: ${this.screening()}:report:`]
      .filter(Boolean)
      .join(', ');
  });

  /**
   * Hands over the promise of the modal class, so its code is imported at the click. The boolean
   * must be passed on, as the section reloads the page on true alone.
   */
  private edit(): Promise<boolean> {
    return this.dialogAction.run(
      import('../applications/listing-application-settings-modal.component').then((file) => file.ListingApplicationSettingsModalComponent),
      this.listing(),
    );
  }
}
