/*
 * Shows a switch that is on and cannot be turned, with an explanation beside it, unless a saved
 * card is chosen. In that case the host has no elements left and hides itself, so it leaves no gap
 * in the grid around it; the comment nodes that Angular leaves behind do not count for :empty.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { PaymentInfoType } from '@app/features/payments/api/payment-info-type';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** Says that a new card is kept: next month it pays again. */
@Component({
  selector: 'subscription-save-card-switch',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, TooltipDirective],
  template: `
    @if (infoType() !== PaymentInfoType.Saved) {
      <pickline-switch data-test="save-card" i18n [formControl]="saved">Save card</pickline-switch>
      <i class="ri-information-line" role="img" tabindex="0" [attr.aria-label]="text" [tooltip]="text"></i>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: start;

      &:empty {
        display: none;
      }
    }
  `,
})
export class SubscriptionSaveCardSwitchComponent {
  readonly infoType = input.required<PaymentInfoType>();

  /**
   * Makes the enum known to the template, which compares against it.
   */
  protected readonly PaymentInfoType = PaymentInfoType;
  /**
   * Disabled, and read by nobody: it informs and does not decide what is sent.
   */
  protected readonly saved = new FormControl({ value: true, disabled: true });
  protected readonly text = $localize`Your card will be automatically saved as the Primary payment method for subscription payments.`;
}
