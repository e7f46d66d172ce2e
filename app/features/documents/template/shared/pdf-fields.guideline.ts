/*
 * Shows a picker for lease templates and one for notice templates, with a preview of what was
 * chosen. Both pickers are bound to the same signal, so a choice in one replaces the choice in the
 * other, and both get the property picked above them. A template with an uploaded file is
 * previewed as its receiver sees it; otherwise a line of text stands in its place. Signing and
 * typing in the preview are just reported in a line below it.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { GroupType } from '../api/document-template';
import { PdfEditorPreviewComponent } from './pdf/pdf-editor-preview.component';
import { DocumentSelectTemplateComponent, type SelectedTemplate } from './select/document-select-template.component';

/** What leases and notices are made with: the choice of a template, and a PDF as those see it who sign. */
@Component({
  selector: 'guideline-pdf-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentSelectTemplateComponent, PdfEditorPreviewComponent, PropertySelectComponent, ReactiveFormsModule],
  template: `
    <section>
      <div class="grid-form">
        <property-select allowClear class="g-col-md-12" label="Templates for" [formControl]="home" />
      </div>
      <h2>A lease</h2>
      <document-select-template
        [documentGroupType]="types.AgreementTenant"
        [propertyId]="home.value ?? undefined"
        [(selectedTemplate)]="selected"
      />
      <h2>A notice</h2>
      <document-select-template
        [documentGroupType]="types.NoticeTenant"
        [propertyId]="home.value ?? undefined"
        [(selectedTemplate)]="selected"
      />
    </section>
    <section>
      @if (selected(); as chosen) {
        @if (chosen.template.uploaded_file; as file) {
          <h2>What the tenant fills in</h2>
          <pdf-editor-preview
            isReceiver
            [elements]="chosen.template.elements ?? []"
            [fileUrl]="file.file_url"
            [groupType]="chosen.template.group?.type"
            (addSignature)="told.set('Sign: ' + $event.token)"
            (inputBlur)="told.set('Typed: ' + $event.prefilled_value)"
          />
          <p>{{ told() }}</p>
        } @else {
          <p>{{ chosen.isStub ? 'A new text' : chosen.template.group?.name }}</p>
        }
      } @else {
        <p>Choose one that was uploaded as a PDF.</p>
      }
    </section>
  `,
  styles: `
    pdf-editor-preview {
      display: block;
      height: 640px;
    }
  `,
})
export default class PdfFieldsGuideline {
  /**
   * Templates reach members of the class and not imports, so the enum has to be one.
   */
  protected readonly types = GroupType;
  /**
   * Undefined until something is chosen, which shows the hint instead of a preview.
   */
  protected readonly selected = signal<SelectedTemplate | undefined>(undefined);
  /**
   * Null means no property; the template turns it into undefined for the pickers.
   */
  protected readonly home = new FormControl<number | null>(null);
  /**
   * Holds the latest event, as each one overwrites the text.
   */
  protected readonly told = signal('');
}
