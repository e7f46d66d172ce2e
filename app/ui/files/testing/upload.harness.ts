/*
 * Drives any upload field in a test through the same few methods. Lookups stay inside the field's
 * own element.
 */
import { type BaseHarnessFilters, ComponentHarness, HarnessPredicate } from '@angular/cdk/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';

/** A field that takes files, whichever it is. */
export class UploadHarness extends ComponentHarness {
  /**
   * A field whose selector is missing here cannot be found by the harness.
   */
  static hostSelector =
    'upload-files, upload-file, upload-image, upload-avatar, upload-gallery, upload-layout-group, upload-button, stripe-connect-upload';

  static with(filters: BaseHarnessFilters & { name?: string }): HarnessPredicate<UploadHarness> {
    // Without a name the option is skipped, and fields match whatever their input is called.
    return new HarnessPredicate(UploadHarness, filters).addOption('name', filters.name, async (field, name) => {
      return (await (await field.input()).getAttribute('name')) === name;
    });
  }

  private readonly input = this.locatorFor('input[type=file]');

  async choose(...files: File[]): Promise<void> {
    const input = await this.input();
    // An own property hides the browser's `files`, which does not accept a plain array. Being
    // configurable, it can be defined again by a second call.
    Object.defineProperty(TestbedHarnessEnvironment.getNativeElement(input), 'files', { value: files, configurable: true });
    await input.dispatchEvent('change');
  }

  /** Of the files that have arrived, or are on their way. */
  async getNames(): Promise<string[]> {
    const names = await this.locatorForAll('.file-name')();
    return Promise.all(names.map((name) => name.text()));
  }

  async delete(name: string): Promise<void> {
    // Only clicks; a question that follows is left to the test.
    await (await this.locatorFor(`button[title="Delete ${name}"]`)()).click();
  }

  /** Whether there is room for another file. */
  async isOpen(): Promise<boolean> {
    // A hidden zone counts as no room, like a missing one.
    return !!(await this.locatorForOptional('upload-zone:not([hidden])')());
  }
}
