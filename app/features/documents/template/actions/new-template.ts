import { DocumentRoute } from '../api/document-route';

/** Where a new template begins. */
export const newTemplate = DocumentRoute.Scenario;
