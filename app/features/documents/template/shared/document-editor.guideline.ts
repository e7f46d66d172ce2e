/*
 * Demonstrates two text editors on one page, the first with a sample parking agreement and the
 * second empty. Each gets form controls of its own, so that fields put into one must not turn up
 * in the other. The sample text and its list of fields are built from the same tokens, which is
 * what ties a span in the markup to its settings.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { AutofillElement } from '../api/autofill-element';
import { DocumentAssigneeType, type DocumentElement, DocumentElementKey, DocumentElementType } from '../api/document-element';
import { GroupType } from '../api/document-template';
import { DocumentTextEditorWrapperComponent } from './editor/document-text-editor-wrapper.component';

/**
 * The extra settings are spread last and so win over the defaults: the landlord's signature
 * replaces Receiver by Sender.
 */
const field = (token: string, field_key: DocumentElementKey, more?: Partial<DocumentElement>): DocumentElement => ({
  token,
  field_key,
  type: DocumentElementType.Custom,
  assignee_type: DocumentAssigneeType.Receiver,
  ...more,
});

const elements = [
  field('car', DocumentElementKey.TextBox, { placeholder: 'Make and color', limit: 50 }),
  field('landlord', DocumentElementKey.Signature, { assignee_type: DocumentAssigneeType.Sender }),
  field('tenant', DocumentElementKey.Signature),
];
/**
 * Mapped from the list in its own order, so the three names must stand in the order of the
 * elements above.
 */
const [car, landlord, tenant] = elements.map(
  ({ token, field_key }) => `<span class="custom-card" data-token="${token}" data-name="${field_key}" data-type="custom"></span>`,
);
/**
 * The tenant's name is an autofill, known by its key; it has no token and therefore no entry in
 * the list of elements.
 */
const content = `<h2>Parking</h2><p><span class="h-card" key="${AutofillElement.TenantFullName}">Tenant full name</span> rents a space for this car: ${car}</p><p>${landlord} ${tenant}</p>`;

@Component({
  selector: 'guideline-document-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentTextEditorWrapperComponent, ReactiveFormsModule],
  template: `
    <section>
      <h2>Two templates, each with fields of its own</h2>
      <document-text-editor-wrapper
        [content]="form.controls.content"
        [elements]="form.controls.elements"
        [isDefaultSignatureEnabled]="form.controls.is_default_signature_enabled"
        [type]="types.AgreementTenant"
        (preview)="shown.set($event.length)"
      />
      <p>Fields: {{ shown() }}</p>
    </section>
    <section>
      <document-text-editor-wrapper [content]="other.controls.content" [elements]="other.controls.elements" [type]="types.NoticeTenant" />
    </section>
  `,
})
export default class DocumentEditorGuideline {
  protected readonly types = GroupType;
  /**
   * Starts at 3, the length of the sample list, and then follows the number of fields in the
   * latest preview.
   */
  protected readonly shown = signal(elements.length);
  protected readonly form = new FormGroup({
    content: new FormControl(content),
    elements: new FormControl(elements),
    is_default_signature_enabled: new FormControl(false),
  });
  /**
   * Controls of its own keep the second editor apart from the first; sharing one would mix their
   * texts and fields.
   */
  protected readonly other = new FormGroup({ content: new FormControl(''), elements: new FormControl<DocumentElement[]>([]) });
}
