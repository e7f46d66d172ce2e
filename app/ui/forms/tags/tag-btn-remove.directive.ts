import { Directive, forwardRef, inject } from '@angular/core';
import { TAG, TAG_CAN_BE_REMOVED, TAG_REF } from './tag-tokens';

/** The button in a tag that takes the tag away. */
@Directive({
  selector: 'button[tagBtnRemove]',
  host: {
    class: 'tag-btn-remove ri-close-line',
    type: 'button',
    '[attr.aria-label]': 'label',
    '[attr.title]': 'label',
    '[disabled]': 'tag.disabled()',
    '(click)': 'remove($event)',
    // Both keys click the button. What the tag does on them is not meant.
    '(keydown.enter)': '$event.stopPropagation()',
    '(keydown.space)': '$event.stopPropagation()',
  },
  providers: [{ provide: TAG_CAN_BE_REMOVED, useExisting: forwardRef(() => TagBtnRemoveDirective) }],
})
export class TagBtnRemoveDirective {
  protected readonly label = $localize`Remove this tag`;
  protected readonly tag = inject(TAG);
  private readonly ref = inject(TAG_REF);

  protected remove(event: Event): void {
    event.stopPropagation();
    this.ref.remove();
  }
}
