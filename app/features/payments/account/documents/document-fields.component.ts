/*
 * Shows two upload controls, front and back, for a form that the parent owns, and makes each side
 * required as soon as the other has a file. With neither chosen, both are optional and the
 * document can be left out. The parent passes the form and a path, and each control's name is that
 * path with the side added.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RequireControlDirective } from '@app/ui/forms/guard/require-control.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { DocumentForm } from './document.form';
import { StripeConnectUploadControlComponent } from './stripe-connect-upload-control.component';

/** A document is sent with both sides, or not at all. What it shall be is the content. */
@Component({
  selector: 'document-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RequireControlDirective, StripeConnectUploadControlComponent],
  template: `
    <p><ng-content /></p>
    <ng-container [formGroup]="document()">
      <stripe-connect-upload-control
        class="g-col-md-12"
        formControlName="front"
        validationField
        [name]="name() + '.front'"
        [requireControl]="!!sides().back"
      />
      <stripe-connect-upload-control
        class="g-col-md-12"
        description="Back scan/photo"
        formControlName="back"
        i18n-description
        validationField
        [name]="name() + '.back'"
        [requireControl]="!!sides().front"
      />
    </ng-container>
  `,
  host: { class: 'grid-form' },
})
export class DocumentFieldsComponent {
  /**
   * Created by the parent with documentForm(), so the files are read from there on submit.
   */
  readonly document = input.required<DocumentForm>();
  /** The host's path of it. */
  readonly name = input.required<string>();

  /**
   * Given as a function, because a required input cannot be read yet while the fields are set up.
   * With a front file and no back, sides().front is set and the back becomes required; removing
   * the front lifts that again.
   */
  protected readonly sides = controlValueSignal(() => this.document());
}
