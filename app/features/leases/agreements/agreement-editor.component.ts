/*
 * Shows one agreement of the form for editing and hands its form controls straight to a child
 * editor, so that what is edited there lands in the parent's form without an event on the way
 * back. An agreement whose template has an uploaded file goes to the PDF editor, any other to the
 * text editor, which also gets the content and the switch for the default signature. The header
 * holds an input for the title as long as the agreement counts as unnamed, and otherwise a
 * heading. That heading has a tabindex of -1 because the list of agreements moves the focus to it
 * by script after one is added.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { GroupType } from '@app/features/documents/template/api/document-template';
import type { TemplateInfo } from '@app/features/documents/template/shared/editor/document-editor.state';
import { DocumentTextEditorWrapperComponent } from '@app/features/documents/template/shared/editor/document-text-editor-wrapper.component';
import type { DocumentPerson } from '@app/features/documents/template/shared/elements/document-option.service';
import { DocumentPdfEditorWrapperComponent } from '@app/features/documents/template/shared/pdf/document-pdf-editor-wrapper.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import type { AgreementForm } from './lease-agreement.form';

/** What is about to be sent, as a text or as a PDF. The button that takes it away is its content. */
@Component({
  selector: 'agreement-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DocumentPdfEditorWrapperComponent,
    DocumentTextEditorWrapperComponent,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    @let controls = agreement().controls;
    <header>
      @if (agreement().isUnnamed) {
        <pickline-input i18n-label label="Document title" name="name" validationField [formControl]="controls.name" />
      } @else {
        <h2 data-test="agreement-name" tabindex="-1">{{ controls.name.value }}</h2>
      }
      <ng-content />
    </header>
    @if (agreement().template.uploaded_file; as file) {
      <document-pdf-editor-wrapper
        class="template-editor"
        [documentType]="type()"
        [elements]="controls.elements"
        [fileUrl]="file.file_url"
        [receivers]="receivers()"
        [values]="values()"
        (preview)="preview.emit()"
      />
    } @else {
      <document-text-editor-wrapper
        class="template-editor"
        [content]="controls.content"
        [elements]="controls.elements"
        [isDefaultSignatureEnabled]="controls.is_default_signature_enabled"
        [receivers]="receivers()"
        [type]="type()"
        [values]="values()"
        (preview)="preview.emit()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    header {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
      padding: var(--space-4) 0;
    }

    pickline-input {
      flex: 1;
    }

    h2 {
      font-size: var(--text-md);
    }
  `,
})
export class AgreementEditorComponent {
  /**
   * Its controls are bound as they are, not copied, so a change in the editor is at once a change
   * of the form that is sent.
   */
  readonly agreement = input.required<AgreementForm>();
  readonly type = input.required<GroupType>();
  /**
   * Required, yet possibly undefined: a parent has to bind it even while the people aren't known.
   */
  readonly receivers = input.required<readonly DocumentPerson[] | undefined>();
  readonly values = input.required<TemplateInfo | undefined>();
  /**
   * Carries no value, since the parent that binds the agreement knows which one is meant.
   */
  readonly preview = output();
}
