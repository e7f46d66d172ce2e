/*
 * Lets tests find a checkbox by its label and work it through its native input, as a user would.
 */
import { ComponentHarness, HarnessPredicate } from '@angular/cdk/testing';

export class ControlCheckboxHarness extends ComponentHarness {
  static readonly hostSelector = 'control-checkbox';

  private readonly box = this.locatorFor('input');
  /**
   * Optional because the paragraph is there only with an error: a plain `locatorFor` would throw
   * without it.
   */
  private readonly error = this.locatorForOptional('p');

  static with({ label }: { label?: string | RegExp } = {}): HarnessPredicate<ControlCheckboxHarness> {
    // Without a label every checkbox matches. A string has to equal the whole text, while a
    // regular expression may match part of it.
    return new HarnessPredicate(ControlCheckboxHarness, {}).addOption('label', label, (checkbox, text) =>
      HarnessPredicate.stringMatches(checkbox.getLabel(), text),
    );
  }

  async getLabel(): Promise<string> {
    return (await this.locatorFor('label')()).text();
  }

  async isChecked(): Promise<boolean> {
    // The property follows each click, which the attribute does not.
    return (await this.box()).getProperty('checked');
  }

  async isDisabled(): Promise<boolean> {
    return (await this.box()).getProperty('disabled');
  }

  async toggle(): Promise<void> {
    await (await this.box()).click();
  }

  /** The text under the box, if any. */
  async getError(): Promise<string | undefined> {
    return (await this.error())?.text();
  }
}
