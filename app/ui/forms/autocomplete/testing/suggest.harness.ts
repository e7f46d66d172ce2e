import { TestKey } from '@angular/cdk/testing';
import { FieldHarness } from '../../controls/testing/field.harness';

/** A field that suggests while one types. */
export abstract class SuggestHarness extends FieldHarness {
  protected abstract readonly itemSelector: string;

  /** Types in place of the old text, and waits until the search has started. */
  async type(text: string): Promise<void> {
    const field = await this.field();
    await field.clear();
    await field.sendKeys(text);
    await this.waitForTasksOutsideAngular();
  }

  async suggestions(): Promise<string[]> {
    const items = await this.documentRootLocatorFactory().locatorForAll(this.itemSelector)();
    return Promise.all(items.map((item) => item.text()));
  }

  /** By keyboard. */
  async choose(position: number): Promise<void> {
    const keys = Array.from({ length: position + 1 }, () => TestKey.DOWN_ARROW);
    await (await this.field()).sendKeys(...keys, TestKey.ENTER);
  }

  async leave(): Promise<void> {
    await (await this.field()).blur();
  }
}
