import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';

/** A whole page that tells one thing, with an illustration. */
@Component({
  selector: 'placeholder-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'placeholder-page', '[class]': 'align()' },
  templateUrl: './placeholder-page.component.html',
  styleUrl: './placeholder-page.component.css',
})
export class PlaceholderPageComponent {
  readonly align = input<`${AlignType}`>(AlignType.Column);
  /** Each of these colours brings an illustration of its own. */
  readonly color = input<'danger' | 'info'>();
}
