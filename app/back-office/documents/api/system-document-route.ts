/*
 * Builds the addresses of the template pages, from '/document', the kind, an id and the page.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

/** The templates of the library. */
export class SystemDocumentRoute extends BaseRoute {
  /**
   * There is no template yet, so the id is that of its group: Add('notice', 7) joins '/document',
   * 'notice', 7 and 'add'. The others take the template's own id.
   */
  static readonly Add = (kind: string, groupId: Id) => BaseRoute.buildURL('/document', kind, groupId, 'add');
  static readonly PdfUpload = (kind: string, id: Id) => BaseRoute.buildURL('/document', kind, id, 'upload');
  static readonly PdfEditor = (kind: string, id: Id) => BaseRoute.buildURL('/document', kind, id, 'editor');
  static readonly Edit = (kind: string, id: Id) => BaseRoute.buildURL('/document', kind, id, 'edit');
  static readonly View = (kind: string, id: Id) => BaseRoute.buildURL('/document', kind, id, 'view');
  static readonly Settings = (kind: string, id: Id) => BaseRoute.buildURL('/document', kind, id, 'settings');
}
