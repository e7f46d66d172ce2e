/*
 * Builds the buttons for the three editor types, and turns typed addresses into ones that a link
 * or picture can use. Small builders wrap an editor command together with the test that tells
 * whether it is in effect. The lists grow from one another: `full` contains `medium`, which
 * contains `light`. Addresses are made whole by `toAddress` before a tool applies them, so
 * `setLink` does not check them again.
 */
import type { ChainedCommands, Editor } from '@tiptap/core';
import { ColorPalette } from '../../display/chart/color-palette';
import { EditorType } from './editor-type.options';

/** A button of the toolbar. */
export interface EditorTool {
  /** By which `excludeFromToolbar` leaves it out. */
  readonly name: string;
  readonly label: string;
  /** A class of the icon font; without one the label is shown. */
  readonly icon?: string;
  readonly color?: string;
  isActive?(editor: Editor): boolean;
  /**
   * Left out where the button only unfolds something, or where the field around the toolbar does
   * the work, as for `SOURCE_TOOL`.
   */
  run?(editor: Editor): void;
  /** Unfolded by the button; where it does something itself, as long as that is in effect. */
  readonly tools?: readonly EditorTool[];
  /**
   * The toolbar looks at `tools` first, so a tool should have one or the other.
   */
  readonly address?: AddressTool;
}

/** Asks for the address of a page or a picture. */
export interface AddressTool {
  readonly hint: string;
  /** Whether a file may be given in its place. */
  readonly takesFile?: boolean;
  /**
   * Gives "" where the selection has no link or picture.
   */
  read(editor: Editor): string;
  /** An empty one takes the link or the picture away. */
  apply(editor: Editor, address: string): void;
}

type Command = (chain: ChainedCommands) => ChainedCommands;

/**
 * `isActive` is left out for commands that act once and leave no state, such as adding a row.
 */
const tool = (name: string, label: string, icon: string, command: Command, isActive?: EditorTool['isActive']): EditorTool => ({
  name,
  label,
  icon,
  isActive,
  // The chain gathers the focus and the command into one transaction, which takes effect at `run`.
  run: (editor) => command(editor.chain().focus()).run(),
});

/**
 * The name is also that of the mark in the editor's schema, so it cannot be changed freely.
 */
const mark = (name: string, label: string, icon: string): EditorTool =>
  tool(
    name,
    label,
    icon,
    (chain) => chain.toggleMark(name),
    (editor) => editor.isActive(name),
  );

/**
 * The level is part of the test, so only the button of the current level is lit. Pressing that one
 * turns the heading back into a paragraph.
 */
const heading = (level: 1 | 2 | 3, label: string, icon: string): EditorTool =>
  tool(
    `heading${level}`,
    label,
    icon,
    (chain) => chain.toggleHeading({ level }),
    (editor) => editor.isActive('heading', { level }),
  );

const alignment = (textAlign: string, label: string, icon: string): EditorTool =>
  tool(
    textAlign,
    label,
    icon,
    (chain) => chain.toggleTextAlign(textAlign),
    (editor) => editor.isActive({ textAlign }),
  );

/**
 * Text color and marker are two attributes of the same `textStyle` mark, and setting one keeps the
 * other. "No color" sets its own attribute to null, and the mark itself goes only when nothing is
 * left on it.
 */
const colors = (attribute: 'color' | 'backgroundColor', choices: Record<string, ColorPalette>): EditorTool[] => [
  ...Object.entries(choices).map(([label, color]) => ({
    ...tool(
      `${attribute}-${color}`,
      label,
      '',
      (chain) => chain.setMark('textStyle', { [attribute]: color }),
      (editor) => editor.isActive('textStyle', { [attribute]: color }),
    ),
    color,
  })),
  tool(`${attribute}-none`, $localize`No color`, 'ri-eraser-line', (chain) =>
    chain.setMark('textStyle', { [attribute]: null }).removeEmptyTextStyle(),
  ),
];

/**
 * A function and not a constant, so `$localize` looks the labels up when the tools are asked for,
 * not when the module loads.
 */
const light = (): EditorTool[] => [
  mark('bold', $localize`Bold`, 'ri-bold'),
  mark('italic', $localize`Italic`, 'ri-italic'),
  mark('underline', $localize`Underline`, 'ri-underline'),
  mark('strike', $localize`Strikethrough`, 'ri-strikethrough'),
  tool(
    'bulletList',
    $localize`Bulleted list`,
    'ri-list-unordered',
    (chain) => chain.toggleBulletList(),
    (editor) => editor.isActive('bulletList'),
  ),
  tool(
    'orderedList',
    $localize`Numbered list`,
    'ri-list-ordered',
    (chain) => chain.toggleOrderedList(),
    (editor) => editor.isActive('orderedList'),
  ),
  {
    name: 'link',
    label: $localize`Link`,
    icon: 'ri-link',
    isActive: (editor) => editor.isActive('link'),
    address: {
      hint: $localize`Address of a page, or an e-mail address`,
      read: (editor) => editor.getAttributes('link')['href'] ?? '',
      apply: setLink,
    },
  },
];

/**
 * Headings, alignment, pictures and tables need extensions that the light editor does not load.
 * The table is the one tool here that both runs and unfolds: the first press inserts three rows
 * and columns, later ones within it offer the changes.
 */
const medium = (): EditorTool[] => [
  {
    name: 'heading',
    label: $localize`Headings`,
    icon: 'ri-heading',
    // Without a level this holds for a heading of any size, so the group is lit with each of its
    // choices.
    isActive: (editor) => editor.isActive('heading'),
    tools: [
      heading(1, $localize`Large heading`, 'ri-h-1'),
      heading(2, $localize`Heading`, 'ri-h-2'),
      heading(3, $localize`Small heading`, 'ri-h-3'),
    ],
  },
  ...light(),
  {
    name: 'alignment',
    label: $localize`Alignment`,
    icon: 'ri-align-left',
    tools: [
      alignment('left', $localize`Left`, 'ri-align-left'),
      alignment('center', $localize`Center`, 'ri-align-center'),
      alignment('right', $localize`Right`, 'ri-align-right'),
      alignment('justify', $localize`Justify`, 'ri-align-justify'),
    ],
  },
  {
    name: 'image',
    label: $localize`Picture`,
    icon: 'ri-image-line',
    isActive: (editor) => editor.isActive('image'),
    address: {
      hint: $localize`Address of a picture`,
      takesFile: true,
      read: (editor) => editor.getAttributes('image')['src'] ?? '',
      apply: (editor, src) => (src ? setImage(editor, src) : editor.chain().focus().deleteSelection().run()),
    },
  },
  {
    ...tool(
      'table',
      $localize`Table`,
      'ri-table-2',
      (chain) => chain.insertTable({ rows: 3, cols: 3 }),
      (editor) => editor.isActive('table'),
    ),
    tools: [
      tool('addRow', $localize`Add a row`, 'ri-insert-row-bottom', (chain) => chain.addRowAfter()),
      tool('addColumn', $localize`Add a column`, 'ri-insert-column-right', (chain) => chain.addColumnAfter()),
      tool('deleteRow', $localize`Delete the row`, 'ri-delete-row', (chain) => chain.deleteRow()),
      tool('deleteColumn', $localize`Delete the column`, 'ri-delete-column', (chain) => chain.deleteColumn()),
      tool('deleteTable', $localize`Delete the table`, 'ri-delete-bin-line', (chain) => chain.deleteTable()),
    ],
  },
];

/**
 * This tool has no command of its own. The toolbar emits it through `choose`, and knows from the
 * same name in `active` that the source is shown.
 */
export const SOURCE_TOOL = 'source';

/**
 * The colors need `TextStyle`, which `createEditor` adds for the full type only. Labels serve as
 * keys of the choices, so two equal labels in one list would leave a single button.
 */
const full = (): EditorTool[] => [
  ...medium(),
  {
    name: 'color',
    label: $localize`Text color`,
    icon: 'ri-font-color',
    tools: colors('color', {
      [$localize`Gray`]: ColorPalette.Gray600,
      [$localize`Red`]: ColorPalette.Red600,
      [$localize`Orange`]: ColorPalette.Yellow800,
      [$localize`Green`]: ColorPalette.Green700,
      [$localize`Blue`]: ColorPalette.Blue700,
      [$localize`Purple`]: ColorPalette.Purple600,
    }),
  },
  {
    name: 'backgroundColor',
    label: $localize`Marker`,
    icon: 'ri-mark-pen-line',
    tools: colors('backgroundColor', {
      [$localize`Yellow`]: ColorPalette.Yellow200,
      [$localize`Green`]: ColorPalette.Green100,
      [$localize`Blue`]: ColorPalette.Purple300,
      [$localize`Red`]: ColorPalette.Red200,
      [$localize`Gray`]: ColorPalette.Gray200,
    }),
  },
  { name: SOURCE_TOOL, label: $localize`Source`, icon: 'ri-code-view' },
];

/**
 * Each call builds a new list. A tool added to one must have its command among the extensions that
 * `extensionsOf` gives the same type.
 */
export const toolsOf: Readonly<Record<`${EditorType}`, () => EditorTool[]>> = {
  [EditorType.Light]: light,
  [EditorType.Medium]: medium,
  [EditorType.Full]: full,
};

/** In place of a marked one. Writing goes on below. */
export const setImage = (editor: Editor, src: string, alt?: string): void =>
  void editor.chain().focus().setImage({ src, alt }).createParagraphNear().run();

function setLink(editor: Editor, href: string): void {
  // A cursor inside a link is widened to the whole link, so that it is changed or removed in one
  // piece. `editor.state` still has the old selection until the chain runs, and the test below
  // relies on that.
  const chain = editor.chain().focus().extendMarkRange('link');
  if (!href) {
    chain.unsetLink().run();
  } else if (editor.state.selection.empty && !editor.isActive('link')) {
    const text = href.replace(/^(mailto|tel):/, '');
    chain.insertContent({ type: 'text', text, marks: [{ type: 'link', attrs: { href } }] }).run();
  } else {
    chain.setLink({ href }).run();
  }
}

/** An address as people write it, made whole. Nothing when a text may not lead there. */
export function toAddress(text: string): string | undefined {
  const address = text.trim();
  // Taken as they stand: web, mail and phone addresses, paths from the root and anchors. Two
  // slashes at the start do not count as a path, because they lead to another host.
  if (/^(https?:\/\/\S|mailto:|tel:|\/(?!\/)|#)/i.test(address)) return address;
  // Colons and slashes are kept out, so no other scheme passes as a mail address.
  if (/^[^\s:/]+@[^\s:/]+$/.test(address)) return `mailto:${address}`;
  return /^[^\s:/?#@]+\.[^\s:/?#@]+(:\d+)?([/?#]\S*)?$/.test(address) ? `https://${address}` : undefined;
}

/** Whether a word in a text becomes a link by itself. Where a space is missing, as in "30 days.One more", none is meant. */
export const isPlainAddress = (word: string): boolean => /^(https?:\/\/|www\.)/i.test(word) || /@|\.(com|edu|gov|net|org)\b/.test(word);
