import { type Editor, Extension } from '@tiptap/core';
import type { Node } from '@tiptap/pm/model';
import { NodeSelection, Plugin, type Selection, TextSelection } from '@tiptap/pm/state';
import type { EditorView } from '@tiptap/pm/view';
import type { CustomElements } from '@app/ui/forms/rich-text/editor-plugin';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { DocumentAutofillHelper } from '../editor/document-autofill.helper';
import type { DocumentEditorState } from '../editor/document-editor.state';
import type { FieldSource } from './document-field';

const FIELDS = ['span', 'customCard'];

const isField = (selection: Selection): selection is NodeSelection =>
  selection instanceof NodeSelection && FIELDS.includes(selection.node.type.name);

/** Puts fields from the aside of this editor into its text, and keeps them there while one writes on. */
export const createFieldPlacing = (state: DocumentEditorState, { getAutofillInfo }: CustomElements) => {
  const toNode = ({ schema }: EditorView['state'], { type, key }: FieldSource): Node =>
    DocumentElementHelper.isAutofill(type)
      ? schema.nodes['span']!.create({ key, name: getAutofillInfo(key) })
      : schema.nodes['customCard']!.create({ token: crypto.randomUUID(), name: key, type });

  return Extension.create({
    name: 'fieldPlacing',
    onCreate() {
      state.insert = (source) => insert(this.editor, toNode(this.editor.state, source));
      state.remove = () => remove(this.editor, state.activeElement()?.token);
    },
    onDestroy: () => (state.insert = state.remove = undefined),
    onSelectionUpdate({
      editor: {
        state: { selection },
      },
    }) {
      state.setActiveElement(isField(selection) ? selection.node.attrs['token'] : undefined);
    },
    addProseMirrorPlugins() {
      return [
        new Plugin({
          props: {
            handleDrop: (view, event) => {
              if (!state.dragged) return false;
              const place = view.posAtCoords({ left: event.clientX, top: event.clientY });
              if (place) insert(this.editor, toNode(view.state, state.dragged), place.pos);
              return true;
            },
            handleKeyDown: (view, event) => {
              if (changesText(event)) stepBehind(view);
              return false;
            },
            handlePaste: (view) => {
              stepBehind(view);
              return false;
            },
            transformPastedHTML: (html) => DocumentAutofillHelper.replaceJoinedSpaces(html),
          },
        }),
      ];
    },
  });
};

function insert({ view }: Editor, node: Node, place?: number): void {
  if (place === undefined) stepBehind(view);
  const { tr } = view.state;
  if (place !== undefined) tr.setSelection(TextSelection.near(tr.doc.resolve(place)));
  tr.replaceSelectionWith(node);
  const position = tr.selection.from - node.nodeSize;
  if (tr.doc.nodeAt(position)?.type === node.type) tr.setSelection(NodeSelection.create(tr.doc, position));
  view.dispatch(tr.scrollIntoView());
  view.focus();
}

function remove({ view }: Editor, token: string | undefined): void {
  const { doc, tr } = view.state;
  doc.descendants((node, position) => {
    if (token && node.attrs['token'] === token) tr.delete(position, position + node.nodeSize);
  });
  view.dispatch(tr);
  view.focus();
}

const changesText = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent): boolean =>
  (key.length === 1 && !metaKey && (!ctrlKey || altKey)) || ['Enter', 'Process', 'Unidentified'].includes(key);

/** What one writes next must not take the place of the field that was just put there. */
function stepBehind(view: EditorView): void {
  const { selection, doc, tr } = view.state;
  if (isField(selection)) view.dispatch(tr.setSelection(TextSelection.create(doc, selection.to)));
}
