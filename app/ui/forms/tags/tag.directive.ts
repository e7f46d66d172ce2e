/*
 * Holds the selected and disabled state of one tag, which starts from the inputs and can be
 * overwritten by the list. Effects carry the disabled state to the element and tell of each change
 * with the tag's key.
 */
import { _IdGenerator } from '@angular/cdk/a11y';
import {
  Directive,
  booleanAttribute,
  contentChild,
  effect,
  forwardRef,
  inject,
  input,
  linkedSignal,
  output,
  untracked,
} from '@angular/core';
import { MarkDirective } from '../../display/status/mark.directive';
import { DisableElementDirective } from './disable-element.directive';
import { TAG, TAG_CAN_BE_REMOVED } from './tag-tokens';
// Directives have no styles of their own.
import './tags.css';

/** One tag of a `tag-list`, which can select and disable it too. */
@Directive({
  selector: 'tag, [tag]',
  host: {
    class: 'm-tag',
    role: 'listitem',
    '[class]': 'color()',
    '[class.can-be-removed]': '!!removeButton()',
    '[class.is-selected]': 'selected()',
  },
  hostDirectives: [DisableElementDirective, MarkDirective],
  providers: [{ provide: TAG, useExisting: forwardRef(() => TagDirective) }],
})
export class TagDirective {
  /**
   * A tag without a key gets a generated one, so that it passes the list's check for duplicates.
   */
  readonly key = input<unknown>(inject(_IdGenerator).getId('tag-'));
  readonly color = input('primary');
  readonly isDisabled = input(false, { transform: booleanAttribute });
  readonly isSelected = input(false, { transform: booleanAttribute });
  readonly disableChange = output<unknown>();
  readonly selectChange = output<unknown>();

  /** The last word is with whoever spoke last: the template or the list. */
  readonly disabled = linkedSignal(() => this.isDisabled());
  readonly selected = linkedSignal(() => this.isSelected());
  protected readonly removeButton = contentChild(TAG_CAN_BE_REMOVED, { descendants: true });

  constructor() {
    const element = inject(DisableElementDirective);
    // A tag without a remove button gets the tabindex -1 even when enabled.
    effect(() => element.toggleDisabled(this.disabled(), !!this.removeButton()));
    this.tell(this.disabled, this.disableChange);
    this.tell(this.selected, this.selectChange);
  }

  private tell(state: () => boolean, change: { emit(key: unknown): void }): void {
    // Starting from false, a tag that is selected from the beginning tells so once, while an
    // unselected one stays silent until it changes.
    let told = false;
    effect(() => {
      if (state() !== told) {
        told = !told;
        // The key is read untracked, so a new key alone doesn't run the effect again.
        untracked(() => change.emit(this.key()));
      }
    });
  }
}
