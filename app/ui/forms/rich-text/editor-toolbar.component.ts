/*
 * Runs the tools of a rich text from its buttons and remembers which one is unfolded. `press` runs
 * a tool, unfolds its list or address field, or does both, and then emits `choose`. A typed
 * address goes on through `apply`, a chosen file through `give`. What is in effect at the cursor
 * comes from outside in `active`.
 */
import { ChangeDetectionStrategy, Component, type ElementRef, computed, effect, input, output, signal, viewChild } from '@angular/core';
import type { Editor } from '@tiptap/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { type EditorTool, SOURCE_TOOL, toAddress } from './editor-tools';

/** The buttons over a rich text. One stop for the tab key; arrows lead from button to button. */
@Component({
  selector: 'editor-toolbar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, BtnIconDirective],
  templateUrl: './editor-toolbar.component.html',
  styleUrl: './editor-toolbar.component.css',
  // The text keeps the cursor while one clicks.
  host: { '(mousedown)': 'keepCursor($event)', '(keydown)': 'move($event)', '(keydown.escape)': 'leave($event)' },
})
export class EditorToolbarComponent {
  /** Missing while it is being loaded. */
  readonly editor = input<Editor>();
  readonly tools = input.required<readonly EditorTool[]>();
  /** Names of the tools that are in effect at the cursor. */
  readonly active = input.required<ReadonlySet<string>>();
  readonly takesFiles = input(false);
  readonly file = output<File>();
  /** For tools that act on the field and not on its text. */
  readonly choose = output<EditorTool>();

  /** The button that the tab key stops at. */
  protected readonly current = signal(0);
  private readonly openName = signal<string | undefined>(undefined);
  /**
   * A tool that also runs something is open only while it is in effect: the table's list goes when
   * the cursor leaves the table, and returns with it, as `openName` is kept.
   */
  protected readonly open = computed(() => {
    const tool = this.tools().find(({ name }) => name === this.openName());
    return tool?.run && !this.active().has(tool.name) ? undefined : tool;
  });
  protected readonly isRefused = signal(false);
  protected readonly sourceTool = SOURCE_TOOL;
  protected readonly isSource = computed(() => this.active().has(SOURCE_TOOL));
  private readonly bar = viewChild.required<ElementRef<HTMLElement>>('bar');
  private readonly addressField = viewChild<ElementRef<HTMLInputElement>>('text');

  constructor() {
    // The field exists only while it is unfolded, so this runs each time it appears.
    effect(() => this.addressField()?.nativeElement.focus());
  }

  protected press(tool: EditorTool): void {
    const editor = this.editor()!;
    // Read before the name is cleared, since `open` depends on it. A second press then only
    // closes.
    const isOpen = this.open() === tool;
    this.openName.set(undefined);
    if (isOpen) {
      editor.commands.focus();
      return;
    }
    const unfolds = tool.tools ?? tool.address;
    // With the cursor in a table, the table button unfolds its list and does not insert another
    // table.
    if (!unfolds || !this.active().has(tool.name)) tool.run?.(editor);
    if (unfolds) {
      this.isRefused.set(false);
      this.openName.set(tool.name);
    }
    this.choose.emit(tool);
  }

  protected apply({ address }: EditorTool, text: string): void {
    const whole = toAddress(text);
    // Blank text is not refused: it goes on as "" and takes the link away. Refused text leaves the
    // field open.
    this.isRefused.set(!!text.trim() && !whole);
    if (this.isRefused()) return;
    this.openName.set(undefined);
    address!.apply(this.editor()!, whole ?? '');
  }

  protected give({ target }: Event): void {
    const { files } = target as HTMLInputElement;
    this.openName.set(undefined);
    if (files?.[0]) this.file.emit(files[0]);
  }

  protected move(event: KeyboardEvent): void {
    const bar = this.bar().nativeElement;
    // Keys pressed in an unfolded field keep their usual meaning.
    if (!bar.contains(event.target as Node)) return;
    const last = this.tools().length - 1;
    const next = { ArrowLeft: this.current() - 1, ArrowRight: this.current() + 1, Home: 0, End: last }[event.key];
    if (next === undefined) return;
    event.preventDefault();
    // Wraps at both ends. With seven tools, left from 0 gives (-1 + 7) % 7 = 6, and right from 6
    // gives 14 % 7 = 0.
    this.current.set((next + last + 1) % (last + 1));
    // Needs one button for each tool in the bar, in the order of `tools`.
    bar.querySelectorAll('button')[this.current()]!.focus();
  }

  protected keepCursor(event: Event): void {
    // An input needs the default action to get the focus.
    if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
  }

  protected leave(event: Event): void {
    // With nothing unfolded, Escape is left to whatever surrounds the toolbar.
    if (!this.open()) return;
    // A dialog around the field stays open.
    event.stopPropagation();
    this.openName.set(undefined);
    this.editor()?.commands.focus();
  }
}
