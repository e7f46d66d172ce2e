import { Directive, inject, input } from '@angular/core';
import { ObjectHelper } from '@app/core/model/object.helper';
import { WaitingService } from './waiting.service';

/** A click shows the document that the API host makes at this path, ready to be printed. */
@Directive({ selector: '[btnPrint]', host: { '(click)': 'print()' } })
export class BtnPrintDirective {
  readonly url = input.required<string>({ alias: 'btnPrint' });
  readonly options = input<object | null>({}, { alias: 'btnPrintOptions' });

  private readonly waitingService = inject(WaitingService);

  protected print(): Promise<void> {
    return this.waitingService.print(this.url(), { params: ObjectHelper.getObjectWithoutNulls(this.options() ?? {}) }, true);
  }
}
