/*
 * Shows the way to connect a bank as a radio group with a single card. The value that the control
 * already holds picks the card, and the card's key equals that value, so it appears chosen without
 * a click. Instant gets the card for bank credentials, and any other value falls to the manual
 * one.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { StripeConnectWizardBankType as BankType } from './stripe-connect-wizard-step';

/** The way in which the first bank is connected: the organization offers one of them. */
@Component({
  selector: 'stripe-connect-wizard-bank',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    PicklineFormsModule,
  ],
  template: `
    <control-radio-group aria-labelledby="bank_account-title" name="scenarioType" [formControl]="type()">
      @if (type().value === BankType.Instant) {
        <control-radio-card data-test="instant" [key]="BankType.Instant">
          <control-radio-card-icon class="ri-flashlight-line" />
          <control-radio-card-title i18n>Instant</control-radio-card-title>
          <control-radio-card-description i18n
            >Quickly set up your bank account using your bank credentials.</control-radio-card-description
          >
        </control-radio-card>
      } @else {
        <control-radio-card data-test="manual" [key]="BankType.Manual">
          <control-radio-card-icon class="ri-bank-line" />
          <control-radio-card-title i18n>Manually</control-radio-card-title>
          <control-radio-card-description i18n>Connect using a bank account and routing number.</control-radio-card-description>
        </control-radio-card>
      }
    </control-radio-group>
  `,
})
export class StripeConnectWizardBankComponent {
  /**
   * The control needs its value before the first render. The template reads value as a plain
   * property, not a signal, so under OnPush a later setValue() alone need not swap the card.
   * Changing it would not change what is opened either: addBank() in the wizard goes by the
   * draft's isInstant.
   */
  readonly type = input.required<FormControl<BankType>>();

  /**
   * The enum is an import, which the template can't see unless the class holds it.
   */
  protected readonly BankType = BankType;
}
