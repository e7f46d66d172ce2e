/*
 * Renders a given template inside a tooltip and makes its first element look and act disabled. One
 * derived state decides this, from an explicit setting or else from whether the tooltip is on. An
 * effect puts the marks on the element, and a click listener on the host holds back clicks for as
 * long as that state lasts.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  type TemplateRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  model,
  viewChild,
} from '@angular/core';
import type { TooltipDirection } from './tooltip-places';
import { TooltipDirective } from './tooltip.directive';

/** Explains why an element is not available: unless told otherwise, the tooltip is there while the element shows as disabled. */
@Component({
  selector: 'tooltip-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'tooltip-wrapper' },
  imports: [NgTemplateOutlet, TooltipDirective],
  template: `
    <span
      #frame
      data-test="tooltip"
      [tooltip]="tooltip()"
      [tooltipDirection]="tooltipDirection()"
      [tooltipDisabled]="tooltipDisabled()"
      [tooltipMinWidth]="260"
    >
      <ng-container [ngTemplateOutlet]="templateRef() ?? null" />
    </span>
  `,
  styles: `
    :host {
      display: inline-flex;
      max-width: 100%;
    }

    span {
      display: flex;
      width: 100%;
    }
  `,
})
export class TooltipWrapperComponent {
  readonly tooltip = input<string>();
  readonly templateRef = input<TemplateRef<unknown>>();
  readonly tooltipDirection = input<TooltipDirection>('top');
  /**
   * Starts as true: no tooltip, and the element works.
   */
  readonly tooltipDisabled = model(true);
  readonly elementDisable = model<boolean>();

  private readonly frame = viewChild.required<ElementRef<HTMLElement>>('frame');
  /**
   * An explicit false counts as well: the tooltip is shown while the element stays usable. Only
   * undefined follows the tooltip.
   */
  private readonly isElementDisabled = computed(() => this.elementDisable() ?? !this.tooltipDisabled());

  constructor() {
    // Waits for rendering, as the template's element isn't there before. The cleanup runs before
    // the next run and on destroy, and takes off only what this effect put on.
    afterRenderEffect((onCleanup) => {
      const element = this.frame().nativeElement.firstElementChild;
      // What is disabled for a reason of its own stays so.
      if (!this.isElementDisabled() || !element || element.classList.contains('disabled')) return;
      element.classList.add('disabled');
      element.setAttribute('aria-disabled', 'true');
      onCleanup(() => {
        element.classList.remove('disabled');
        element.removeAttribute('aria-disabled');
      });
    });
    // The keyboard still reaches the element, and with it the explanation.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener('click', (event) => this.stopDisabled(event), true);
  }

  /**
   * Sets both states at once: (false) shows the tooltip and disables the element, (false, false)
   * leaves the element usable. From then on the element no longer follows the tooltip by itself.
   */
  updateTooltipDisabled(tooltipDisabled: boolean, elementDisable = !tooltipDisabled): void {
    this.tooltipDisabled.set(tooltipDisabled);
    this.elementDisable.set(elementDisable);
  }

  /**
   * Listens in the capture phase, so it runs before the click gets to the element: its handlers
   * don't fire, and a link isn't followed.
   */
  private stopDisabled(event: Event): void {
    if (!this.isElementDisabled()) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}
