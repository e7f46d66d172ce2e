/*
 * Shows two radio cards, for the landlord and the applicant, and the price of the report below
 * them. The parent owns the form control and passes it in, so the choice lands directly in the
 * parent's form and nothing is emitted from here.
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
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ScreeningPayer } from '../api/screening-request';

/** The landlord or the applicant. */
@Component({
  selector: 'screening-payer',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    CurrencyFormatPipe,
    PicklineFormsModule,
  ],
  template: `
    <control-radio-group aria-labelledby="payment_responsible-title" name="payment_responsible" [formControl]="control()">
      @for (card of cards; track card.key) {
        <control-radio-card [attr.data-test]="card.key" [key]="card.key">
          <control-radio-card-icon [class]="card.icon" />
          <control-radio-card-title>{{ card.title }}</control-radio-card-title>
          <control-radio-card-description>{{ card.description }}</control-radio-card-description>
        </control-radio-card>
      }
    </control-radio-group>
    <p i18n>The report costs {{ price() | currencyFormat: 'USD' }}.</p>
  `,
  styles: `
    control-radio-group {
      display: grid;
      gap: var(--space-4);

      @media (min-width: 768px) {
        grid-template-columns: 1fr 1fr;
      }
    }

    p {
      margin: var(--space-4) 0 0;
      color: var(--muted);
      text-align: center;
    }
  `,
})
export class ScreeningPayerComponent {
  /**
   * Required: the template calls control() at once, and Angular throws when a required input is
   * read before it is set. Null means that nobody is chosen yet.
   */
  readonly control = input.required<FormControl<ScreeningPayer | null>>();
  /**
   * Stays undefined while the parent knows no price; the sentence about the cost is rendered all
   * the same, and the currency is fixed to USD.
   */
  readonly price = input<number>();

  /**
   * The keys are values of the enum that the control holds. They also serve as track key and
   * data-test, so each has to be unique.
   */
  protected readonly cards = [
    {
      key: ScreeningPayer.Landlord,
      icon: 'ri-home-4-line',
      title: $localize`I pay`,
      description: $localize`You are charged once the report is ready.`,
    },
    {
      key: ScreeningPayer.Tenant,
      icon: 'ri-user-line',
      title: $localize`The applicant pays`,
      description: $localize`They pay when they agree to the report.`,
    },
  ];
}
