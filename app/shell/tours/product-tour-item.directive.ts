import { DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';
import type { ProductTourKey } from './product-tour';
import { ProductTourService } from './product-tour.service';

/** Where the popup stands, seen from what it explains. */
export type ProductTourDirection = 'right' | 'bottom' | 'bottom-right';

/** Marks what a step of the product tour explains. Without a key it is no step. */
@Directive({ selector: '[productTourItem]', host: { '[class.product-tour-item]': '!!key()', '[attr.data-key]': 'key()' } })
export class ProductTourItemDirective {
  readonly key = input<`${ProductTourKey}`>();
  readonly direction = input<ProductTourDirection>('right');

  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    const productTourService = inject(ProductTourService);
    productTourService.addItem(this);
    inject(DestroyRef).onDestroy(() => productTourService.removeItem(this));
  }
}
