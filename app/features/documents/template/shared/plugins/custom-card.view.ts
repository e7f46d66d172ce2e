/*
 * Shows one field inside the text of a ProseMirror editor, and settles which events belong to its
 * text box and which to the editor. An effect redraws it from the state, typing is reported as an
 * update of the element, and focus in the box selects the node. The view stays with one token for
 * life: a node with another token gets a view of its own.
 */
import { type EffectRef, effect } from '@angular/core';
import type { NodeViewRendererProps } from '@tiptap/core';
import type { Node } from '@tiptap/pm/model';
import { NodeSelection, TextSelection } from '@tiptap/pm/state';
import type { NodeView } from '@tiptap/pm/view';
import { type DocumentElement, DocumentElementChange } from '../../api/document-element';
import { DocumentElementHelper } from '../elements/document-element.helper';
import type { DocumentField } from './document-field';
import type { FieldContext } from './field-context';

const SELECTED = 'ProseMirror-selectednode';

/** A field as it stands between the words of an editor, drawn anew whenever its settings change. */
export class CustomCardView implements NodeView {
  readonly dom = document.createElement('span');
  private readonly content = document.createElement('span');
  private readonly field: DocumentField;
  private readonly drawing: EffectRef;

  constructor(
    private readonly place: NodeViewRendererProps,
    private readonly context: FieldContext,
  ) {
    this.field = place.node.attrs as DocumentField;
    this.dom.className = 'custom-card';
    this.dom.dataset['token'] = this.field.token;
    this.content.className = 'js-card-wrap';
    this.dom.append(this.content);
    // A field that isn't in the state yet is drawn from its own attributes. The injector has to be
    // given, as ProseMirror makes this view outside of an injection context.
    this.drawing = effect(() => this.draw(context.state.element(this.field.token) ?? DocumentElementHelper.toElement(this.field)), {
      injector: context.injector,
    });
    this.dom.addEventListener('input', () => this.type());
    this.dom.addEventListener('focusin', () => this.select());
    this.dom.addEventListener('focusout', () => (this.dom.draggable = true));
    this.dom.addEventListener('keydown', (event) => this.leave(event));
  }

  update({ type, attrs }: Node): boolean {
    // True keeps this view, and with it the text box and its cursor. False makes ProseMirror build
    // another.
    return type === this.place.node.type && attrs['token'] === this.field.token;
  }

  selectNode(): void {
    this.mark(true);
  }

  deselectNode(): void {
    this.mark(false);
  }

  /** The text box has its own cursor and clipboard. */
  stopEvent(event: Event): boolean {
    // For a locked field the browser's drag is prevented, and true keeps the event from the editor
    // as well.
    const isHeld = event.type === 'dragstart' && this.context.state.element(this.field.token)?.is_locked;
    if (isHeld) event.preventDefault();
    return isHeld || (event.target === this.textBox && !event.type.startsWith('drag') && event.type !== 'drop');
  }

  ignoreMutation({ type }: { type: string }): boolean {
    // The DOM in here is changed by `draw`, which the editor must not take for an edit of the
    // text. Selections do concern it, unless the cursor is in the text box.
    return type !== 'selection' || document.activeElement === this.textBox;
  }

  destroy(): void {
    // The effect hangs on the injector of the context, not on this view, and would go on drawing.
    this.drawing.destroy();
  }

  private get textBox(): HTMLTextAreaElement | null {
    return this.content.querySelector('textarea');
  }

  /** The tab key leads into the text box of the selected field alone. */
  private mark(isSelected = this.dom.classList.contains(SELECTED)): void {
    this.dom.classList.toggle(SELECTED, isSelected);
    if (this.textBox) this.textBox.tabIndex = isSelected ? 0 : -1;
  }

  private draw(element: DocumentElement): void {
    this.context.dom.redraw(this.content, element);
    // Drawing may bring a new text box, which needs its `tabIndex` set again.
    this.mark();
    this.context.dom.changeElementAssigneeTooltip(this.dom, element);
  }

  private type(): void {
    const elements = [{ ...this.field, prefilled_value: this.textBox!.value }];
    this.context.report({ type: DocumentElementChange.UpdateElement, elements });
  }

  private select(): void {
    const { view, getPos } = this.place;
    // Dragging would take the mouse from the text in the box.
    this.dom.draggable = false;
    // Makes the field in which somebody types the selected one, also when the focus came by a
    // click into the box.
    view.dispatch(view.state.tr.setSelection(NodeSelection.create(view.state.doc, getPos()!)));
  }

  private leave(event: KeyboardEvent): void {
    if (event.key !== 'Enter' && event.key !== 'Escape') return;
    event.preventDefault();
    event.stopPropagation();
    const { view, getPos } = this.place;
    // The field is an atom and takes up one position, so the cursor lands right behind it.
    view.dispatch(view.state.tr.setSelection(TextSelection.create(view.state.doc, getPos()! + 1)));
    view.focus();
  }
}
