import { Extension, Node } from '@tiptap/core';
import { DOMSerializer } from '@tiptap/pm/model';

const CLASS = 'scriba-editor__signature-section';

/** Holds the signatures of a document. One moves or deletes it as a whole. */
const Section = Node.create({
  name: 'section',
  content: 'block+',
  atom: true,
  draggable: true,
  parseHTML: () => [{ tag: `section.${CLASS}` }],
  renderHTML: () => ['section', { class: CLASS }, 0],
  addNodeView:
    () =>
    ({ node, editor }) => {
      const dom = Object.assign(document.createElement('section'), { className: CLASS });
      dom.append(DOMSerializer.fromSchema(editor.schema).serializeFragment(node.content));
      return { dom };
    },
});

/** Other blocks can't hold it. */
const Root = Node.create({ name: 'template', topNode: true, content: '(block | section)+', priority: 2000 });

export const SignatureSection = Extension.create({ name: 'SignatureSectionSchema', addExtensions: () => [Root, Section] });
