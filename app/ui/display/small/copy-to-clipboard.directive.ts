import { Clipboard } from '@angular/cdk/clipboard';
import { Directive, inject, input } from '@angular/core';
import { KIT_CONFIG } from './kit-config';

export const COPY_FAILURE = $localize`The text could not be copied. Please select and copy it yourself.`;

/** Copies a text when its host is clicked, and says so. */
@Directive({ selector: '[copyToClipboard]', host: { '(click)': 'copy()' } })
export class CopyToClipboardDirective {
  readonly text = input.required<string | null | undefined>({ alias: 'copyToClipboard' });
  readonly options = input<{ hideNotify?: boolean; message?: string }>({}, { alias: 'copyToClipboardOptions' });

  private readonly clipboard = inject(Clipboard);
  private readonly notify = inject(KIT_CONFIG).notify;

  protected copy(): void {
    const text = this.text();
    if (!text) throw new Error('[copyToClipboard] Text must be initialized!');

    const { hideNotify, message } = this.options();
    if (!this.clipboard.copy(text)) this.notify.error(COPY_FAILURE);
    else if (!hideNotify) this.notify.success(message ?? $localize`Link copied to clipboard`);
  }
}
