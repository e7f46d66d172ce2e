/*
 * Defines the node by which a field stands in a Tiptap text, and keeps the fields of the text and
 * the elements of the state in step. After a change of the document the plugin first sees to it
 * that no two fields share a token. `onUpdate` then compares the tokens in the text with those in
 * the state, and reports what was created or removed. The settings live in the state and are
 * written into the HTML for the clipboard alone.
 */
import { Node } from '@tiptap/core';
import { DOMSerializer, type Node as TextNode, type Schema } from '@tiptap/pm/model';
import { type EditorState, Plugin, type Transaction } from '@tiptap/pm/state';
import { DocumentElementChange } from '../../api/document-element';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { CustomCardView } from './custom-card.view';
import type { DocumentField } from './document-field';
import type { FieldContext } from './field-context';

const NAME = 'customCard';

/** A field that a person fills in. The text holds only which one it is. */
export function createCustomCard(context: FieldContext) {
  /** The tokens of copies, with those of their originals. */
  const copies = new Map<string, string>();
  const attribute = (name: string) => ({
    default: null,
    // `token` is written as `data-token` and read back from there, so a stored text finds its
    // fields again.
    parseHTML: (element: HTMLElement) => element.dataset[name],
    renderHTML: (attributes: Record<string, string>) => ({ [`data-${name}`]: attributes[name] }),
  });

  return Node.create({
    name: NAME,
    group: 'inline',
    inline: true,
    atom: true,
    draggable: true,
    addAttributes: () => ({
      token: attribute('token'),
      name: attribute('name'),
      type: attribute('type'),
      settings: { ...attribute('settings'), rendered: false },
    }),
    // A kind that nobody knows has no settings, and stays a word of the text.
    parseHTML: () => [
      { tag: 'span.custom-card', getAttrs: ({ dataset }) => (DocumentElementHelper.getKind(dataset['name'] ?? '') ? {} : false) },
    ],
    renderHTML: ({ HTMLAttributes }) => ['span', { class: 'custom-card', ...HTMLAttributes }],
    addNodeView: () => (place) => new CustomCardView(place, context),

    onUpdate({ editor }) {
      const held = fieldsOf(editor.state.doc);
      const tokens = new Set(held.map(({ token }) => token));
      const known = context.state.elements();
      const removed = known.filter(({ token }) => !tokens.has(token)).map((element) => ({ ...element, name: element.field_key }));
      // Fields that the state doesn't know yet. `copyOf` names the original of a pasted copy, and
      // is undefined for others.
      const added = held
        .filter(({ token }) => !context.state.element(token))
        .map((field) => ({ ...field, copyOf: copies.get(field.token) }));
      // Created ones go first, so an original that disappears in the same update hasn't been
      // reported as removed when its copy is.
      if (added.length) context.report({ type: DocumentElementChange.CreateElement, elements: added });
      if (removed.length) context.report({ type: DocumentElementChange.RemoveElement, elements: removed });
    },

    addProseMirrorPlugins() {
      return [
        new Plugin({
          props: { clipboardSerializer: withSettings(this.editor.schema, context) },
          // Comes before `onUpdate` sees the text. The transaction it adds leads to another call,
          // which finds the tokens distinct and returns null.
          appendTransaction: (changes, _before, state) => (changes.some(({ docChanged }) => docChanged) ? tellApart(state, copies) : null),
        }),
      ];
    },
  });
}

/** The clipboard takes fields into other templates too, where nobody knows their tokens. */
function withSettings(schema: Schema, { state }: FieldContext): DOMSerializer {
  const { nodes, marks } = DOMSerializer.fromSchema(schema);
  const write = (node: TextNode) => {
    const [tag, attributes] = nodes[NAME]!(node) as [string, object];
    // A token that the state doesn't know gives undefined, and ProseMirror leaves such an
    // attribute out.
    return [tag, { ...attributes, 'data-settings': JSON.stringify(state.element(node.attrs['token'])) }] as const;
  };
  return new DOMSerializer({ ...nodes, [NAME]: write }, marks);
}

/** Blocks that stay as they are keep their object: only the one in which somebody types is read again. */
const read = new WeakMap<TextNode, readonly DocumentField[]>();

function fieldsIn(block: TextNode): readonly DocumentField[] {
  // ProseMirror doesn't change nodes in place, so what was read from a block holds as long as that
  // block exists.
  const known = read.get(block);
  if (known) return known;
  const fields: DocumentField[] = [];
  // `void` matters: a callback that returns false keeps `descendants` out of the children of a
  // node, and fields deeper in a list would be missed.
  block.descendants(({ type, attrs }) => void (type.name === NAME && fields.push(attrs as DocumentField)));
  read.set(block, fields);
  return fields;
}

const fieldsOf = (text: TextNode): DocumentField[] => text.children.flatMap(fieldsIn);

/** A pasted copy becomes a field of its own. */
function tellApart({ doc, tr }: EditorState, copies: Map<string, string>): Transaction | null {
  const fields = fieldsOf(doc);
  // The usual case, with nothing to do: each field has a token, and none occurs twice.
  if (fields.every(({ token }) => token) && new Set(fields.map(({ token }) => token)).size === fields.length) return null;
  const seen = new Set<string>();
  doc.descendants(({ type, attrs }, position) => {
    if (type.name !== NAME) return;
    const { token: former } = attrs;
    // The first in the order of the text keeps its token. Of three fields with a, a and none, the
    // first keeps a, the second gets a new one noted as a copy of a, and the third a new one
    // without an original.
    const token = former && !seen.has(former) ? former : crypto.randomUUID();
    seen.add(token);
    if (token === former) return;
    if (former) copies.set(token, former);
    // Setting an attribute shifts nothing, so positions from `doc` still hold in `tr`.
    tr.setNodeAttribute(position, 'token', token);
  });
  return tr;
}
