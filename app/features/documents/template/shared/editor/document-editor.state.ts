import { Injectable, computed, signal } from '@angular/core';
import { Subject } from 'rxjs';
import type { AutofillFields } from '../../api/autofill-labels';
import type { DocumentAssigneeType, DocumentElement } from '../../api/document-element';
import type { FieldSource } from '../plugins/document-field';

/** By the key of the field. */
export type TemplateInfo = Readonly<Partial<Record<string, string>>>;

/** What the editor, the aside and the fields of one template share. Each editor has its own. */
@Injectable()
export class DocumentEditorState {
  /** What this template can be filled with. */
  readonly autofills = signal<AutofillFields>({});
  /** The fields in the text. */
  readonly elements = signal<readonly DocumentElement[]>([]);
  /** Made by whoever writes the template. */
  readonly changes = new Subject<readonly DocumentElement[]>();
  /** Known before anybody signs, such as the rent, or the day on the sender's date. */
  readonly templateInfo = signal<TemplateInfo>({});
  /** The contact who reads the document now: "Me" among the assignees. Without contacts, whoever receives it. */
  readonly activeReceiverId = signal<number | DocumentAssigneeType.Receiver | undefined>(undefined);

  /** Puts a field where the cursor stands, or into the middle of the page. Missing while the editor is being loaded. */
  insert?: (source: FieldSource) => void;
  /** Takes the active field away. */
  remove?: () => void;
  /** On its way from the aside into the text. */
  dragged?: FieldSource;

  private readonly byToken = computed(() => new Map(this.elements().map((element) => [element.token, element])));
  /** Of a PDF. */
  readonly elementsByPage = computed(() => {
    const pages = new Map<number, DocumentElement[]>();
    for (const element of this.elements()) {
      const number = element.page_number ?? 1;
      pages.set(number, [...(pages.get(number) ?? []), element]);
    }
    return pages;
  });
  /** Come back with their settings when the removal is undone. */
  private readonly removed = new Map<string, DocumentElement>();

  private readonly activeToken = signal<string | undefined>(undefined);
  /** What stands in its place in the text, or its name. In a text for somebody, a value that is missing says so. */
  nameAutofill(key: string): string | undefined {
    const [values, name] = [this.templateInfo(), (this.autofills() as Partial<Record<string, string>>)[key]];
    const isMissing = name && Object.keys(values).length > 0;
    return values[key] || (isMissing ? $localize`${name}:field: (not known)` : name);
  }

  /** The field whose settings are open. */
  readonly activeElement = computed(() => this.element(this.activeToken()));

  element(token: string | undefined): DocumentElement | undefined {
    return this.byToken().get(token ?? '');
  }

  setActiveElement(token: string | undefined): void {
    this.activeToken.set(token);
  }

  /** As a copy of another one, it begins with the settings of that. */
  addElement(element: DocumentElement, copyOf?: string): void {
    const { token } = element;
    const original = this.removed.get(token) ?? this.element(copyOf) ?? this.removed.get(copyOf ?? '');
    this.change([...this.elements(), { ...(original ?? element), token }]);
  }

  updateElement(token: string, change: Partial<DocumentElement>): void {
    this.change(this.elements().map((element) => (element.token === token ? { ...element, ...change } : element)));
  }

  updateActiveElement(change: Partial<DocumentElement>): void {
    const token = this.activeToken();
    if (token) this.updateElement(token, change);
  }

  removeElement(token: string): void {
    const element = this.element(token);
    if (!element) return;
    this.removed.set(token, element);
    this.change(this.elements().filter((other) => other !== element));
  }

  private change(elements: readonly DocumentElement[]): void {
    this.elements.set(elements);
    this.changes.next(elements);
  }
}
