import { ChangeDetectionStrategy, Component, type ElementRef, ViewEncapsulation, effect, inject, input, viewChild } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { DocumentTemplate } from '../../api/document-template';
import { provideDocumentEditor } from '../document-editor.providers';
import { DocumentAutofillHelper } from '../editor/document-autofill.helper';
import { DocumentEditorService } from '../editor/document-editor.service';
import { DocumentEditorState } from '../editor/document-editor.state';
import { DocumentTextEditorService } from '../editor/document-text-editor.service';
import { DocumentElementDomService } from '../elements/document-element-dom.service';
import { DocumentOptionService } from '../elements/document-option.service';
import { DocumentEditorLoadingComponent } from './document-editor-loading.component';
import { cleanDocument } from './document-markup';

/** A written document with its fields, as its receivers will see it. */
@Component({
  selector: 'document-content-preview',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The text comes without the marks by which Angular scopes styles.
  encapsulation: ViewEncapsulation.None,
  imports: [DocumentEditorLoadingComponent],
  template: `
    @if (item()) {
      <div #text class="m-rich-text"></div>
    } @else {
      <document-editor-loading />
    }
  `,
  styleUrls: ['../../../../../ui/services/rich-text/rich-text.css', '../elements/document-fields.css'],
  styles: `
    document-content-preview {
      display: block;
    }

    /* Narrower, the columns would break words into letters. */
    @media (max-width: 767px) {
      document-content-preview .m-rich-text {
        overflow-x: auto;

        table:has(tr > :nth-child(5)) {
          width: 720px;
        }
      }
    }
  `,
  providers: [provideDocumentEditor()],
})
export class DocumentContentPreviewComponent {
  /** Nothing until it is loaded. */
  readonly item = input.required<DocumentTemplate | undefined>();

  private readonly text = viewChild<ElementRef<HTMLElement>>('text');

  constructor() {
    const dom = inject(DocumentElementDomService);
    const editorService = inject(DocumentEditorService);
    const options = inject(DocumentOptionService);
    const state = inject(DocumentEditorState);
    const textEditorService = inject(DocumentTextEditorService);
    const userService = inject(UserService);

    effect(() => {
      const [item, text] = [this.item(), this.text()?.nativeElement];
      if (!item || !text) return;
      const { content, elements } = textEditorService.refreshTemplateContent(item);
      text.innerHTML = cleanDocument(DocumentAutofillHelper.replaceAutofillsByMode(content, userService.master().mode));
      state.elements.set(elements ?? []);
      options.setAssigneeOptions(item.group?.type);
    });
    effect(() => {
      for (const field of this.text()?.nativeElement.querySelectorAll<HTMLElement>('.custom-card') ?? []) {
        const element = state.element(field.dataset['token']);
        field.replaceChildren(...(element ? dom.generatePreviewHTMLElement(element) : []));
        if (!element) continue;
        dom.changeElementAssigneeTooltip(field, element);
        // Copied from here into another text, it keeps them.
        field.dataset['settings'] = JSON.stringify(element);
      }
    });
    effect(() => void (editorService.needsSignature() && editorService.loadSignature().catch(() => undefined)));
  }
}
