import { type FieldFilters, FieldHarness, fieldPredicate } from '../../controls/testing/field.harness';

export class EditorHarness extends FieldHarness {
  static readonly hostSelector = 'vellum-editor';

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(EditorHarness, filters);
  }

  /** The text without its markup. */
  override async value(): Promise<string> {
    return (await this.field()).text();
  }

  /** Puts a text in place of the old one, as from the clipboard. */
  async setValue(text: string): Promise<void> {
    await this.press('a', { ctrlKey: true });
    if (text) await this.paste({ 'text/plain': text });
    else await this.press('Backspace');
  }

  /** By type, such as "text/html". */
  async paste(data: Record<string, string>): Promise<void> {
    await (
      await this.field()
    ).dispatchEvent('paste', { clipboardData: { files: [], getData: (type: string) => data[type] ?? '' } as never });
  }

  /** All of it, by type. */
  async copy(): Promise<Record<string, string>> {
    const data: Record<string, string> = {};
    const clipboardData = { clearData: () => undefined, setData: (type: string, text: string) => (data[type] = text) };
    await this.press('a', { ctrlKey: true });
    await (await this.field()).dispatchEvent('copy', { clipboardData: clipboardData as never });
    return data;
  }

  async press(key: string, modifiers: { ctrlKey?: boolean } = {}): Promise<void> {
    await (await this.field()).dispatchEvent('keydown', { key, ...modifiers });
  }

  /** Presses a button of the toolbar, by its name in the code. */
  async choose(tool: string): Promise<void> {
    await (await this.locatorFor(`editor-toolbar [data-test="${tool}"]`)()).click();
  }
}
