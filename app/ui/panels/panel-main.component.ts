/*
 * Builds panels from projected parts, one that stands open and one that collapses, and ties a body
 * to the accordion around it. Both panels carry the shadow directive on their host and set its
 * ownRange themselves, while its inputs are passed through under other names. The accordion's
 * state is shared by injection: the panel reads whether it is open, and the body takes its ids
 * from it.
 */
import { ChangeDetectionStrategy, Component, Directive, type OnInit, ViewEncapsulation, inject, input } from '@angular/core';
import { AccordionStateDirective } from '../display/accordion/accordion-state.directive';
import { PanelMainShadowDirective } from '../services/viewport/panel-main-shadow.directive';
import './panels.css';

/** A white sheet with a header, a body and a footer. Inside another one, of the type "details", it has no shadow of its own. */
@Component({
  selector: 'panel-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts are filled from outside.
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="panel-main-header, [panelMainHeader]" />
    <ng-content select="panel-main-extra-content, [panelMainExtraContent]" />
    <ng-content select="panel-main-body, [panelMainBody]" />
    <ng-content />
    <ng-content select="panel-main-footer, [panelMainFooter]" />
  `,
  hostDirectives: [
    { directive: PanelMainShadowDirective, inputs: ['panelMainShadowMedia: shadowMedia', 'hasHover: hasShadowHover', 'size: shadowSize'] },
  ],
  host: { class: 'panel-main-host', '[class]': 'type()' },
})
export class PanelMainComponent implements OnInit {
  /**
   * The value is also a class on the host, so "details" is both a style hook and the switch for
   * the shadow.
   */
  readonly type = input('default');
  private readonly shadow = inject(PanelMainShadowDirective);

  /**
   * The input has no bound value yet in the constructor, so the range is set here. This runs once:
   * a later change of type changes the class but not the shadow. "details" gives null, any other
   * type { min: 'md' }.
   */
  ngOnInit(): void {
    this.shadow.ownRange.set(this.type() === 'details' ? null : { min: 'md' });
  }
}

/** A panel that collapses: the toggle in its header opens and closes the rest. */
@Component({
  selector: 'panel-main-accordion',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="panel-main-header, [panelMainHeader]" />
    @if (state.isOpen()) {
      <ng-content select="panel-main-body, [panelMainBody]" />
      <ng-content />
    }
  `,
  hostDirectives: [
    { directive: PanelMainShadowDirective, inputs: ['panelMainShadowMedia: shadowMedia', 'hasHover: hasShadowHover', 'size: shadowSize'] },
    AccordionStateDirective,
  ],
  host: { class: 'panel-main-accordion panel-main-host', 'data-test': 'panel-accordion', '[class]': 'type()' },
})
export class PanelMainAccordionComponent {
  /**
   * Sets the class alone; unlike in panel-main, "details" keeps the shadow range.
   */
  readonly type = input('default');
  protected readonly state = inject(AccordionStateDirective);

  /**
   * The range depends on no input here, so the constructor is early enough.
   */
  constructor() {
    inject(PanelMainShadowDirective).ownRange.set({ min: 'md' });
  }
}

/**
 * Within an accordion, the body becomes a region named by its toggle. Elsewhere the expressions
 * come out empty and Angular leaves the attributes off.
 */
@Directive({
  selector: 'panel-main-body, [panelMainBody]',
  host: {
    class: 'panel-main-body',
    '[attr.id]': 'accordion?.sectionId',
    '[attr.role]': 'accordion && "region"',
    '[attr.aria-labelledby]': 'accordion?.toggleId()',
  },
})
export class PanelMainBodyDirective {
  /**
   * Optional, since a body in a plain panel has no accordion to find.
   */
  protected readonly accordion = inject(AccordionStateDirective, { optional: true });
}
