import { TestKey } from '@angular/cdk/testing';
import { type FieldFilters, FieldHarness, fieldPredicate } from '../../controls/testing/field.harness';

/** The field that searches addresses. */
export class GeoHarness extends FieldHarness {
  static readonly hostSelector = 'geo';

  private readonly items = this.documentRootLocatorFactory().locatorForAll('geo-item');

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(GeoHarness, filters);
  }

  /** Types in place of the old text, and waits until the search has started. */
  async type(text: string): Promise<void> {
    const field = await this.field();
    await field.clear();
    await field.sendKeys(text);
    await this.waitForTasksOutsideAngular();
  }

  async suggestions(): Promise<string[]> {
    return Promise.all((await this.items()).map((item) => item.text()));
  }

  /** By keyboard. */
  async choose(position: number): Promise<void> {
    const keys = Array.from({ length: position + 1 }, () => TestKey.DOWN_ARROW);
    await (await this.field()).sendKeys(...keys, TestKey.ENTER);
  }
}
