import { NgModule } from '@angular/core';
import { AccordionGroupComponent } from './accordion-group.component';
import { AccordionIconComponent } from './accordion-icon.component';
import { AccordionMainDirective } from './accordion-main.directive';
import { AccordionContentDirective, AccordionHeaderDirective } from './accordion-slots';
import { AccordionDirective } from './accordion.directive';

/** What the template of an accordion is made of. */
@NgModule({
  imports: [
    AccordionContentDirective,
    AccordionDirective,
    AccordionGroupComponent,
    AccordionHeaderDirective,
    AccordionIconComponent,
    AccordionMainDirective,
  ],
  exports: [
    AccordionContentDirective,
    AccordionDirective,
    AccordionGroupComponent,
    AccordionHeaderDirective,
    AccordionIconComponent,
    AccordionMainDirective,
  ],
})
export class AccordionModule {}
