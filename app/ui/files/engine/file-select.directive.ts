/*
 * Passes the files picked in an input to the intake shared with the drop area, and stops the
 * change event once files were taken.
 */
import { Directive } from '@angular/core';
import { FileSourceBase } from './file-source-base';

/** An input by which files are chosen. */
@Directive({ selector: 'input[gen2File2Select]', host: { type: 'file', '(change)': 'choose($event)' } })
export class FileSelectDirective extends FileSourceBase {
  protected choose(event: Event): void {
    const { files } = event.target as HTMLInputElement;
    if (!files?.length) return;
    this.take(files);
    event.preventDefault();
    event.stopPropagation();
  }
}
