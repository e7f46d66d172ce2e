import { Directive, effect, inject, input, untracked } from '@angular/core';
import type { NavigationMainGroup } from '@app/core/portals/navigation';
import { SidebarAccordionItemComponent } from '../sidebar/sidebar-accordion-item.component';
import { ProductTourService } from './product-tour.service';

/** Opens a group of the navigation while the product tour is in it. */
@Directive({ selector: '[productTourGroup]' })
export class ProductTourGroupDirective {
  readonly productTourGroup = input.required<NavigationMainGroup | undefined>();

  constructor() {
    const item = inject(SidebarAccordionItemComponent);
    const { isOpen, activeGroup } = inject(ProductTourService);
    // The popup needs the place of its step at once.
    effect(() => item.animationsDisable(isOpen()));
    effect(() => {
      const isWithin = activeGroup() === this.productTourGroup();
      // Neither the user's click nor a change of page closes it as long as the tour needs it.
      if (isWithin && !item.isOpen()) item.isOpen.set(true);
      // The group of the current page stays as it is.
      if (!isWithin && !untracked(item.isActive)) item.isOpen.set(false);
    });
  }
}
