/*
 * Loads the saved cards once, in the constructor, and lets the user choose between one of them and
 * a newly typed card. Three signals steer the view: the loaded cards, the options left after
 * filtering, and the chosen infoType. Until the list arrives a placeholder stands in for the card
 * fields. A parent calls payBy, which hands its callback either the saved card's id or the token
 * made by the embedded card field.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, model, signal, viewChild } from '@angular/core';
import { FormControl } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { CreditCard } from '../api/credit-card';
import { CreditCardStrategy } from '../api/credit-card-strategy';
import { CreditCardService } from '../api/credit-card.service';
import { PaymentInfoType } from '../api/payment-info-type';
import { CardTokenFieldComponent } from './card-token-field.component';

/**
 * One of the saved cards, or another one, pays for something beside invoices.
 *
 *     const subscription = await this.cards().payBy((payment_method_id) => this.api.enable({ ...answers, payment_method_id }));
 */
@Component({
  selector: 'credit-card-option',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardTokenFieldComponent, ControlRadioGroupComponent, ControlRadioPointComponent, PicklineFormsModule],
  template: `
    @if (options().length) {
      <control-radio-group
        aria-label="Card"
        i18n-aria-label
        name="infoType"
        [ngModel]="infoType()"
        [ngModelOptions]="{ standalone: true }"
        (ngModelChange)="infoType.set($event)"
      >
        <control-radio-point data-test="saved-card" [key]="PaymentInfoType.Saved"
          ><ng-container i18n>Pay with a saved card</ng-container></control-radio-point
        >
        <control-radio-point data-test="new-card" [key]="PaymentInfoType.Enter"
          ><ng-container i18n>Enter a new card</ng-container></control-radio-point
        >
      </control-radio-group>
    }
    @if (isSaved()) {
      <pickline-select
        data-test="card"
        i18n-label
        label="Card"
        name="payment_method_id"
        validationField
        [formControl]="card"
        [options]="options()"
      />
    } @else if (cards()) {
      <card-token-field />
    } @else {
      <div aria-busy="true" class="skeleton-animation"></div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    .skeleton-animation {
      height: 72px;
      border-radius: var(--radius);
    }
  `,
})
export class CreditCardOptionComponent {
  /**
   * Starts at Enter and is switched to Saved here once a usable card is found, which a parent with
   * a two-way binding gets to see.
   */
  readonly infoType = model(PaymentInfoType.Enter);
  /** By the provider's ids. */
  readonly omitCards = input<readonly string[]>([]);

  private readonly creditCardService = inject(CreditCardService);
  /**
   * Undefined while the list is loading or a saved card is chosen, because the template renders
   * the field in neither case.
   */
  private readonly typed = viewChild(CardTokenFieldComponent);
  /**
   * Undefined means still loading, and an empty list means there is nothing to offer, also after a
   * failed request.
   */
  protected readonly cards = signal<readonly CreditCard[] | undefined>(undefined);
  protected readonly PaymentInfoType = PaymentInfoType;
  protected readonly card = new FormControl<string | null>(null);
  /**
   * Expired and omitted cards drop out: of three cards, one expired and one in omitCards, a single
   * option remains.
   */
  protected readonly options = computed(() =>
    (this.cards() ?? [])
      .filter(({ id, is_expired }) => !is_expired && !this.omitCards().includes(id))
      .map((card) => ({
        key: card.id,
        value: `${this.creditCardService.getCardBrandName(card.brand)} •••• ${card.last4}, ${this.creditCardService.getExpiration(card)}`,
      })),
  );
  /**
   * The length check matters when omitCards later removes the last option: infoType may still be
   * Saved, yet the card fields must appear.
   */
  protected readonly isSaved = computed(() => this.infoType() === PaymentInfoType.Saved && this.options().length > 0);

  constructor() {
    inject(CreditCardStrategy)
      .getList(inBackground())
      .then((cards) => {
        // Sorts a copy, primary first: a primary other against a plain one gives 1 - 0 = 1, which
        // moves the primary ahead. Cards that tie keep their order.
        this.cards.set([...cards].sort((one, other) => Number(other.is_primary) - Number(one.is_primary)));
        // Must come after cards.set, since options is computed from that signal. The first option
        // may be another card than the primary one, if that is expired or omitted.
        const [first] = this.options();
        this.card.setValue(first?.key ?? null);
        if (first) this.infoType.set(PaymentInfoType.Saved);
      })
      // A card can be typed all the same.
      .catch(() => this.cards.set([]));
  }

  /**
   * A saved card's id goes straight to the callback. Otherwise the card field must be on screen,
   * so the list has to have arrived or failed first; that field also keeps its token for a second
   * try.
   */
  async payBy<Answer>(send: (method: string) => Promise<Answer>): Promise<Answer> {
    return this.isSaved() ? send(this.card.value!) : this.typed()!.payBy(send);
  }
}
