import { TestKey } from '@angular/cdk/testing';
import { type FieldFilters, FieldHarness, fieldPredicate } from '../../controls/testing/field.harness';

/** The field that finds a user. */
export class UserSearchHarness extends FieldHarness {
  static readonly hostSelector = 'user-search';

  private readonly items = this.documentRootLocatorFactory().locatorForAll('user-search-item');

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(UserSearchHarness, filters);
  }

  /** Types in place of the old text, and waits until the search has started. */
  async type(text: string): Promise<void> {
    const field = await this.field();
    await field.clear();
    await field.sendKeys(text);
    await this.waitForTasksOutsideAngular();
  }

  /** Names with e-mail addresses. */
  async suggestions(): Promise<string[]> {
    return Promise.all((await this.items()).map((item) => item.text()));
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
