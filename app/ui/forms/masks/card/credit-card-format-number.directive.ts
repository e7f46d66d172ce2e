/*
 * Groups a card number in blocks while it is typed, and publishes the scheme found after each
 * formatting.
 */
import { Directive } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { InputTarget } from '../input-target';
import { UNKNOWN_SCHEME, formatAsCardNumber } from './card-fields';

@Directive({ selector: '[creditCardFormatNumber]', exportAs: 'creditCardFormatNumber' })
export class CreditCardFormatNumberDirective {
  /**
   * Late subscribers get the latest scheme at once, "unknown" at first.
   */
  private readonly scheme = new BehaviorSubject(UNKNOWN_SCHEME);
  readonly resolvedScheme$ = this.scheme.asObservable();

  constructor() {
    formatAsCardNumber(new InputTarget(), (scheme) => this.scheme.next(scheme));
  }
}
