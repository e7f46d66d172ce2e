import { type FieldFilters, FieldHarness, fieldPredicate } from '../../controls/testing/field.harness';

export class PhoneHarness extends FieldHarness {
  static readonly hostSelector = 'pickline-phone';

  private readonly mark = this.locatorFor('[data-test=country]');

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(PhoneHarness, filters);
  }

  /** Types in place of the old number, and leaves the field. */
  async setValue(phone: string): Promise<void> {
    const field = await this.field();
    await field.clear();
    if (phone) {
      await field.sendKeys(phone);
    }
    await field.blur();
  }

  /** The code beside the flag; empty while the number tells no country. */
  async country(): Promise<string> {
    return (await this.mark()).text();
  }
}
