import { type FieldFilters, FieldHarness, fieldPredicate } from './field.harness';

/** Every field in which one types: text, textarea, number, amount, password and area. */
export class InputHarness extends FieldHarness {
  static readonly hostSelector =
    'pickline-input, pickline-textarea, pickline-number, pickline-amount, pickline-password, pickline-measurement';

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(InputHarness, filters);
  }

  /** Types in place of the old text, and leaves the field. */
  async setValue(value: string): Promise<void> {
    const field = await this.field();
    await field.clear();
    if (value) {
      await field.sendKeys(value);
    }
    await field.blur();
  }
}
