import {
  ChangeDetectionStrategy,
  Component,
  ViewEncapsulation,
  booleanAttribute,
  computed,
  inject,
  input,
  numberAttribute,
} from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';
import { MediaService } from '../../services/viewport/media.service';

/** The surface that a placeholder sits on. */
export type PlaceholderBackground = 'gray' | 'white' | 'default';

/** What a list or a widget shows while it is empty, or not loaded yet. */
@Component({
  selector: 'placeholder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'm-placeholder', '[class]': 'classes()', '[attr.aria-busy]': 'isLoading()' },
  templateUrl: './placeholder.component.html',
  styleUrl: './placeholder.component.css',
})
export class PlaceholderComponent {
  readonly isLoading = input(false, { transform: booleanAttribute });
  /** How many cards stand side by side on a wide screen. */
  readonly columns = input(4, { transform: numberAttribute });
  readonly icon = input('ri-play-list-add-line');
  readonly background = input<PlaceholderBackground>('gray');
  readonly align = input<`${AlignType}`>(AlignType.Column);
  readonly setClass = input('');

  private readonly media = inject(MediaService);

  protected readonly classes = computed(() => `${this.background()} ${this.align()} ${this.setClass()}`);
  /** On phones the message stands on one, not across the gap between two. */
  protected readonly cards = computed(() => Array.from({ length: this.media.isMobile() ? 1 : this.columns() }));
  protected readonly gridColumns = computed(() =>
    this.media.isMobile() || this.align() === AlignType.Horizontal ? '1fr' : `repeat(${this.columns()}, 1fr)`,
  );
}
