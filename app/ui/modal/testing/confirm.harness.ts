/*
 * Narrows the modal harness to confirm dialogs and answers them by their two buttons.
 */
import { HarnessPredicate } from '@angular/cdk/testing';
import { ModalHarness } from './modal.harness';

/** The question before an action: `await (await loader.getHarness(ConfirmHarness)).confirm()`. */
export class ConfirmHarness extends ModalHarness {
  /**
   * Skips other open modals, whose containers hold no modal-confirm.
   */
  static override hostSelector = 'modal-container:has(modal-confirm)';

  /**
   * Overridden so that the match is a ConfirmHarness, with confirm() and decline().
   */
  static override with({ title }: { title: string | RegExp }): HarnessPredicate<ConfirmHarness> {
    return new HarnessPredicate(ConfirmHarness, {}).addOption('title', title, (modal, wanted) =>
      HarnessPredicate.stringMatches(modal.getTitle(), wanted),
    );
  }

  async confirm(): Promise<void> {
    await this.click('[data-test=confirm]');
  }

  async decline(): Promise<void> {
    await this.click('[data-test=cancel]');
  }
}
