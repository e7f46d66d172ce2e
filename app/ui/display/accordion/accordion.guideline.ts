/*
 * Shows the accordion on a guideline page, with the markup in the template file. The animated
 * arrow is imported by itself, since `AccordionModule` does not export it.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { AccordionIconAnimationDirective } from './accordion-icon-animation.directive';
import { AccordionModule } from './accordion.module';

@Component({
  selector: 'guideline-accordion',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccordionIconAnimationDirective, AccordionModule],
  templateUrl: './accordion.guideline.html',
  styles: `
    accordion-group {
      border-bottom: 1px solid var(--line);
    }

    accordion-header,
    .accordion {
      display: flex;
      align-items: center;
      justify-content: space-between;
      width: 100%;
      padding: var(--space-3) 0;
      color: var(--ink);
      font-weight: 600;
    }

    accordion-content {
      display: block;
      padding-bottom: var(--space-4);
    }
  `,
})
export default class AccordionGuideline {
  /**
   * The page's own flag, closed at first, whereas the state of an accordion starts open.
   */
  protected readonly isOpen = signal(false);
}
