/*
 * Hands the bound text to the copy service on a click and announces a success, unless told not to.
 */
import { Directive, inject, input } from '@angular/core';
import { CopyTextService } from './copy-text.service';
import { KIT_CONFIG } from './kit-config';

/** Copies a text when its host is clicked, and says so. */
@Directive({ selector: '[copyToClipboard]', host: { '(click)': 'copy()' } })
export class CopyToClipboardDirective {
  readonly text = input.required<string | null | undefined>({ alias: 'copyToClipboard' });
  readonly options = input<{ hideNotify?: boolean; message?: string }>({}, { alias: 'copyToClipboardOptions' });

  private readonly copyTextService = inject(CopyTextService);
  private readonly notify = inject(KIT_CONFIG).notify;

  protected async copy(): Promise<void> {
    const text = this.text();
    // Checked at the click, so the text may still be null while the page loads. An empty string is
    // refused as well.
    if (!text) throw new Error('[copyToClipboard] Text must be initialized!');

    const { hideNotify, message } = this.options();
    // hideNotify silences the success message alone; a failed copy is still reported by the
    // service.
    if ((await this.copyTextService.copy(text)) && !hideNotify) this.notify.success(message ?? $localize`Link copied to clipboard`);
  }
}
