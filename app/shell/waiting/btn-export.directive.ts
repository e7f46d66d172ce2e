/*
 * Hands a click on the host to `WaitingService.print` with `false` as the last argument, so that
 * outside the phone apps a file that arrives as a blob is saved, not shown in a tab.
 */
import { Directive, inject, input } from '@angular/core';
import { ObjectHelper } from '@app/core/model/object.helper';
import { WaitingService } from './waiting.service';

/** A click saves the file that the API host makes at this path. */
@Directive({ selector: '[btnExport]', host: { '(click)': 'export()' } })
export class BtnExportDirective {
  readonly url = input<string | null>(null, { alias: 'btnExport' });
  readonly options = input<object | null>({}, { alias: 'btnExportOptions' });

  private readonly waitingService = inject(WaitingService);

  protected export(): Promise<void> {
    const url = this.url();
    // Without a path, null or empty, the click fails here, before a tab is opened.
    if (!url) throw new Error('[BtnExport] Url must be initialized!');
    return this.waitingService.print(url, { params: ObjectHelper.getObjectWithoutNulls(this.options() ?? {}) }, false);
  }
}
