import type { DocumentGroupKind, DocumentSourceType, DocumentTemplate } from '@app/features/documents/template/api/document-template';
import type { Place } from '@app/ui/patterns/record/record-page';
import { type Observable, map } from 'rxjs';
import type { DocumentGroupApi } from '../api/document-group.api';
import { GroupRoute, groupList } from '../api/group-route';

/** For the pages of a template: it belongs to its group, which is known once it is loaded. */
export const placeOf =
  (section: DocumentGroupKind) =>
  (template?: DocumentTemplate): Place => {
    const { id, name } = template?.group ?? {};
    return id && name ? { name, link: GroupRoute.View(section, id) } : groupList(section);
  };

/** What a new one begins with. */
export const newTemplateIn = (groupApi: DocumentGroupApi, groupId: string, source_type: DocumentSourceType): Observable<DocumentTemplate> =>
  groupApi.getItem(groupId).pipe(map((group) => ({ group, document_group_id: group.id, source_type })));
