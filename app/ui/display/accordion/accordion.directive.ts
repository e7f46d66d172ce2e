/*
 * Makes its host a toggle for an `AccordionStateDirective` above it, which holds the open state
 * for all toggles of that accordion. The `isOpen` input, clicks and, on hosts that are not
 * buttons, Enter and Space write to this state; host classes, ARIA attributes and
 * `accordionChange` follow it.
 */
import { _IdGenerator } from '@angular/cdk/a11y';
import { Directive, ElementRef, effect, inject, input, output, untracked } from '@angular/core';
import { AccordionMainDirective } from './accordion-main.directive';
import { AccordionStateDirective } from './accordion-state.directive';

/** Opens and closes the accordion around it. */
@Directive({
  selector: 'accordion, [accordion]',
  exportAs: 'accordion',
  host: {
    class: 'accordion',
    '[id]': 'id',
    '[attr.role]': 'isButton ? null : "button"',
    '[attr.tabindex]': 'isButton ? null : 0',
    '[attr.aria-controls]': 'group.sectionId',
    '[attr.aria-expanded]': 'group.isOpen()',
    '[class.is-open]': 'group.isOpen()',
    '[class.is-closed]': '!group.isOpen()',
    '(click)': 'toggle()',
    '(keydown.enter)': 'press($event)',
    '(keydown.space)': 'press($event)',
  },
})
export class AccordionDirective {
  /**
   * Null and undefined leave the state alone, but an input left out opens the accordion, as the
   * default is true.
   */
  readonly isOpen = input<boolean | null | undefined>(true);
  /** The state at first, and every change of it. */
  readonly accordionChange = output<boolean>();

  protected readonly id = inject(_IdGenerator).getId('accordion-');
  protected readonly group = injectAccordion();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly isButton = this.host.tagName === 'BUTTON';

  constructor() {
    // Where several toggles steer one accordion, the last one created labels the section.
    this.group.toggleId.set(this.id);
    effect(() => {
      const isOpen = this.isOpen();
      // The effect follows the input alone, so a state changed by a click stays until the input
      // itself changes.
      if (typeof isOpen === 'boolean') untracked(() => this.group.isOpen.set(isOpen));
    });
    effect(() => this.accordionChange.emit(this.group.isOpen()));
  }

  protected toggle(): void {
    this.group.isOpen.update((isOpen) => !isOpen);
  }

  /** A button makes a click of these keys itself. */
  protected press(event: Event): void {
    // Keys pressed in a control inside the host bubble up to here and must not toggle.
    if (this.isButton || event.target !== this.host) return;
    event.preventDefault();
    this.toggle();
  }
}

/** The accordion that a toggle steers. */
export function injectAccordion(): AccordionStateDirective {
  const main = inject(AccordionMainDirective, { optional: true, skipSelf: true });
  // A marked main accordion wins over a nearer one.
  const group = main?.group ?? inject(AccordionStateDirective, { optional: true, skipSelf: true });
  if (!group) throw new Error('[accordion]: Accordion group should be initialized');
  return group;
}
