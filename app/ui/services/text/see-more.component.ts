/*
 * Folds a text in one of two ways. With a character limit the text itself is cut at a word;
 * without one the whole text is rendered and its paragraph is measured for overflow. Both ways
 * meet in `isLong`, while `isOpen` lifts the cut and pauses the measuring.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  afterNextRender,
  afterRenderEffect,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { LinkDirective } from '../../buttons/link.directive';
import { WordsCharactersPipe } from './words-characters.pipe';

/**
 * A long text, folded until it is asked for: after so many characters, or else after a few lines.
 * One with markup stands inside, as `<rich-text>`.
 */
@Component({
  selector: 'see-more',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  templateUrl: './see-more.component.html',
  styleUrl: './see-more.component.css',
})
export class SeeMoreComponent {
  readonly text = input<string | null>();
  readonly charactersLimit = input<number>();

  private readonly paragraph = viewChild.required<ElementRef<HTMLElement>>('paragraph');
  private readonly isOverflowing = signal(false);

  protected readonly isOpen = signal(false);
  protected readonly isLong = computed(() => {
    const limit = this.charactersLimit();
    return limit === undefined ? this.isOverflowing() : (this.text() ?? '').length > limit;
  });
  protected readonly shown = computed(() => {
    const limit = this.charactersLimit();
    // Without a limit the whole text is rendered even while folded, since overflow can't be
    // measured on a cut one.
    return this.isOpen() || limit === undefined ? this.text() : WordsCharactersPipe.transform(this.text(), limit);
  });

  constructor() {
    // Reading `text` and, in `measure`, `isOpen` makes both dependencies, so a new text or a
    // refolding is measured again after rendering.
    afterRenderEffect(() => this.measure(this.text()));
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      // A new width can change the number of lines without any signal changing.
      const observer = new ResizeObserver(() => this.measure());
      observer.observe(this.paragraph().nativeElement);
      destroyRef.onDestroy(() => observer.disconnect());
    });
  }

  /** Only the browser knows how many lines a text takes. */
  private measure(_text?: unknown): void {
    // While open, the last folded result stays, so unfolding doesn't change `isLong`.
    if (!this.isOpen()) {
      const { scrollHeight, clientHeight } = this.paragraph().nativeElement;
      // Both heights are rounded to whole pixels, so a difference of one isn't taken for overflow.
      this.isOverflowing.set(scrollHeight > clientHeight + 1);
    }
  }
}
