import { Injectable, computed, signal } from '@angular/core';
import type { AutofillFields } from '../../api/autofill-labels';
import type { DocumentElement, DocumentElementKey } from '../../api/document-element';

/** What the editor, the aside and the fields of one template share. Each editor has its own. */
@Injectable()
export class DocumentEditorState {
  /** What this template can be filled with. */
  readonly autofills = signal<AutofillFields>({});
  /** The fields in the text. */
  readonly elements = signal<readonly DocumentElement[]>([]);
  /** Known before anybody signs, such as the day on the sender's date. */
  readonly templateInfo = signal<Partial<Record<DocumentElementKey, string>>>({});
  /** The contact who reads the document now: "Me" among the assignees. */
  readonly activeReceiverId = signal<number | undefined>(undefined);

  private readonly activeToken = signal<string | undefined>(undefined);
  /** The field whose settings are open. */
  readonly activeElement = computed(() => this.elements().find(({ token }) => token === this.activeToken()));

  setActiveElement(token: string | undefined): void {
    this.activeToken.set(token);
  }

  addElement(element: DocumentElement): void {
    this.elements.update((elements) => [...elements, element]);
  }

  updateElement(token: string, change: Partial<DocumentElement>): void {
    this.elements.update((elements) => elements.map((element) => (element.token === token ? { ...element, ...change } : element)));
  }

  updateActiveElement(change: Partial<DocumentElement>): void {
    const token = this.activeToken();
    if (token) this.updateElement(token, change);
  }

  removeElement(token: string): void {
    this.elements.update((elements) => elements.filter((element) => element.token !== token));
  }
}
