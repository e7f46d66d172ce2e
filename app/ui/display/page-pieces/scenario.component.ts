import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation } from '@angular/core';

@Directive({ selector: '[scenario-wrap]', host: { class: 'container scenario-wrap' } })
export class ScenarioWrapDirective {}

/** A page for a single task: its title, a form or a choice, and what to do with it. */
@Component({
  selector: 'scenario',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Title and actions belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  hostDirectives: [ScenarioWrapDirective],
  template: `
    <ng-content select="scenario-title" />
    <ng-content />
    <ng-content select="scenario-actions" />
  `,
  styleUrl: './scenario.component.css',
})
export class ScenarioComponent {}

@Directive({
  selector: 'scenario-title',
  host: { class: 'scenario-title', role: 'heading', 'aria-level': '1', 'data-test': 'page-title' },
})
export class ScenarioTitleDirective {}

@Directive({ selector: 'scenario-actions', host: { class: 'scenario-actions' } })
export class ScenarioActionsDirective {}
