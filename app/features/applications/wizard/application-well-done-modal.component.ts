/*
 * Tells renters that their application went through and leads them to what is still open. The
 * application comes in as the modal's data, and the fields work out from it once whether a fee is
 * due, whether it can be paid online and whether a report is waiting. The template picks its
 * sentences and buttons from these values; paying closes the modal and hands over to the checkout.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { TenantScreeningRoute } from '@app/features/screening/api/tenant-screening-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { Application } from '../api/application';
import { ApplicationFeeService } from '../api/application-fee.service';
import { ApplicationRoute } from '../api/application-route';

/** Handed in is not done, as long as the fee waits. */
@Component({
  selector: 'application-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CurrencyFormatPipe, ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    @let fee = application.fee_amount | currencyFormat: application.property?.currency;
    <well-done-modal data-test="application-well-done">
      <well-done-description data-test="description">
        <ng-container i18n>The application has been submitted successfully.</ng-container>
        @if (isDue) {
          &ngsp;<ng-container i18n>{{ application.landlord.name }} looks at it once the fee of {{ fee }} is paid.</ng-container>
        }
        @if (report) {
          &ngsp;<ng-container i18n>{{ application.landlord.name }} also asks for a screening report about you.</ng-container>
        }
      </well-done-description>
      <well-done-actions>
        @if (isPaidOnline) {
          <button btn data-test="pay-fee" i18n type="button" (click)="pay()">Pay {{ fee }}</button>
          @if (report) {
            <a data-test="continue-screening" i18n modalClose wellDoneLink [routerLink]="report">Continue with the report</a>
          }
        } @else if (report) {
          <a btn data-test="continue-screening" i18n modalClose [routerLink]="report">Continue with the report</a>
        }
        <a data-test="go-to-list" i18n modalClose wellDoneLink [routerLink]="list">Back to list</a>
      </well-done-actions>
    </well-done-modal>
  `,
})
export class ApplicationWellDoneModalComponent extends ModalBase<Application> {
  private readonly checkoutService = inject(CheckoutService);
  /**
   * Has to stay above the fields that follow, which read it while they are initialised.
   */
  protected readonly application = this.modalRef.data;
  protected readonly isDue = this.application.meta.should_pay_fee;
  /**
   * Covers the case where a fee is due but cannot be paid online: the text still names the fee,
   * while the pay button is left out. Injecting inside the expression works because field
   * initialisers run in an injection context; the service is not asked for when nothing is due.
   */
  protected readonly isPaidOnline =
    this.isDue && inject(ApplicationFeeService).isOnlineFeeEnabled(this.application.landlord_id, this.application.property?.currency ?? '');
  /**
   * A falsy result drops both the sentence about the report and its link. With one, the link is
   * the main button unless the fee can be paid here, in which case paying comes first.
   */
  protected readonly report = TenantScreeningRoute.Waiting(this.application.screenings);
  protected readonly list = ApplicationRoute.List;

  /** The page below hears of the payment. */
  protected pay(): void {
    // Closes first, so that the checkout does not open on top of this modal.
    this.modalRef.close();
    // The result is deliberately not awaited, since this modal is already closed by then. The id
    // is converted because the checkout takes a number.
    void this.checkoutService.checkoutProduct({ product: { key: PaymentProduct.ApplicationFee, item_id: Number(this.application.id) } });
  }
}
