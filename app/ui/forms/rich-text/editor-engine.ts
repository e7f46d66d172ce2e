import { type AnyExtension, Editor, type Extensions, getHTMLFromFragment, isNodeEmpty } from '@tiptap/core';
import { Image } from '@tiptap/extension-image';
import { Table, TableKit } from '@tiptap/extension-table';
import { TextAlign } from '@tiptap/extension-text-align';
import { BackgroundColor, Color, TextStyle } from '@tiptap/extension-text-style';
import { StarterKit } from '@tiptap/starter-kit';
import { Fragment, type Node } from '@tiptap/pm/model';
import { isPlainAddress } from './editor-tools';
import { EditorType } from './editor-type.options';
import { readOfficeMarkup } from './office-markup';

/** This file brings the editor's packages: it is loaded with the first editor. */
export interface EngineOptions {
  /** Becomes the place where one writes. */
  element: HTMLElement;
  type: `${EditorType}`;
  plugins: AnyExtension[];
  isEditable: boolean;
  /** Takes pictures that are pasted or dropped. */
  upload?: (file: File) => void;
  /** The text, the selection or the marks at the cursor have changed. */
  onTransaction: () => void;
  onUpdate: () => void;
}

const link = { openOnClick: false, defaultProtocol: 'https', shouldAutoLink: isPlainAddress };
const onlyInLongTexts = {
  heading: false,
  blockquote: false,
  code: false,
  codeBlock: false,
  horizontalRule: false,
  trailingNode: false,
} as const;

/** The keyboard leaves a table after its last cell. */
const PassableTable = Table.extend({
  addKeyboardShortcuts() {
    return { ...this.parent?.(), Tab: () => this.editor.commands.goToNextCell() };
  },
});

/** Office programs also paste pictures by their place on the author's disk, where nobody else finds them. */
const SharedImage = Image.extend({ parseHTML: () => [{ tag: 'img[src]:not([src^="data:"], [src^="file:"])' }] });

function extensionsOf(type: `${EditorType}`): Extensions {
  if (type === EditorType.Light) return [StarterKit.configure({ link, ...onlyInLongTexts })];
  return [
    // One can write on below a table or a picture.
    StarterKit.configure({ link, trailingNode: { notAfter: ['heading', 'bulletList', 'orderedList'] } }),
    TextAlign.configure({ types: ['heading', 'paragraph'] }),
    SharedImage,
    PassableTable,
    TableKit.configure({ table: false }),
    ...(type === EditorType.Full ? [TextStyle, Color, BackgroundColor] : []),
  ];
}

/** The line in which one writes stays above the buttons at the foot of a page, as a field does that gets the focus. */
const distances = (least: number) => ({
  top: least,
  right: least,
  left: least,
  get bottom() {
    return least + (parseFloat(getComputedStyle(document.documentElement).scrollPaddingBottom) || 0);
  },
});

export function createEditor({ element, type, plugins, isEditable, upload, onTransaction, onUpdate }: EngineOptions): Editor {
  const takePictures = (data: DataTransfer | null): boolean => {
    const pictures = [...(data?.files ?? [])].filter((file) => file.type.startsWith('image/'));
    // Office programs put a picture of the text beside the text.
    if (!upload || type === EditorType.Light || !pictures.length || data?.getData('text/html')) return false;
    pictures.forEach(upload);
    return true;
  };
  return new Editor({
    element: { mount: element },
    extensions: [...extensionsOf(type), ...plugins],
    editable: isEditable,
    injectCSS: false,
    editorProps: {
      scrollThreshold: distances(0),
      scrollMargin: distances(5),
      transformPastedHTML: readOfficeMarkup,
      handlePaste: (_view, { clipboardData }) => takePictures(clipboardData),
      // Any other file the browser would open in place of the page.
      handleDrop: (_view, { dataTransfer }, text) => takePictures(dataTransfer) || (!text.size && !!dataTransfer?.files.length),
    },
    onTransaction,
    onUpdate,
  });
}

/** Long texts are read at every letter. Only the block in which one writes has changed. */
const written = new WeakMap<Node, string>();

function writeBlock(block: Node): string {
  const markup = written.get(block) ?? getHTMLFromFragment(Fragment.from(block), block.type.schema);
  written.set(block, markup);
  return markup;
}

/** The markup of the text; nothing for a text without a word or a picture. */
export function readMarkup(editor: Editor): string {
  const isBlank = isNodeEmpty(editor.state.doc, { ignoreWhitespace: true });
  return isBlank
    ? ''
    : editor.state.doc.children
        .map(writeBlock)
        .join('')
        .replace(/(<p[^<>]*><\/p>)+$/, '');
}

export const countCharacters = (editor: Editor): number => editor.getText({ blockSeparator: '' }).length;
