/*
 * Shows a PDF with its fields as a reader sees them, and passes on what the reader does there. An
 * effect copies the inputs into `DocumentEditorState`, and the template takes the fields back from
 * it page by page. A field becomes a place to sign, a checkbox or a plain field, tested in that
 * order. A tick or a typed text leaves through `inputBlur` as a changed copy and isn't written to
 * the state here, so the parent has to pass new `elements` in.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, booleanAttribute, effect, inject, input, output } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { autofillFieldsFor } from '../../api/autofill-labels';
import { DocumentAssigneeType, type DocumentElement } from '../../api/document-element';
import type { GroupType } from '../../api/document-template';
import { provideDocumentEditor } from '../document-editor.providers';
import { DocumentEditorService, type DocumentReader } from '../editor/document-editor.service';
import { DocumentEditorState } from '../editor/document-editor.state';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { DocumentOptionService } from '../elements/document-option.service';
import { PdfEditorService } from './pdf-editor.service';
import { PdfFieldComponent } from './pdf-field.component';
import { PdfViewerComponent } from './pdf-viewer.component';

/** A PDF with its fields, as its receivers will see it. With `isReceiver` they fill it in. */
@Component({
  selector: 'pdf-editor-preview',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [PdfFieldComponent, PdfViewerComponent],
  template: `
    <pdf-viewer [fileUrl]="fileUrl()" [selectedPage]="selectedPage()">
      <ng-template let-page>
        @for (element of placed().get(page.number); track element.token) {
          @if (isToSign(element)) {
            <pdf-field
              isPreview
              role="button"
              tabindex="0"
              [element]="element"
              (click)="addSignature.emit(element)"
              (keydown.enter)="addSignature.emit(element)"
            />
          } @else if (editorService.isReceiverCheckbox(element)) {
            <pdf-field
              isPreview
              role="checkbox"
              tabindex="0"
              [attr.aria-checked]="!!element.prefilled_value"
              [element]="element"
              (click)="tick(element, $event)"
              (keydown.enter)="tick(element, $event)"
              (keydown.space)="tick(element, $event)"
            />
          } @else {
            <pdf-field isPreview [element]="element" (focusout)="onTextBoxBlur(element, $event)" />
          }
        }
      </ng-template>
    </pdf-viewer>
  `,
  styleUrl: './pdf-field.css',
  providers: [provideDocumentEditor(), PdfEditorService],
  host: { class: 'is-preview' },
})
export class PdfEditorPreviewComponent {
  readonly elements = input.required<readonly DocumentElement[]>();
  readonly fileUrl = input.required<string>();
  readonly groupType = input.required<GroupType | undefined>();
  readonly isReceiver = input(false, { transform: booleanAttribute });
  readonly selectedPage = input(1);
  /** Of a document that was sent. */
  readonly reader = input<DocumentReader>();

  /** The receiver wants to sign there. */
  readonly addSignature = output<DocumentElement>();
  /** With what the receiver has typed, or ticked. */
  readonly inputBlur = output<DocumentElement>();

  protected readonly editorService = inject(DocumentEditorService);
  private readonly state = inject(DocumentEditorState);
  protected readonly placed = this.state.elementsByPage;

  constructor() {
    const [options, userService] = [inject(DocumentOptionService), inject(UserService)];
    // Runs again when one of the signals read here changes, and then sets the whole state anew,
    // not just the part that changed.
    effect(() => {
      this.state.elements.set(this.elements());
      // Without `isReceiver` this is cleared, so nothing stays from an earlier run.
      this.state.activeReceiverId.set(this.isReceiver() ? DocumentAssigneeType.Receiver : undefined);
      this.state.autofills.set(autofillFieldsFor(this.groupType(), userService.master().mode));
      options.setAssigneeOptions(this.groupType());
      const reader = this.reader();
      if (reader) this.editorService.openFor(reader);
    });
    // Stands apart from the effect above, so that a change of `needsSignature` doesn't set the
    // whole state again. A failure is swallowed, since nothing awaits the promise and it would
    // surface as an unhandled rejection.
    effect(() => void (this.editorService.needsSignature() && this.editorService.loadSignature().catch(() => undefined)));
  }

  /**
   * Tested first in the template: a field for which this is true gets `addSignature` and neither
   * the tick nor the text handler.
   */
  protected isToSign(element: DocumentElement): boolean {
    return this.editorService.isReceiverSignatureElement(element.field_key, DocumentElementHelper.getAssignee(element));
  }

  protected tick(element: DocumentElement, event: Event): void {
    // The space bar would move the page.
    event.preventDefault();
    // Turns the value round: an empty or missing one gives `tick(true)`, a filled one
    // `tick(false)`. The spread keeps the token and leaves the object from the input untouched.
    this.inputBlur.emit({ ...element, prefilled_value: DocumentElementHelper.tick(!element.prefilled_value) });
  }

  protected onTextBoxBlur(element: DocumentElement, { target }: Event): void {
    // `focusout` bubbles up from whatever lies in the field, so anything but a text area is passed
    // over. The text goes out on each blur, changed or not.
    if (target instanceof HTMLTextAreaElement) this.inputBlur.emit({ ...element, prefilled_value: target.value });
  }
}
