/*
 * Plays a user of the code boxes: typing, pasting and reading the digits.
 */
import { ComponentHarness } from '@angular/cdk/testing';

export class ConfirmCodeHarness extends ComponentHarness {
  static readonly hostSelector = 'control-confirm-code';

  private readonly boxes = this.locatorForAll('input');

  /** Key by key, from the given box on. */
  async type(keys: string, box = 0): Promise<void> {
    const boxes = await this.boxes();
    await boxes[box]!.focus();
    for (const key of keys) {
      // Asked anew for each key, since the component moves the focus after a digit: "12" from box
      // 0 lands in boxes 0 and 1.
      const isFocused = await Promise.all(boxes.map((field) => field.isFocused()));
      const field = boxes[isFocused.indexOf(true)]!;
      await field.setInputValue(key);
      // Setting the value fires no event, and the component reads the digit from data.
      await field.dispatchEvent('input', { data: key });
    }
  }

  async paste(text: string, box = 0): Promise<void> {
    await (await this.boxes())[box]!.dispatchEvent('paste', { clipboardData: { getData: () => text } as never });
  }

  /** The digits, with "_" for an empty box. */
  async value(): Promise<string> {
    const digits = await Promise.all((await this.boxes()).map((box) => box.getProperty<string>('value')));
    return digits.map((digit) => digit || '_').join('');
  }
}
