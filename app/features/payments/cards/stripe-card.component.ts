/*
 * Mounts the provider's card field into a box of its own and hands the resulting element to the
 * parent through the card model. load fetches the client, creates the element in the box, follows
 * its focus to draw the ring, and publishes it last. A failure on the way leaves card as it was
 * and shows a message whose button runs load again.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  afterNextRender,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { StripeCardElement } from '../api/stripe-client';
import { StripeCardElementService } from '../api/stripe-card-element.service';
import { StripeSdkService } from '../api/stripe-sdk.service';

/** The payment provider's fields for a card, looking like one of ours. */
@Component({
  selector: 'stripe-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  template: `
    <div class="pkl-field required">
      <span class="pkl-label" i18n>Card</span>
      <div #box class="pkl-box" [class.focused]="hasFocus()"></div>
      @if (hasFailed()) {
        <p class="pkl-error" role="alert">
          <ng-container i18n>The payment provider doesn't answer.</ng-container>
          <button i18n link type="button" (click)="load()">Try again</button>
        </p>
      }
    </div>
  `,
  styles: `
    .pkl-box {
      height: var(--pkl-height);

      &.focused {
        box-shadow:
          inset 0 0 0 2px var(--pkl-focus),
          var(--pkl-focus-ring);
      }
    }
  `,
  host: { class: 'pkl-form pkl-keystead' },
})
export class StripeCardComponent {
  readonly stripePublicKey = input.required<string>();
  /** There once something can be typed. */
  readonly card = model<StripeCardElement>();

  private readonly stripeCardElementService = inject(StripeCardElementService);
  private readonly stripeSdkService = inject(StripeSdkService);
  private readonly box = viewChild.required<ElementRef<HTMLElement>>('box');
  protected readonly hasFocus = signal(false);
  protected readonly hasFailed = signal(false);

  constructor() {
    // The box exists only after the first render, and this callback runs in the browser alone,
    // where the provider's field can be mounted.
    afterNextRender(() => this.load());
  }

  protected async load(): Promise<void> {
    this.hasFailed.set(false);
    try {
      const client = await this.stripeSdkService.getClient(this.stripePublicKey());
      const card = this.stripeCardElementService.initCardElement(client, this.box().nativeElement);
      // The field sits in a frame of the provider, so CSS can't see the focus inside it and these
      // events have to drive the class.
      card.on('focus', () => this.hasFocus.set(true));
      card.on('blur', () => this.hasFocus.set(false));
      // Comes last, because a card that is set tells the parent it can be used.
      this.card.set(card);
    } catch {
      this.hasFailed.set(true);
    }
  }
}
