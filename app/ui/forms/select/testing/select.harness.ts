/*
 * Drives the select in tests through its field and its list of options. The field belongs to the
 * host, but the options are looked up from the document root, so they are found wherever the list
 * is drawn. Both choose() and options() open the list, read the rows into a map by label, and
 * close it again.
 */
import { type TestElement, TestKey } from '@angular/cdk/testing';
import { type FieldFilters, FieldHarness, fieldPredicate } from '../../controls/testing/field.harness';

export class SelectHarness extends FieldHarness {
  static readonly hostSelector: string = 'pickline-select';

  private readonly page = this.documentRootLocatorFactory();

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(SelectHarness, filters);
  }

  /** Chooses the options with these labels, without their second lines. In a multiple select, chosen ones are given up. */
  async choose(...labels: string[]): Promise<void> {
    for (const label of labels) {
      await this.open();
      // The map is read afresh after a search, since the rows drawn before it may be gone.
      if (!(await this.drawn()).has(label)) {
        // A long list draws the rows in sight alone.
        await this.search(label);
      }
      const options = await this.drawn();
      const option = options.get(label);
      if (!option) {
        throw new Error(`There is no option "${label}" among: ${[...options.keys()].join(', ')}`);
      }
      await option.click();
    }
    await this.close();
  }

  /** The labels in the list; of a long one the first 50. */
  async options(): Promise<string[]> {
    await this.open();
    const labels = [...(await this.drawn()).keys()];
    await this.close();
    return labels;
  }

  async search(text: string): Promise<void> {
    await (await this.field()).setInputValue(text);
    // Setting the value alone fires no event, so the control would not notice the text.
    await (await this.field()).dispatchEvent('input');
  }

  async clear(): Promise<void> {
    await (await this.locatorFor('[data-test=clear]')()).click();
  }

  async open(): Promise<void> {
    if (!(await this.isOpen())) {
      await (await this.field()).click();
    }
  }

  async close(): Promise<void> {
    if (await this.isOpen()) {
      // Escape is sent only to an open list; otherwise it might reach something around the select.
      await (await this.field()).sendKeys(TestKey.ESCAPE);
    }
  }

  async isOpen(): Promise<boolean> {
    return (await (await this.field()).getAttribute('aria-expanded')) === 'true';
  }

  private async drawn(): Promise<Map<string, TestElement>> {
    const options = await this.page.locatorForAll('[role=option]')();
    // Of two options with the same label, the map keeps the later one.
    return new Map(await Promise.all(options.map(async (option) => [await option.text({ exclude: 'small' }), option] as const)));
  }
}
