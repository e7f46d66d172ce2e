/*
 * Lays out the slots of an accordion section and draws the content slot only while the state is
 * open. That state is a host directive, so toggles and content placed inside find the same
 * instance by injection.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AccordionStateDirective } from './accordion-state.directive';

/** A section that shows its content while it is open. */
@Component({
  selector: 'accordion-group, [accordionGroup]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [AccordionStateDirective],
  host: { class: 'accordion-group' },
  template: `
    <ng-content select="accordion, [accordion]" />
    <ng-content select="accordion-icon, [accordionIcon]" />
    <ng-content select="accordion-header, [accordionHeader]" />
    @if (state.isOpen()) {
      <div animate.enter="slide-if-enter" animate.leave="slide-if-leave">
        <ng-content select="accordion-content, [accordionContent]" />
      </div>
    }
  `,
  styleUrls: ['../animations.css', './accordion-group.component.css'],
})
export class AccordionGroupComponent {
  /**
   * Closing takes the projected content out of the page but does not destroy its components, which
   * belong to the template that declares them.
   */
  protected readonly state = inject(AccordionStateDirective);
}
