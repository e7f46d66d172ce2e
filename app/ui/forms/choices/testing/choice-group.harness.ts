/*
 * Lets tests find a group of choices, click one by its label and read back which are chosen or
 * disabled. Inputs and labels are located separately and matched by position, which relies on each
 * wrapper holding one of both.
 */
import { type BaseHarnessFilters, ComponentHarness, HarnessPredicate, type TestElement } from '@angular/cdk/testing';

/** Every group of choices, whatever its choices look like. */
export class ChoiceGroupHarness extends ComponentHarness {
  static readonly hostSelector = 'control-radio-group, control-checkbox-group';

  private readonly inputs = this.locatorForAll('.control-choice-item-wrapper > input');
  private readonly labels = this.locatorForAll('.control-choice-item-wrapper > label');

  static with(filters: BaseHarnessFilters & { name?: string } = {}) {
    // Compares the name attribute of the host element, not the input of the component.
    return new HarnessPredicate(ChoiceGroupHarness, filters).addOption(
      'name',
      filters.name,
      async (harness, name) => (await (await harness.host()).getAttribute('name')) === name,
    );
  }

  /** Clicks the choice whose label begins with this text, as users do: on the label. */
  async choose(label: string): Promise<void> {
    for (const element of await this.labels()) {
      // The first match wins: with "Small box" before "Small", asking for "Small" clicks the box.
      if ((await element.text()).startsWith(label)) {
        return element.click();
      }
    }
    throw new Error(`There is no choice "${label}".`);
  }

  async chosen(): Promise<string[]> {
    return this.textsOf((input) => input.getProperty('checked'));
  }

  async disabled(): Promise<string[]> {
    return this.textsOf((input) => input.getProperty('disabled'));
  }

  async errorText(): Promise<string | undefined> {
    // Undefined when no error is drawn, which differs from an empty message.
    return (await this.locatorForOptional('.pkl-error')())?.text();
  }

  private async textsOf(isWanted: (input: TestElement) => Promise<boolean>): Promise<string[]> {
    const [inputs, labels] = [await this.inputs(), await this.labels()];
    // Answers come in the order of the inputs, so index 2 here belongs to label 2.
    const wanted = await Promise.all(inputs.map(isWanted));
    return Promise.all(labels.filter((_, index) => wanted[index]).map((label) => label.text()));
  }
}
