import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';

/** A record in a list: upright beside others, or lying as a row. Its slots find their places by themselves. */
@Component({
  selector: 'card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The slots belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'card', '[class]': 'align()' },
  template: `<ng-content />`,
  styleUrl: './card.component.css',
})
export class CardComponent {
  readonly align = input<`${AlignType}`>(AlignType.Column);
}
