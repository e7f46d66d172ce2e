import { ContentContainerComponentHarness, HarnessPredicate, TestKey } from '@angular/cdk/testing';

/** An open modal. It is found from the document's root; what its content holds is found through it. */
export class ModalHarness extends ContentContainerComponentHarness {
  static hostSelector = 'modal-container';

  static with({ title }: { title: string | RegExp }): HarnessPredicate<ModalHarness> {
    return new HarnessPredicate(ModalHarness, {}).addOption('title', title, (modal, wanted) =>
      HarnessPredicate.stringMatches(modal.getTitle(), wanted),
    );
  }

  async getTitle(): Promise<string> {
    return this.textOf('.modal-title');
  }

  async getText(): Promise<string> {
    return this.textOf('.modal-body');
  }

  /** Closes it as a user does who has had enough of it. */
  async dismiss(): Promise<void> {
    await (await this.host()).sendKeys(TestKey.ESCAPE);
  }

  protected async click(selector: string): Promise<void> {
    await (await this.locatorFor(selector)()).click();
  }

  private async textOf(selector: string): Promise<string> {
    return (await this.locatorForOptional(selector)())?.text() ?? '';
  }
}
