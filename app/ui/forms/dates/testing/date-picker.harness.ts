import { type FieldFilters, FieldHarness, fieldPredicate } from '../../controls/testing/field.harness';

/** Every field that holds one date. */
export class DatePickerHarness extends FieldHarness {
  static readonly hostSelector = 'pickline-date-picker, pickline-date-time-picker';

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(DatePickerHarness, filters);
  }

  /** Types a date, in the way that the account writes it, and leaves the field. */
  async setDate(text: string): Promise<void> {
    const field = await this.field();
    await field.setInputValue(text);
    await field.dispatchEvent('input');
    await field.blur();
  }

  async clear(): Promise<void> {
    await (await this.locatorFor('[data-test=clear]')()).click();
  }
}
