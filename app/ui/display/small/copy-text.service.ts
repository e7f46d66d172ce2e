import { Clipboard } from '@angular/cdk/clipboard';
import { Injectable, inject } from '@angular/core';
import { KIT_CONFIG } from './kit-config';

@Injectable({ providedIn: 'root' })
export class CopyTextService {
  private readonly clipboard = inject(Clipboard);
  private readonly notify = inject(KIT_CONFIG).notify;

  /** Whether the text was copied. If not, the user has been told. */
  async copy(text: string): Promise<boolean> {
    // Only the browser's newer way leaves the focus where it is, but not every page may use it.
    const isCopied =
      (await navigator.clipboard?.writeText(text).then(
        () => true,
        () => false,
      )) || this.clipboard.copy(text);
    if (!isCopied) this.notify.error($localize`The text could not be copied. Please select it and copy it yourself.`);
    return isCopied;
  }
}
