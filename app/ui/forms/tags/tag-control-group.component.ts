/*
 * Shows the tags as a list and keeps the field for a new one behind a button. The click sets
 * isOpen, and an effect focuses the input once it is drawn. Typed text runs through the base
 * class, which asks judge() about each entry and leaves refused ones in the text. Leaving the
 * field closes it only when nothing is left over, while Escape drops the text and closes it at
 * once.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  TemplateRef,
  computed,
  contentChild,
  effect,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { ReactiveFormsModule, type ValidationErrors } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { ChipItemComponent } from '../choices/chip-item.component';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import type { ValidationMessageTable } from '../validation/validation-messages';
import { TagsControlBase, provideTagsControl } from './tags-control-base';

/** Words of the user's own, such as the amenities that no list knows. A button opens the field for the next one. */
@Component({
  selector: 'tag-control-group',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ChipItemComponent,
    NgTemplateOutlet,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './tag-control-group.component.html',
  styleUrl: './tag-control-group.component.css',
  host: { class: 'pkl-form pkl-keystead', '(keydown.escape)': 'giveUp($event)' },
  hostDirectives: [PicklineLabelDirective],
  providers: provideTagsControl(() => TagControlGroupComponent),
})
export class TagControlGroupComponent extends TagsControlBase {
  readonly buttonLabel = input('');
  /** For the field of a new tag. */
  readonly inputValidationMessages = input<ValidationMessageTable>({});
  /** The most tags there may be. */
  readonly maxLength = input(Infinity);

  protected readonly isOpen = signal(false);
  protected readonly isFull = computed(() => this.tags().length >= this.maxLength());
  /**
   * The caller's messages are spread last, so a maxTags among them replaces the one given here.
   */
  protected readonly messages = computed<ValidationMessageTable>(() => ({
    maxTags: $localize`No more than ${this.maxLength()}:count: are allowed`,
    ...this.inputValidationMessages(),
  }));
  protected readonly customButton = contentChild('customButton', { read: TemplateRef });
  private readonly field = viewChild<unknown, ElementRef<HTMLElement>>('field', { read: ElementRef });

  constructor() {
    super();
    // The query gives undefined while no field is drawn, so the effect runs again, and focuses,
    // each time one appears.
    effect(() => this.field()?.nativeElement.querySelector('input')?.focus());
  }

  protected onOpenFormClick(): void {
    this.isOpen.set(!this.disabled && !this.isFull());
  }

  protected giveUp(event: Event): void {
    if (this.isOpen()) {
      // A dialog around the group stays open.
      event.stopPropagation();
      // Resetting before the field goes leaves onLeave() an empty text, so giving up adds no tag.
      this.text.reset();
      this.isOpen.set(false);
    }
  }

  protected override judge(text: string): ValidationErrors | null {
    // Entries are judged one after another against the current tags: with a maxLength of 3 and two
    // tags, "Gym, Cellar" adds Gym and refuses Cellar.
    return text && this.isFull() ? { maxTags: true } : null;
  }

  protected override onLeave(): void {
    super.onLeave();
    // This comes after the base class has added what it can; a refused "Cellar" stays as "Cellar,"
    // and keeps the field open.
    this.isOpen.set(!!this.text.value);
  }
}
