/*
 * Turns the names of payment methods into sorted options for select fields, and narrows them to
 * those for forms, online payments or checks. Each narrower list filters the full one, so all keep
 * its order.
 */
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CHECKS_METHODS, FORM_METHODS, ONLINE_METHODS, PaymentMethod, isRequiredMethodDetails } from '../api/payment-method';
import { paymentMethodI18n } from '../api/payment-method-labels';

type Option = SelectOption<PaymentMethod>;

/** Ways to pay, by their names. "Other" is the last. */
export class PaymentMethodHelper {
  static getMethodOptions(): Option[] {
    // Object keys are strings, while the methods are numbers; without the conversion neither the
    // comparison below nor `includes` would match.
    const options = Object.entries(paymentMethodI18n).map(([key, value]): Option => ({ key: Number(key), value }));
    const isOther = ({ key }: Option) => Number(key === PaymentMethod.Other);
    // For "Other" against another method the first part gives 1 - 0 = 1, which puts it last;
    // otherwise it is 0 and the names decide.
    return options.sort((one, other) => isOther(one) - isOther(other) || one.value.localeCompare(other.value));
  }

  /**
   * The predicates are declared further down, which works because they are looked up when this is
   * called, not when the class is set up.
   */
  static readonly getFormMethodOptions = () => PaymentMethodHelper.getMethodOptions().filter(({ key }) => this.isFormMethod(key));
  static readonly getOnlineMethodOptions = () => PaymentMethodHelper.getMethodOptions().filter(({ key }) => this.isOnlineMethod(key));
  static readonly getChecksMethodOptions = () => PaymentMethodHelper.getMethodOptions().filter(({ key }) => this.isCheckMethod(key));

  static readonly isFormMethod = (method: PaymentMethod) => FORM_METHODS.includes(method);
  static readonly isOnlineMethod = (method: PaymentMethod) => ONLINE_METHODS.includes(method);
  static readonly isCheckMethod = (method: PaymentMethod) => CHECKS_METHODS.includes(method);
  static readonly isRequiredMethodDetails = isRequiredMethodDetails;
}
