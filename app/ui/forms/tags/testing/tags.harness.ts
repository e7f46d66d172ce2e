import { ComponentHarness, TestKey } from '@angular/cdk/testing';

/** Every control that holds a list of typed texts. */
export class TagsHarness extends ComponentHarness {
  static readonly hostSelector = 'tag-input-email, tag-control-group';

  private readonly field = this.locatorFor('.pkl-input');
  private readonly chips = this.locatorForAll('chip-item');

  async tags(): Promise<string[]> {
    return Promise.all((await this.chips()).map((chip) => chip.text()));
  }

  /** Types in place of what is there, and presses Enter. */
  async add(text: string): Promise<void> {
    await this.type(text);
    await (await this.field()).sendKeys(TestKey.ENTER);
  }

  async type(text: string): Promise<void> {
    await (await this.locatorForOptional('button:not(.delete)')())?.click();
    const field = await this.field();
    await field.clear();
    await field.sendKeys(text);
    // In unit tests, neither this event nor the next one bubbles.
    await (await this.host()).dispatchEvent('input');
  }

  async paste(text: string): Promise<void> {
    await (await this.host()).dispatchEvent('paste', { clipboardData: { getData: () => text } as never });
  }

  async leave(): Promise<void> {
    await (await this.field()).blur();
  }

  async remove(tag: string): Promise<void> {
    await (await this.locatorFor(`[data-test="${tag}"] .delete`)()).click();
  }

  /** What is typed and no tag yet. */
  async text(): Promise<string | undefined> {
    return (await this.locatorForOptional('.pkl-input')())?.getProperty('value');
  }

  async errorText(): Promise<string | undefined> {
    return (await this.locatorForOptional('.pkl-error')())?.text();
  }
}
