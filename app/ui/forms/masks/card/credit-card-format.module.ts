/*
 * Bundles the three card directives so that a template gets them through one import; they are
 * standalone, so they are imported here and not declared.
 */
import { NgModule } from '@angular/core';
import { CreditCardFormatCvcDirective } from './credit-card-format-cvc.directive';
import { CreditCardFormatExpDirective } from './credit-card-format-exp.directive';
import { CreditCardFormatNumberDirective } from './credit-card-format-number.directive';

@NgModule({
  imports: [CreditCardFormatNumberDirective, CreditCardFormatExpDirective, CreditCardFormatCvcDirective],
  exports: [CreditCardFormatNumberDirective, CreditCardFormatExpDirective, CreditCardFormatCvcDirective],
})
export class CreditCardFormatModule {}
