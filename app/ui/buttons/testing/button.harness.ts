import { type BaseHarnessFilters, ComponentHarness, HarnessPredicate } from '@angular/cdk/testing';

/** A button, or a link, by the name that a user reads: its text, or the title of an icon. */
export class ButtonHarness extends ComponentHarness {
  static hostSelector = 'button, a';

  static with(filters: BaseHarnessFilters & { name?: string | RegExp }): HarnessPredicate<ButtonHarness> {
    return new HarnessPredicate(ButtonHarness, filters).addOption('name', filters.name, (button, name) =>
      HarnessPredicate.stringMatches(button.name(), name),
    );
  }

  async name(): Promise<string> {
    const host = await this.host();
    return (await host.text()).trim() || ((await host.getAttribute('aria-label')) ?? (await host.getAttribute('title')) ?? '');
  }

  async click(): Promise<void> {
    await (await this.host()).click();
  }

  async isDisabled(): Promise<boolean> {
    const host = await this.host();
    return (await host.getProperty<boolean>('disabled')) || (await host.getAttribute('aria-disabled')) === 'true';
  }
}
