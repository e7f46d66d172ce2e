/*
 * Appends a section of signature fields to the HTML of a template whose default signatures are
 * switched on, and adds the matching elements to its list. Rows and elements come from one list of
 * people and share a token, so that each placeholder in the markup finds its settings. Without a
 * reader the user's own name and a general role stand in the rows; with one, its sender and its
 * receivers do. Nothing is stored: the caller gets the new content and elements back.
 */
import { Injectable, inject } from '@angular/core';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DocumentAssigneeType, type DocumentElement, DocumentElementKey, DocumentElementType } from '../../api/document-element';
import type { DocumentTemplate } from '../../api/document-template';
import type { DocumentReader } from './document-editor.service';

/**
 * Both the class of the section and the mark by which a text that already has one is recognised.
 */
const SECTION = 'scriba-editor__signature-section';

@Injectable({ providedIn: 'root' })
export class DocumentTextEditorService {
  private readonly userService = inject(UserService);
  private readonly userI18n = inject(UserI18nService);

  /** The text as its receivers get it: the default signatures stand below. */
  refreshTemplateContent(template: DocumentTemplate, reader?: DocumentReader): Pick<DocumentTemplate, 'content' | 'elements'> {
    const { content = '', elements = [], is_default_signature_enabled, group } = template;
    // Makes a second run harmless: content that came out of here holds the mark and passes through
    // with its elements unchanged.
    if (!is_default_signature_enabled || content.includes(SECTION)) return { content, elements };
    const { isCompany, company, name } = this.userService.master();
    const role = group?.type?.includes('tenant') ? UserRole.Tenant : UserRole.Owner;
    // The role steps in only when there is no reader at all. A reader with an empty list of
    // receivers leaves the sender's row alone.
    const people: { name: string; assignee_type?: DocumentAssigneeType; assignee_id?: number }[] = [
      { assignee_type: DocumentAssigneeType.Sender, name: reader?.sender.name ?? ((isCompany && company) || name) },
      ...(reader?.receivers.map((receiver) => ({ assignee_id: receiver.id, name: receiver.name })) ?? [
        { assignee_type: DocumentAssigneeType.Receiver, name: this.userI18n.getUserRoleI18n({ role }) },
      ]),
    ];
    // The name goes into the row only, not into the element. A receiver with id 42 gets the token
    // `default-42` and an `assignee_id`, but no `assignee_type`.
    const signatures = people.map(({ name: _, ...assignee }): DocumentElement => {
      const [type, field_key] = [DocumentElementType.Custom, DocumentElementKey.Signature];
      return { token: `default-${assignee.assignee_id ?? assignee.assignee_type}`, type, field_key, ...assignee };
    });
    const rows = signatures.map(
      ({ token, type, field_key }, index) =>
        `<tr><td>${escapeHtml(people[index]!.name)}</td><td><span class="custom-card" data-token="${token}" data-name="${field_key}" data-type="${type}"></span></td></tr>`,
    );
    const title = $localize`Signatures`;
    return {
      content: `${content}<section class="${SECTION}"><h3>${title}</h3><table><tbody>${rows.join('')}</tbody></table></section>`,
      elements: [...elements, ...signatures],
    };
  }
}
