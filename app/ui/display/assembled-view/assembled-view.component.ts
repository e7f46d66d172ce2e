import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';

/** A message in the middle of its surface: icon, title, text and what to do next. Its parts are placed by their classes. */
@Component({
  selector: 'assembled-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The parts belong to the templates that fill the view.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'assembled-view', '[class]': 'type()' },
  template: `<ng-content />`,
  styleUrl: './assembled-view.component.css',
})
export class AssembledViewComponent {
  readonly type = input('default');
}
