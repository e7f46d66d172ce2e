import { DocumentRoute } from '../api/document-route';
import { DocumentSourceType } from '../api/document-template';

/** Where a new template begins. */
export const newTemplate = { link: DocumentRoute.Wizard, queryParams: { flow: DocumentSourceType.TextEditor } };
