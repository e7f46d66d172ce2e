/*
 * Keeps the possible assignees in one signal, which is read through getAssigneeOptions and
 * replaced as a whole by the setters, so nothing of an earlier list survives. While nobody is
 * named, the keys are the two roles. Once people are known, receivers are keyed by their numeric
 * id and the sender keeps the role as key. DocumentElementHelper.getAssignee yields keys of the
 * same kind for an element.
 */
import { Injectable, inject, signal } from '@angular/core';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserService } from '@app/core/user/user.service';
import { DocumentAssigneeType } from '../../api/document-element';
import type { GroupType } from '../../api/document-template';
import { DocumentEditorState } from '../editor/document-editor.state';
import { AssigneeColor, type AssigneeKey, type AssigneeOption, receiverColor } from './assignee-option';
import { DocumentElementHelper } from './document-element.helper';

export interface DocumentPerson {
  readonly id: number;
  readonly name: string;
  readonly email?: string;
}

/** Who can be asked to fill in a field, the sender first. */
@Injectable()
export class DocumentOptionService {
  private readonly state = inject(DocumentEditorState);
  private readonly userService = inject(UserService);
  private readonly userI18n = inject(UserI18nService);

  private readonly options = signal<readonly AssigneeOption[]>([]);
  readonly getAssigneeOptions = this.options.asReadonly();

  /**
   * Compares strictly, so an id has to come as a number. Null, undefined and unknown keys give
   * undefined.
   */
  getAssigneeOption(key: AssigneeKey | null | undefined): AssigneeOption | undefined {
    return this.options().find((option) => option.key === key);
  }

  /** While nobody is named yet. */
  setAssigneeOptions(type: GroupType | undefined): void {
    // Looks for a part of the type's text; a missing type falls to the owner.
    const role = type?.includes('tenant') ? UserRole.Tenant : UserRole.Owner;
    const sender = this.userService.isAdmin()
      ? this.userI18n.getUserRoleI18n({ role: UserRole.Landlord, mode: UserLandlordMode.PM })
      : DocumentElementHelper.me;
    this.options.set([
      { key: DocumentAssigneeType.Sender, value: sender, color: AssigneeColor.Sender },
      { key: DocumentAssigneeType.Receiver, value: this.userI18n.getUserRoleI18n({ role }), color: receiverColor(0) },
    ]);
  }

  /**
   * Empty names count as missing, hence || and not ??. Without a sender's name, the value becomes
   * the word for oneself and the name that of the current user.
   */
  setAgreementAssigneeOptions(receivers: readonly DocumentPerson[], sender?: { readonly name: string }): void {
    const user = this.userService.user();
    this.options.set([
      {
        key: DocumentAssigneeType.Sender,
        value: sender?.name || DocumentElementHelper.me,
        color: AssigneeColor.Sender,
        name: sender?.name || user.name,
        email: user.email,
      },
      ...receivers.map(({ id, name, email }, index) => {
        // Converted so that the strict comparisons, here and in getAssigneeOption, also hold for
        // an id that arrives as text.
        const key = Number(id);
        // A snapshot: a later change of the active receiver shows up once the options are set
        // again.
        const value = key === this.state.activeReceiverId() ? DocumentElementHelper.me : name;
        return { key, value, name, email, color: receiverColor(index) };
      }),
    ]);
  }

  /**
   * A notice has a single receiver, who therefore gets the same color, receiverColor(0), as the
   * unnamed receiver.
   */
  setNoticeAssigneeOptions(receiver: DocumentPerson, sender?: { readonly name: string }): void {
    this.setAgreementAssigneeOptions([receiver], sender);
  }

  resetOptions(): void {
    this.options.set([]);
  }
}
