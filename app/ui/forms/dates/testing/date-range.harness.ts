import { TestKey } from '@angular/cdk/testing';
import { type FieldFilters, FieldHarness, fieldPredicate } from '../../controls/testing/field.harness';

/** The field of both ends, which a range control shows for "Custom date range". */
export class DateRangeHarness extends FieldHarness {
  static readonly hostSelector = 'pickline-date-range';

  private readonly page = this.documentRootLocatorFactory();

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(DateRangeHarness, filters);
  }

  /** Clicks days of the month that the calendar opens with, such as "March 5, 2024". */
  async choose(...days: string[]): Promise<void> {
    await (await this.field()).click();
    for (const day of days) await (await this.page.locatorFor(`.mat-calendar-body-cell[aria-label="${day}"]`)()).click();
  }

  async close(): Promise<void> {
    await (await this.field()).sendKeys(TestKey.ESCAPE);
  }
}
