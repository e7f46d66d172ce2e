/*
 * Lets tests find notices by their frame and read or filter them by the text of the body, leaving
 * the title out.
 */
import { ComponentHarness, HarnessPredicate } from '@angular/cdk/testing';

/** A notice on screen, found from the document's root. */
export class NotifyHarness extends ComponentHarness {
  static hostSelector = 'notify';

  static with({ text }: { text: string | RegExp }): HarnessPredicate<NotifyHarness> {
    return new HarnessPredicate(NotifyHarness, {}).addOption('text', text, (notice, wanted) =>
      HarnessPredicate.stringMatches(notice.getText(), wanted),
    );
  }

  async getText(): Promise<string> {
    // A notice without a body gives an empty string instead of an error.
    return (await this.locatorForOptional('.notify-body')())?.text() ?? '';
  }
}
