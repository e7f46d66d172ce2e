import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  ViewEncapsulation,
  computed,
  effect,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { DocumentElement } from '../../api/document-element';
import type { DocumentTemplate } from '../../api/document-template';
import { provideDocumentEditor } from '../document-editor.providers';
import { DocumentAutofillHelper } from '../editor/document-autofill.helper';
import { DocumentEditorService, type DocumentReader } from '../editor/document-editor.service';
import { DocumentEditorState } from '../editor/document-editor.state';
import { DocumentTextEditorService } from '../editor/document-text-editor.service';
import { DocumentElementDomService } from '../elements/document-element-dom.service';
import { DocumentElementHelper } from '../elements/document-element.helper';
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
    @media (max-width: 767.98px) {
      document-content-preview .m-rich-text {
        overflow-x: auto;

        table:has(tr > :nth-child(5)) {
          width: 720px;
        }
      }
    }
  `,
  providers: [provideDocumentEditor()],
  host: {
    '(click)': 'act($event)',
    '(focusout)': 'tellTyped($event)',
    '(keydown.enter)': 'act($event)',
    '(keydown.space)': 'act($event)',
  },
})
export class DocumentContentPreviewComponent {
  /** Nothing until it is loaded. */
  readonly item = input.required<DocumentTemplate | undefined>();

  /** Of a document that was sent. */
  readonly reader = input<DocumentReader>();

  /** The receiver wants to sign there. */
  readonly addSignature = output<DocumentElement>();
  /** With what the receiver has typed, or ticked. */
  readonly inputBlur = output<DocumentElement>();

  private readonly editorService = inject(DocumentEditorService);
  private readonly state = inject(DocumentEditorState);
  private readonly text = viewChild<ElementRef<HTMLElement>>('text');

  constructor() {
    const dom = inject(DocumentElementDomService);
    const { editorService, state } = this;
    const options = inject(DocumentOptionService);
    const textEditorService = inject(DocumentTextEditorService);
    const userService = inject(UserService);

    const document = computed(() => {
      const item = this.item();
      return item && textEditorService.refreshTemplateContent(item, this.reader());
    });
    const content = computed(() => document()?.content);
    effect(() => {
      const text = this.text()?.nativeElement;
      if (text) text.innerHTML = cleanDocument(DocumentAutofillHelper.replaceAutofillsByMode(content() ?? '', userService.master().mode));
    });
    effect(() => {
      state.elements.set(document()?.elements ?? []);
      options.setAssigneeOptions(this.item()?.group?.type);
      const reader = this.reader();
      if (reader) editorService.openFor(reader);
    });
    effect(() => {
      content();
      for (const field of this.text()?.nativeElement.querySelectorAll<HTMLElement>('.custom-card') ?? []) {
        // Whoever types there keeps the cursor.
        if (field.querySelector('textarea')) continue;
        const element = state.element(field.dataset['token']);
        field.replaceChildren(...(element ? dom.generatePreviewHTMLElement(element) : []));
        if (!element) continue;
        if (this.isToSign(element)) Object.assign(field, { role: 'button', tabIndex: 0 });
        if (editorService.isReceiverCheckbox(element)) {
          Object.assign(field, { role: 'checkbox', tabIndex: 0, ariaChecked: String(!!element.prefilled_value) });
        }
        dom.changeElementAssigneeTooltip(field, element);
        // Copied from here into another text, it keeps them.
        field.dataset['settings'] = JSON.stringify(element);
      }
    });
    effect(() => void (editorService.needsSignature() && editorService.loadSignature().catch(() => undefined)));
  }

  protected act(event: Event): void {
    const element = this.elementAt(event.target);
    if (!element || event.target instanceof HTMLTextAreaElement) return;
    const isCheckbox = this.editorService.isReceiverCheckbox(element);
    if (!isCheckbox && !this.isToSign(element)) return;
    // The space bar would move the page.
    event.preventDefault();
    if (isCheckbox) this.inputBlur.emit({ ...element, prefilled_value: DocumentElementHelper.tick(!element.prefilled_value) });
    else this.addSignature.emit(element);
  }

  protected tellTyped({ target }: Event): void {
    const element = this.elementAt(target);
    if (element && target instanceof HTMLTextAreaElement) this.inputBlur.emit({ ...element, prefilled_value: target.value });
  }

  private isToSign(element: DocumentElement): boolean {
    return this.editorService.isReceiverSignatureElement(element.field_key, DocumentElementHelper.getAssignee(element));
  }

  private elementAt(target: EventTarget | null): DocumentElement | undefined {
    return this.state.element((target as Element).closest<HTMLElement>('.custom-card')?.dataset['token']);
  }
}
