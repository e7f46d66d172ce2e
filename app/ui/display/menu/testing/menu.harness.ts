/*
 * Lets tests use a menu by the words a user sees. A menu is found by its trigger, while its
 * entries are looked up in the whole document, because the open panel lies in an overlay outside
 * the host element. Reading or choosing entries opens the menu first if it is closed. Whether it
 * is open is read from the trigger's aria-expanded, so these steps need a menu that has a trigger.
 */
import { type BaseHarnessFilters, ComponentHarness, HarnessPredicate, type TestElement, TestKey } from '@angular/cdk/testing';

export interface MenuFilters extends BaseHarnessFilters {
  /** What its trigger says, or has as its title. */
  trigger?: string | RegExp;
}

export class MenuHarness extends ComponentHarness {
  static readonly hostSelector = 'menu';

  private readonly page = this.documentRootLocatorFactory();
  private readonly trigger = this.locatorFor('.menu-trigger-item');

  /**
   * A string has to match the whole text of the trigger, a regular expression may match a part.
   * Without a trigger filter every menu fits.
   */
  static with(filters: MenuFilters = {}): HarnessPredicate<MenuHarness> {
    return new HarnessPredicate(MenuHarness, filters).addOption('trigger', filters.trigger, (menu, wanted) =>
      HarnessPredicate.stringMatches(menu.getTriggerText(), wanted),
    );
  }

  /**
   * A missing or disabled entry throws, as a click without effect would only show up later in the
   * test. The menu isn't closed here: some stay open after a choice.
   */
  async choose(label: string): Promise<void> {
    await this.open();
    const entries = await this.drawn();
    const entry = entries.get(label);
    if (!entry) throw new Error(`There is no entry "${label}" among: ${[...entries.keys()].join(', ')}`);
    if (await isDisabled(entry)) throw new Error(`The entry "${label}" is disabled.`);
    await entry.click();
  }

  /** The labels of its entries, or of those alone that can be chosen. */
  async entries({ isEnabled = false } = {}): Promise<string[]> {
    await this.open();
    const labels = [];
    for (const [label, entry] of await this.drawn()) {
      if (!isEnabled || !(await isDisabled(entry))) labels.push(label);
    }
    // Leaves the menu closed, even if it was open before the call.
    await this.close();
    return labels;
  }

  async open(): Promise<void> {
    if (!(await this.isOpen())) await (await this.trigger()).click();
  }

  /**
   * Escape goes to the panel, for the overlay listens to the keys there.
   */
  async close(): Promise<void> {
    if (await this.isOpen()) await (await this.page.locatorFor('.menu-content')()).sendKeys(TestKey.ESCAPE);
  }

  async isOpen(): Promise<boolean> {
    return (await (await this.trigger()).getAttribute('aria-expanded')) === 'true';
  }

  /**
   * An icon trigger has no text, so its title counts. With neither, the result is an empty string.
   */
  private async getTriggerText(): Promise<string> {
    // A menu that opens with a right click alone has none.
    const trigger = await this.locatorForOptional('.menu-trigger-item')();
    return (await trigger?.text()) || ((await trigger?.getAttribute('title')) ?? '');
  }

  /**
   * Searches every open panel in the document, disabled entries included. Of two entries with the
   * same text, the map keeps the later one.
   */
  private async drawn(): Promise<Map<string, TestElement>> {
    const entries = await this.page.locatorForAll('.menu-content [role=menuitem]')();
    return new Map(await Promise.all(entries.map(async (entry) => [await entry.text(), entry] as const)));
  }
}

/** A link of the current page has the class alone. */
const isDisabled = async (entry: TestElement) =>
  (await entry.hasClass('disabled')) || (await entry.getAttribute('aria-disabled')) === 'true';
