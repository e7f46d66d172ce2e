/*
 * Puts the management fee into a sentence for the first rent invoice and for those that follow.
 * Both fees pass through `textOf`, which gives an empty text for a fee that comes to nothing. The
 * template picks its wording by which of the two texts is filled, and shows nothing at all when
 * both are empty.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FeeBasis } from '@app/core/model/fee-basis';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { type LeaseManagementFee, getManagementFee } from '../../api/management-fee';

/** What the owner is charged, and when. */
@Component({
  selector: 'lease-management-fee-explanation, [leaseManagementFeeExplanation]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent],
  template: `
    @let first = textOf(fromFirstRent());
    @let going = textOf(fromGoingRent());
    @if (first || going) {
      <explanation-message data-test="management-fee-explanation">
        @if (first && going) {
          <ng-container i18n
            >{{ first }} of management fee will be posted along with the first rent recurring invoice and then {{ going }} will be posting
            automatically along with scheduled rent recurring invoices.</ng-container
          >
        } @else if (first) {
          <ng-container i18n>{{ first }} of management fee will be posted along with the first rent recurring invoice.</ng-container>
        } @else {
          <ng-container i18n>{{ going }} of management fee will be posted along with the second rent recurring invoice.</ng-container>
        }
      </explanation-message>
    }
  `,
})
export class LeaseManagementFeeExplanationComponent {
  /** Of the rent. */
  readonly amount = input.required<number>();
  readonly currency = input.required<string>();
  readonly fromFirstRent = input.required<LeaseManagementFee>();
  readonly fromGoingRent = input.required<LeaseManagementFee>();

  private readonly currencyService = inject(CurrencyService);

  /** Nothing while it isn't charged. */
  protected textOf(fee: LeaseManagementFee): string {
    // Both fees are worked out from the same rent, so a new `amount` changes both texts.
    const sum = getManagementFee(fee, this.amount());
    // Zero has to end as an empty text, since a formatted zero would be truthy and bring up the
    // message.
    if (!sum) return '';
    const text = this.currencyService.getAmount(sum, this.currency());
    // A fee taken from the rent also names its percentage: a sum of 150 from a fee of 10 reads as
    // the formatted 150, then "(10% of rent payment)". Other fees show the sum alone. The words
    // between colons name the placeholders for translators and aren't shown.
    return fee.amount_type === FeeBasis.Rent ? $localize`${text}:sum: (${fee.amount}:percent:% of rent payment)` : text;
  }
}
