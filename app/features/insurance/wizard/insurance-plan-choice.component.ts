/*
 * Offers the payment plans of a quote as radio cards and writes the chosen one to the parent's
 * control. Prices and the summary of the cover are derived from the quote, so a new quote redraws
 * the cards without further calls. The choice is read back from the control to show a note on that
 * plan. View encapsulation is off, which makes the styles global: they are nested under the
 * component's own tag to keep them from reaching other cards.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { paymentPlanI18n, paymentPlanNoteI18n } from '../api/insurance-labels';
import { AssurantPaymentType, type InsuranceQuote, planOf } from '../api/insurance-quote';

/** In how many payments a policy can be paid, and what it covers. */
@Component({
  selector: 'insurance-plan-choice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The cards draw what they are filled with.
  encapsulation: ViewEncapsulation.None,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    CurrencyFormatPipe,
    ExplanationMessageComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <control-radio-group aria-label="Payment option" i18n-aria-label name="numberOfPayments" validationField [formControl]="control()">
      @for (plan of plans(); track plan.type) {
        <control-radio-card [attr.data-test]="plan.test" [key]="plan.type">
          <control-radio-card-title>{{ plan.title }}</control-radio-card-title>
          <control-radio-card-description>
            <span class="price">
              {{ plan.price | currencyFormat: 'USD' }}
              @if (plan.type === AssurantPaymentType.Annual) {
                <small i18n>/ yr (a year)</small>
              } @else {
                <small i18n>today</small>
              }
            </span>
            @switch (plan.type) {
              @case (AssurantPaymentType.FourPay) {
                <span class="line" i18n>1 down payment today: {{ plan.first | currencyFormat: 'USD' }}</span>
                <span class="line" i18n>3 payments (60 days apart): {{ plan.installment | currencyFormat: 'USD' }}</span>
              }
              @case (AssurantPaymentType.Monthly) {
                <span class="line" i18n>10 monthly payments: {{ plan.installment | currencyFormat: 'USD' }}</span>
              }
            }
            @if (plan.type !== AssurantPaymentType.Annual) {
              <span class="line" i18n>{{ plan.year | currencyFormat: 'USD' }} a year</span>
            }
            <span class="cover">{{ cover() }}</span>
          </control-radio-card-description>
        </control-radio-card>
      }
    </control-radio-group>
    @if (note(); as text) {
      <explanation-message data-test="plan-note" type="question">{{ text }}</explanation-message>
    }
  `,
  styles: `
    insurance-plan-choice {
      /* The prices stand in one line. */
      control-radio-card > .control-choice-item-wrapper > label {
        align-items: start;
      }

      .price {
        display: block;
        margin-block: var(--space-1);
        color: var(--ink);
        font-size: 20px;
        font-weight: 620;
      }

      .price small {
        color: var(--muted);
        font-weight: 400;
      }

      .line {
        display: block;
      }

      .cover {
        display: block;
        margin-top: var(--space-2);
        padding-top: var(--space-2);
        border-top: 1px solid var(--line);
      }

      explanation-message {
        margin-top: var(--space-4);
      }
    }
  `,
})
export class InsurancePlanChoiceComponent {
  /**
   * Holds the plan's type, or null while nothing is chosen. The cards use the same type as their
   * key, which is how the group knows the chosen one.
   */
  readonly control = input.required<FormControl<AssurantPaymentType | null>>();
  readonly quote = input.required<InsuranceQuote>();

  private readonly currencyService = inject(CurrencyService);
  protected readonly AssurantPaymentType = AssurantPaymentType;
  /**
   * The first package is the one that counts, for the plans and for the cover alike. The quote
   * must have at least one: the exclamation mark satisfies the type checker and checks nothing at
   * run time.
   */
  protected readonly package = computed(() => this.quote().quotedetails.packages[0]!);
  protected readonly plans = computed(() =>
    this.package().paymentSchedules.schedules.map((schedule) => {
      // The number of payments doubles as the plan's type. It is the key for the card, its title,
      // its note and the template's tracking, so two schedules of one package must not share it.
      const type = schedule.numberOfPayments;
      const plan = planOf(schedule);
      // The named fields follow the spread and win over any of the same name in the plan. The
      // price in large type is the first payment, which the template marks as today's, or as the
      // year's for the annual plan. The other plans show the sum for a year in a line of its own.
      return { ...plan, type, test: tests[type], title: paymentPlanI18n[type], price: plan.first };
    }),
  );
  /**
   * Depends on the quote and not on a plan, so all cards carry the same text.
   */
  protected readonly cover = computed(() => {
    const { coveragePersonalProperty, coverageLiability, coverageSewerBackup, deductible } = this.package();
    // Drops the cents when there are none: an amount formatted as $500.00 becomes $500, while
    // $250.50 stays as it is.
    const money = (amount: string) => this.currencyService.getAmount(amount, Currency.USA).replace('.00', '');
    // The order here is the order on the card. For sewer backup and flood just the exact value 'Y'
    // counts as covered, and anything else reads as not covered. The flood flag comes from the
    // quote itself, the rest from the package.
    const texts = [
      $localize`${money(coveragePersonalProperty)} personal property`,
      $localize`${money(coverageLiability)} liability`,
      $localize`${money(deductible)} deductible`,
      coverageSewerBackup === 'Y' ? $localize`sewer backup covered` : $localize`no sewer backup`,
      this.quote().floodIncluded === 'Y' ? $localize`flood covered` : $localize`no flood`,
    ];
    return texts.join(', ');
  });
  /**
   * Passed as a function, since the control is a required input and can't be read yet when this
   * field is set up.
   */
  private readonly chosen = controlValueSignal(() => this.control());
  protected readonly note = computed(() => {
    const type = this.chosen();
    // With no choice yet this gives null, and the template then draws no message. The same goes
    // for a plan that has no text.
    return type && paymentPlanNoteI18n[type];
  });
}

/**
 * Values for the data-test attributes of the cards, so tests that look for them depend on this
 * wording. The constant stands below the class, which works because it is read when the plans are
 * computed, after the module has run. Reading it while the class is being defined, as in a static
 * field, would throw. A new payment type needs an entry here.
 */
const tests = { [AssurantPaymentType.Annual]: 'annual', [AssurantPaymentType.FourPay]: '4-pay', [AssurantPaymentType.Monthly]: 'monthly' };
