import { ChangeDetectionStrategy, Component, effect, inject, signal } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { OutsideRefusal, isRefused } from '@app/core/http/error-body';
import { UserService } from '@app/core/user/user.service';
import { StripeApi } from '../api/stripe.api';
import type { StripeCardElement } from '../api/stripe-client';
import { StripeCardComponent } from '../cards/stripe-card.component';

/**
 * The fields of a card that pays for something beside invoices. Who sells it gets the provider's token, and nobody the number.
 *
 *     const policy = await this.card().payBy((credit_card) => this.api.purchase(id, { ...answers, credit_card }));
 */
@Component({
  selector: 'card-token-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StripeCardComponent],
  template: `<stripe-card [stripePublicKey]="stripeKey" [(card)]="card" />`,
})
export class CardTokenFieldComponent {
  private readonly stripeApi = inject(StripeApi);
  private readonly userService = inject(UserService);
  protected readonly stripeKey = inject(AppConfigService).stripeKey ?? '';
  protected readonly card = signal<StripeCardElement | undefined>(undefined);
  private token?: string;

  constructor() {
    // Another card may be typed.
    effect(() => this.card()?.on('focus', () => (this.token = undefined)));
  }

  /** The token stays the same until there is an answer: by another one, a second try would be a second purchase. */
  async payBy<Answer>(send: (token: string) => Promise<Answer>): Promise<Answer> {
    this.token ??= await this.createToken();
    try {
      const answer = await send(this.token);
      this.token = undefined;
      return answer;
    } catch (error) {
      if (isRefused(error)) this.token = undefined;
      throw error;
    }
  }

  private async createToken(): Promise<string> {
    const card = this.card();
    if (!card) throw new OutsideRefusal($localize`The card can be typed in a moment.`);
    const { id } = await this.stripeApi.createPaymentMethod(this.stripeKey, card, this.userService.user().name ?? '');
    return id;
  }
}
