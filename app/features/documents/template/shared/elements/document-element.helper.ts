/*
 * Answers questions about a field from its key or type, and builds an element from a field that
 * was put into a text. The groups of keys below feed the predicates; titles, length limits and
 * sizes are looked up in the configuration and the table of sizes. Nothing here keeps state, so
 * the members can be called in any order.
 */
import { DocumentAssigneeType, type DocumentElement, DocumentElementKey as Key, DocumentElementType } from '../../api/document-element';
import { type FieldSize, fieldSizes } from '../../api/field-position';
import type { DocumentField } from '../plugins/document-field';
import type { AssigneeKey, AssigneeOption } from './assignee-option';
import { DocumentElementConfig, type DocumentElementKind } from './document-element.config';

/**
 * Typed as plain strings, so that includes accepts a key that is not known to be a member of the
 * enum.
 */
const signed: readonly string[] = [Key.Signature, Key.Initials];
const labels: readonly string[] = [Key.UserLabel, Key.DateLabel];
const userInfo: readonly string[] = [Key.UserName, Key.UserEmail, ...labels];

/**
 * Translated once, when the module loads, so translations have to be in place by then. Option
 * values are set to this string and getAssignedName compares with it.
 */
const me = $localize`:Sender of a document:Me`;

export class DocumentElementHelper {
  static readonly me = me;

  static readonly isElementToSign = (key: string): boolean => signed.includes(key);
  static readonly isUserInfoElement = (key: string): boolean => userInfo.includes(key);
  static readonly isLabelElement = (key: string): boolean => labels.includes(key);
  static readonly isCheckboxElement = (key: string): boolean => key === Key.Checkbox;
  static readonly isAutofill = (type: string): boolean => type === DocumentElementType.Autofill;

  /**
   * The cast does not check anything: a key without an entry gives undefined, hence the return
   * type.
   */
  static readonly getKind = (key: string): DocumentElementKind | undefined => DocumentElementConfig.tabs[key as Key];

  /** The size with which a field is put on a page, and below which it never gets. Those that people fill in have one. */
  static readonly getMinSize = (key: string): FieldSize | undefined => fieldSizes[key as Key];

  /** People choose its size. */
  static readonly isResizable = (key: string): boolean => key === Key.Signature || key === Key.TextBox;

  static readonly getDefaultAssignee = (key: string): DocumentAssigneeType =>
    key === Key.Checkbox ? DocumentAssigneeType.Sender : DocumentAssigneeType.Receiver;

  /**
   * The id of a person wins over the role. With neither, the result is undefined.
   */
  static readonly getAssignee = ({ assignee_id, assignee_type }: DocumentElement): AssigneeKey | undefined => assignee_id ?? assignee_type;

  /** Of a tick, that is all there is. */
  static readonly tick = (isTicked: boolean): string | null => (isTicked ? 'x' : null);

  /** As it is when it was just put into a text. */
  static toElement({ token, type, name, settings }: DocumentField): DocumentElement {
    // The order of the spreads decides. Settings override the defaults before them, so
    // '{"is_locked":true}' gives a locked element, while token, type and field_key come last and
    // cannot be overridden. Missing settings count as an empty object; malformed JSON throws.
    return {
      is_locked: false,
      ...(!DocumentElementHelper.isAutofill(type) && { assignee_type: DocumentElementHelper.getDefaultAssignee(name) }),
      ...(name === Key.TextBox && { limit: DocumentElementConfig.tabs[name].defaultLengthLimit }),
      ...JSON.parse(settings ?? '{}'),
      token,
      type: type as DocumentElementType,
      field_key: name as Key,
    };
  }

  /** Says whose the field is: "Tenant's signature". */
  static getAssignedName(option: AssigneeOption | undefined, key: string): string {
    // A key without a configured kind gets an empty title instead of failing.
    const title = DocumentElementHelper.getKind(key)?.title ?? '';
    if (!option) return '';
    return option.value === me ? $localize`My ${title}:field:` : $localize`${option.value}:name:'s ${title}:field:`;
  }
}
