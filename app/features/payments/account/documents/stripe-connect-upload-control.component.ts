/*
 * Wraps the upload box as a form control, so that a chosen file becomes the control's value and
 * errors appear under the box. Data goes one way, from the box to the form: take() reports each
 * choice, and writeValue does nothing. Setting or resetting the value from the form therefore
 * leaves the box as it is.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { StripeConnectUploadComponent, UploadBoxDescriptionDirective } from '@app/ui/files/document-box/stripe-connect-upload.component';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';

/** One side of a document, scanned or photographed. Its value is the file. */
@Component({
  selector: 'stripe-connect-upload-control',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StripeConnectUploadComponent, UploadBoxDescriptionDirective],
  template: `
    <stripe-connect-upload [allowedExt]="allowedExt()" [maxCount]="maxCount()" [name]="name()" (fileChange)="take($event)">
      <upload-box-description>{{ description() }}</upload-box-description>
    </stripe-connect-upload>
    @if (isShowError) {
      <div class="pkl-error" [id]="errorId">{{ errorMessage }}</div>
    }
  `,
  host: { class: 'pkl-form pkl-keystead', role: 'group', '[attr.aria-label]': 'description()' },
  providers: provideControl(() => StripeConnectUploadControlComponent),
})
export class StripeConnectUploadControlComponent extends KitControlBase<File> {
  readonly name = input('');
  /**
   * Read twice, as the text in the box and as the group's aria-label. The back side must set its
   * own, or both would be announced as the front.
   */
  readonly description = input($localize`Front scan/photo`);
  readonly maxCount = input(1);
  /**
   * File extensions without a dot, passed on to the box.
   */
  readonly allowedExt = input<readonly string[]>(['jpg', 'jpeg', 'png', 'pdf']);

  /** The box shows what was chosen in it, and nobody else chooses. */
  override writeValue(): void {}

  /**
   * A null file clears the value again, which also lifts the demand for the other side in a
   * document.
   */
  protected take(file: File | null): void {
    this.onChange(file);
    // Choosing a file is the whole interaction, so the control counts as touched right after it.
    this.onTouched();
  }
}
