/*
 * Fills the general placeholder with a fixed icon and advice for a search without results. Just
 * the three inputs for the look are passed on; the loading state keeps the inner default, false.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from './placeholder-slots';
import { type PlaceholderBackground, PlaceholderComponent } from './placeholder.component';

/** A search, or the filters of a list, found nothing. */
@Component({
  selector: 'placeholder-no-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PlaceholderComponent, PlaceholderDescriptionDirective, PlaceholderTitleDirective],
  template: `
    <placeholder icon="ri-search-line" [align]="align()" [background]="background()" [columns]="columns()">
      <placeholder-title i18n>Nothing found</placeholder-title>
      <placeholder-description i18n>Try another search or fewer filters.</placeholder-description>
    </placeholder>
  `,
})
export class PlaceholderNoSearchComponent {
  /**
   * Wants a bound number, as in [columns]="3", since the numeric transform sits on the inner
   * placeholder's input and not here.
   */
  readonly columns = input(4);
  readonly background = input<PlaceholderBackground>('gray');
  readonly align = input<`${AlignType}`>(AlignType.Column);
}
