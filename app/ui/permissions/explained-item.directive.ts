/*
 * Draws the template of a structural directive inside a TooltipWrapperComponent and keeps it in
 * step with the `state` that a subclass computes. One effect creates or clears the wrapper and
 * then publishes the disabled flag on `disabled$`, which items inside the template read through
 * DISABLE_ITEM.
 */
import { Directive, type Signal, TemplateRef, ViewContainerRef, effect, inject, inputBinding, untracked } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import type { TooltipDirection } from '../display/tooltip/tooltip-places';
import { TooltipWrapperComponent } from '../display/tooltip/tooltip-wrapper.component';
import type { DisableItem } from './disable-item';

export interface ItemState {
  isHidden?: boolean;
  isDisabled: boolean;
  /** Why the action can't be taken. */
  tooltip: string;
  direction?: TooltipDirection;
}

/** Base of the structural directives that leave an action in sight which the user may not take, and tell why. */
@Directive()
export abstract class ExplainedItemDirective implements DisableItem {
  readonly disabled$ = new BehaviorSubject(false);

  /**
   * Subclass fields are set only after the base constructor has run, so the constructor may read
   * this only inside callbacks that run later.
   */
  protected abstract readonly state: Signal<ItemState>;

  constructor() {
    const container = inject(ViewContainerRef);
    const template = inject<TemplateRef<unknown>>(TemplateRef);
    // Each binding is a function that reads `state` again, so a new text or flag reaches the
    // existing wrapper without creating it anew.
    const bindings = [
      inputBinding('templateRef', () => template),
      inputBinding('tooltip', () => this.state().tooltip),
      inputBinding('tooltipDirection', () => this.state().direction ?? 'top'),
      inputBinding('tooltipDisabled', () => !this.state().isDisabled || !this.state().tooltip),
      inputBinding('elementDisable', () => this.state().isDisabled),
    ];
    effect(() => {
      const { isHidden, isDisabled } = this.state();
      // Untracked, so that signals read while creating the view or by subscribers of `disabled$`
      // don't make the effect run again.
      untracked(() => {
        // The length check keeps a single wrapper: a second run with the item still in sight adds
        // nothing.
        if (isHidden) container.clear();
        else if (!container.length) container.createComponent(TooltipWrapperComponent, { bindings });
        this.disabled$.next(isDisabled);
      });
    });
  }
}
