import { type Editor, Extension } from '@tiptap/core';

const ID = 'block-';

/** Blocks can be addressed, such as from a link. */
export const BlockId = Extension.create({
  name: 'ToggleIDAttribute',
  addGlobalAttributes: () => [{ types: 'nodes', attributes: { id: { default: null, keepOnSplit: false } } }],
});

/** Gives the block at the cursor an id of its own, or takes it away. */
export function toggleId(editor: Editor): void {
  const { $from } = editor.state.selection;
  const id = $from.parent.attrs['id'] ? null : ID + crypto.randomUUID().slice(0, 8);
  editor.chain().focus().updateAttributes($from.parent.type.name, { id }).run();
}
