import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';
import { PlaceholderNoSearchComponent } from './placeholder-no-search.component';
import { type PlaceholderBackground, PlaceholderComponent } from './placeholder.component';

/** What a list shows without rows: that it loads, that there are none yet, or that none fits the filters. */
@Component({
  selector: 'placeholder-no-search-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PlaceholderComponent, PlaceholderNoSearchComponent],
  templateUrl: './placeholder-no-search-layout.component.html',
})
export class PlaceholderNoSearchLayoutComponent {
  readonly isLoading = input(false);
  /** Whether the list is empty by itself; the projected title and description tell so. */
  readonly isShowEmptyStub = input(false);
  readonly columns = input(4);
  readonly icon = input('ri-play-list-add-line');
  readonly background = input<PlaceholderBackground>('gray');
  readonly align = input<`${AlignType}`>(AlignType.Column);
}
