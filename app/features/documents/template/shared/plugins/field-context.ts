import type { Injector } from '@angular/core';
import type { DocumentEditorState } from '../editor/document-editor.state';
import type { DocumentElementDomService } from '../elements/document-element-dom.service';
import type { DocumentFieldChange } from './document-field';

/** What the plugins of one editor know of the screen around it. */
export interface FieldContext {
  readonly state: DocumentEditorState;
  readonly dom: DocumentElementDomService;
  readonly injector: Injector;
  readonly report: (change: DocumentFieldChange) => void;
}
