import { Directive, ElementRef, inject, input } from '@angular/core';

/** Another picture in the place of one that can't be loaded. Where that one is missing too, it stays at that. */
@Directive({ selector: 'img[srcOnError]', host: { '(error)': 'replace()' } })
export class SrcOnErrorDirective {
  readonly srcOnError = input.required<string>();

  private readonly image = inject<ElementRef<HTMLImageElement>>(ElementRef).nativeElement;

  protected replace(): void {
    if (this.image.getAttribute('src') !== this.srcOnError()) this.image.src = this.srcOnError();
  }
}
