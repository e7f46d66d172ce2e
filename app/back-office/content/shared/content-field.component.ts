/*
 * Draws a single form field and derives what the template needs from the field description, its
 * own value and the values beside it. The signals follow the form control, so the preview and the
 * choice of posts change along with what is entered.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { BlogRedirectType } from '../api/post-types';
import { EmbedPreviewComponent } from '../posts/embed-preview.component';
import { PostSelectComponent } from '../posts/post-select.component';
import { type FormField, emptyOf } from './content-form';

/** One field, as its kind wants it. */
@Component({
  selector: 'content-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EmbedPreviewComponent, PicklineFormsModule, PostSelectComponent, ReactiveFormsModule, VellumEditorComponent],
  templateUrl: './content-field.component.html',
  styles: `
    :host {
      min-width: 0;
    }
  `,
})
export class ContentFieldComponent {
  readonly field = input.required<FormField>();
  /** Of the record that is edited. */
  readonly recordId = input<string>();

  /**
   * Passed as a function because the field input has no value yet during construction.
   */
  private readonly value = controlValueSignal(() => this.field().control);
  /**
   * The parent group is treated as a control, since its value is all that is wanted. For a key
   * such as "details.url" that parent is the inner group.
   */
  private readonly besides = controlValueSignal(() => this.field().control.parent as unknown as FormControl<Record<string, unknown>>);

  /** "youtube-link" and the like. */
  protected readonly test = computed(() => this.field().test ?? this.field().key.split('.').at(-1));
  /**
   * A field whose first option has an empty key already offers a choice for none, so clearing is
   * left to fields that are empty as null.
   */
  protected readonly canBeCleared = computed(() => !!this.field().isOptional && emptyOf(this.field()) === null);
  protected readonly code = computed(() => String(this.value() ?? ''));
  /** Of which kind the chosen post is. */
  protected readonly kind = computed(() => (this.besides()['redirectable_type'] as BlogRedirectType | null) ?? BlogRedirectType.Law);
  /**
   * The key matches the error that the embed rule in ContentForm reports.
   */
  protected readonly embedMessages = { embedCode: $localize`Enter one frame whose address begins with https://` };
}
