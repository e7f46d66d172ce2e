import { Directive, inject, input } from '@angular/core';
import type { DocumentElementType } from '../../api/document-element';
import { DocumentEditorState } from '../editor/document-editor.state';

/** An entry that becomes a field in the text, or on a page: dragged there, double-clicked, tapped, or chosen by keyboard. */
@Directive({
  selector: '[fieldSource]',
  host: {
    role: 'button',
    tabindex: '0',
    '[attr.key]': 'key()',
    '[attr.data-name]': 'key()',
    '[attr.data-type]': 'type()',
    '(dblclick)': 'insert()',
    '(click)': 'tap($event)',
    '(keydown.enter)': 'choose($event)',
    '(keydown.space)': 'choose($event)',
    '(dragstart)': 'drag($event)',
    '(dragend)': 'state.dragged = undefined',
  },
})
export class FieldSourceDirective {
  readonly key = input.required<string>({ alias: 'fieldSource' });
  readonly type = input.required<DocumentElementType>({ alias: 'fieldType' });

  protected readonly state = inject(DocumentEditorState);

  protected insert(): void {
    this.state.insert?.({ key: this.key(), type: this.type() });
  }

  /** On a screen under one's fingers a second tap would zoom. */
  protected tap(event: MouseEvent): void {
    if ((event as PointerEvent).pointerType === 'touch') this.insert();
  }

  protected choose(event: Event): void {
    event.preventDefault();
    this.insert();
  }

  protected drag({ dataTransfer }: DragEvent): void {
    this.state.dragged = { key: this.key(), type: this.type() };
    // Some browsers drag nothing without data. No other place takes this kind.
    dataTransfer?.setData('application/x-document-field', this.key());
    if (dataTransfer) dataTransfer.effectAllowed = 'copy';
  }
}
