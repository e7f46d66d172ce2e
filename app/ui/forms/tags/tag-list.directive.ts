/*
 * Watches the tags in its content through a query and reacts with three effects: one checks the
 * keys and tells of changes, the others pass the common selected and disabled state on to the
 * tags. All three wait for isDrawn, which is set once the content is there. They run again when
 * the tags change, so a tag that comes later gets the common state too.
 */
import {
  type AfterContentInit,
  Directive,
  type WritableSignal,
  computed,
  contentChildren,
  effect,
  forwardRef,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { TagEmitInitValueDirective } from './tag-emit-init-value.directive';
import { TAG, TAG_LIST } from './tag-tokens';
import type { TagDirective } from './tag.directive';

/** Keeps the keys of its tags unique, tells when tags come or go, and can select or disable them together. */
@Directive({
  selector: 'tag-list, [tagList]',
  host: { class: 'm-tag-list', role: 'list', '[class]': 'type()' },
  providers: [{ provide: TAG_LIST, useExisting: forwardRef(() => TagListDirective) }],
})
export class TagListDirective implements AfterContentInit {
  readonly type = input('default');
  /**
   * Left undefined, the tags keep their own state and nothing is told; false is a value like true
   * and is passed on.
   */
  readonly isSelectedAll = input<boolean>();
  readonly isDisabledAll = input<boolean>();
  /** The keys of all tags, in their order; so do the others. */
  readonly tagChange = output<unknown[]>();
  readonly isSelectedAllChange = output<unknown[]>();
  readonly isDisabledAllChange = output<unknown[]>();

  private readonly tags = contentChildren(TAG, { descendants: true });
  private readonly keys = computed(() => this.tags().map(({ key }) => key()));
  private readonly isDrawn = signal(false);

  constructor() {
    // Without the directive on the same element, the first run only checks the keys and sets the
    // flag; the runs after it emit.
    let isTold = !!inject(TagEmitInitValueDirective, { self: true, optional: true });
    this.whenDrawn(() => {
      const keys = this.keys();
      checkKeys(keys);
      if (isTold) {
        // Signals that a listener reads must not become dependencies of this effect.
        untracked(() => this.tagChange.emit(keys));
      }
      isTold = true;
    });
    this.whenDrawn(() => this.setAll(this.isSelectedAll(), ({ selected }) => selected, this.isSelectedAllChange));
    this.whenDrawn(() => this.setAll(this.isDisabledAll(), ({ disabled }) => disabled, this.isDisabledAllChange));
  }

  ngAfterContentInit(): void {
    // Only the start is checked. A list may lose its last tag later and then tells an empty array.
    if (!this.tags().length) {
      throw new Error('tag-list: tag elements should be initialized');
    }
    this.isDrawn.set(true);
  }

  private whenDrawn(run: () => void): void {
    // Until isDrawn is true it is the effect's only dependency; afterwards the signals read in
    // run() count as well.
    effect(() => this.isDrawn() && run());
  }

  private setAll(
    value: boolean | undefined,
    state: (tag: TagDirective) => WritableSignal<boolean>,
    change: { emit(keys: unknown[]): void },
  ): void {
    if (value !== undefined) {
      this.tags().forEach((tag) => state(tag).set(value));
      untracked(() => change.emit(this.keys()));
    }
  }
}

function checkKeys(keys: unknown[]): void {
  // Keeps each key that already stood further left: for [1, 2, 1], the last 1 has index 2 but is
  // first found at 0, so the result is [1].
  const repeated = keys.filter((key, index) => keys.indexOf(key) < index);
  if (repeated.length) {
    throw new Error(
      `TagListDirective Error: Duplicate "key" attributes detected: ${JSON.stringify([...new Set(repeated)])}. Each "key" should be unique within a "tag-list". Please ensure all keys are unique.`,
    );
  }
}
