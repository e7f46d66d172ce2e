/*
 * Lets tests find a switch by its label, read its state and click it. All of it goes through the
 * elements inside the host, as a user would.
 */
import { type BaseHarnessFilters, ComponentHarness, HarnessPredicate } from '@angular/cdk/testing';

export class SwitchHarness extends ComponentHarness {
  static readonly hostSelector = 'pickline-switch';

  private readonly box = this.locatorFor('input');

  static with(filters: BaseHarnessFilters & { label?: string } = {}) {
    return new HarnessPredicate(SwitchHarness, filters).addOption(
      'label',
      filters.label,
      async (harness, label) => (await harness.label()) === label,
    );
  }

  async label(): Promise<string> {
    return (await this.locatorFor('label')()).text();
  }

  async isOn(): Promise<boolean> {
    return (await this.box()).getProperty('checked');
  }

  /**
   * The result depends on the state before, so a test that needs a certain one asks `isOn()`
   * first.
   */
  async toggle(): Promise<void> {
    await (await this.box()).click();
  }
}
