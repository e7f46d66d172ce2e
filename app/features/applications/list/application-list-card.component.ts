/*
 * Works out what a renter can do next about one application: continue a draft, view what was
 * submitted, go on with a screening report or pay the fee. Everything is computed from the item
 * input, so a newly loaded record updates the whole card. The fee is split into an online and an
 * offline case, and payFee serves the online one by way of the checkout.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UrlService } from '@app/core/router/url.service';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { TenantScreeningRoute } from '@app/features/screening/api/tenant-screening-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import type { Application } from '../api/application';
import { ApplicationFeeService } from '../api/application-fee.service';
import { renterApplicationEStatus } from '../api/application-labels';
import { ApplicationRoute } from '../api/application-route';
import { ApplicationStatusHelper } from '../api/application-status';
import { ApplicationMessageButtonComponent } from './application-message-button.component';
import { RenterApplicationActionMenuComponent } from './renter-application-action-menu.component';

/** One of a renter’s applications, with the next thing to do. */
@Component({
  selector: 'application-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationMessageButtonComponent,
    AvatarUrlPipe,
    BtnDefaultDirective,
    CurrencyFormatPipe,
    EStatusComponent,
    LinkDirective,
    DateFormatPipe,
    PropertyNamePipe,
    RenterApplicationActionMenuComponent,
    RouterLinkDirective,
  ],
  templateUrl: './application-list-card.component.html',
  styleUrl: './application-list-card.component.css',
})
export class ApplicationListCardComponent {
  readonly item = input.required<Application>();

  private readonly applicationFeeService = inject(ApplicationFeeService);
  private readonly checkoutService = inject(CheckoutService);
  private readonly urlService = inject(UrlService);

  /**
   * A template reaches only the members of its component, so imported constants such as this one
   * and the photo size are kept as fields.
   */
  protected readonly statuses = renterApplicationEStatus;
  protected readonly photoSize = ImageSize.Preview;
  /**
   * Also decides where the card links to, and is one half of isLeftAlone.
   */
  protected readonly isDraft = computed(() => ApplicationStatusHelper.isDraft(this.item().status));
  /** Whoever has invited them to apply together was turned down meanwhile. */
  protected readonly isLeftAlone = computed(() => this.isDraft() && !this.item().rules.update.allowed);
  /**
   * Picks the route first and then calls it with the id, so a draft opens for editing and any
   * other status opens the view.
   */
  protected readonly link = computed(() => (this.isDraft() ? ApplicationRoute.Edit : ApplicationRoute.View)(this.item().id));
  /**
   * The unit's own picture goes first, and the property's stands in where the unit or its picture
   * is missing. With neither, this is null or undefined.
   */
  protected readonly photo = computed(() => this.item().unit?.avatar ?? this.item().property?.avatar);
  /** The landlord waits for the applicant's part of a report. */
  protected readonly screeningLink = computed(() => TenantScreeningRoute.Waiting(this.item().screenings));
  /**
   * True only if a fee is due and the fee service allows online payment for this landlord in the
   * property's currency.
   */
  protected readonly shouldPayFeeOnline = computed(() => {
    const { landlord_id, meta, property } = this.item();
    return !!meta.should_pay_fee && this.applicationFeeService.isOnlineFeeEnabled(landlord_id, property?.currency ?? '');
  });
  /**
   * Never true together with the online case. A fee that is due gives online true and offline
   * false, or the reverse, depending on the landlord, and without a fee both are false.
   */
  protected readonly shouldPayFeeOffline = computed(() => !!this.item().meta.should_pay_fee && !this.shouldPayFeeOnline());

  protected async payFee(): Promise<void> {
    // The checkout is given the id as a number, so an id of '12' becomes 12.
    const product = { key: PaymentProduct.ApplicationFee, item_id: Number(this.item().id) };
    // The renter is led on only after the checkout gives a truthy result. Otherwise they stay on
    // the list.
    if (await this.checkoutService.checkoutProduct({ product })) this.urlService.url(this.link());
  }
}
