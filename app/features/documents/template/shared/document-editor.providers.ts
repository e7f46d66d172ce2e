import { DocumentEditorService } from './editor/document-editor.service';
import { DocumentEditorState } from './editor/document-editor.state';
import { DocumentElementDomService } from './elements/document-element-dom.service';
import { DocumentOptionService } from './elements/document-option.service';

/** For each screen that shows or changes the fields of one document. */
export const provideDocumentEditor = () => [DocumentEditorState, DocumentOptionService, DocumentEditorService, DocumentElementDomService];
