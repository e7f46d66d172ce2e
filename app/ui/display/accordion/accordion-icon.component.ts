/*
 * Draws an icon button that is itself an `accordion` toggle, so a click reaches the surrounding
 * accordion through `AccordionDirective`. The `isOpen` input goes both to that toggle and, in
 * `ngOnInit`, straight to the shared state. The arrow turns by the `is-open` class that the toggle
 * sets on the button.
 */
import { ChangeDetectionStrategy, Component, type OnInit, input } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import type { ButtonSize } from '../../buttons/button-base.directive';
import { AccordionDirective, injectAccordion } from './accordion.directive';

/** The arrow button that opens and closes the accordion around it. */
@Component({
  selector: 'accordion-icon, [accordionIcon]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'accordion-icon-host' },
  imports: [AccordionDirective, BtnIconDirective],
  template: `
    <button
      type="button"
      btn-icon
      transparent
      accordion
      class="accordion-icon"
      color="neutral"
      data-test="accordion-arrow"
      [title]="label()"
      [icon]="icon()"
      [size]="size()"
      [disabled]="disabled()"
      [isOpen]="isOpen()"
    ></button>
  `,
  styles: `
    button::before {
      transition: rotate 0.2s;
    }

    .is-open::before {
      rotate: 180deg;
    }
  `,
})
export class AccordionIconComponent implements OnInit {
  /**
   * Later changes of this value reach the state through the inner button, since `ngOnInit` runs
   * only once.
   */
  readonly isOpen = input(true);
  readonly disabled = input(false);
  readonly label = input($localize`Toggle accordion`);
  readonly icon = input('ri-arrow-down-s-line');
  readonly size = input<ButtonSize>('md');

  private readonly group = injectAccordion();

  /** The button is drawn after the content, which would show for a moment. */
  ngOnInit(): void {
    this.group.isOpen.set(this.isOpen());
  }
}
