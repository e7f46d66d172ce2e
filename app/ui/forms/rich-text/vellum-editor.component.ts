/*
 * Joins a text editor, which is loaded on demand, to an Angular form control. The form's text
 * arrives in writeValue and is kept in value until start has created the editor; from then on show
 * puts it in. What the user changes takes the way back: the editor calls report, which counts the
 * characters, tells the form and keeps a draft. Each transaction also refreshes the signals that
 * the toolbar and the template read.
 */
import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  Injector,
  NgZone,
  type OnDestroy,
  PendingTasks,
  ViewEncapsulation,
  booleanAttribute,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { type FormControl, NgControl } from '@angular/forms';
import { environment } from '@app/core/environment';
import type { Editor } from '@tiptap/core';
import { Subject } from 'rxjs';
import { LinkDirective } from '../../buttons/link.directive';
import { getBoundControl } from '../controls/bound-control';
import { FieldControlBase } from '../controls/field-control-base';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { SECTION_HEADING } from '../controls/section-heading';
import type { ControlMeta } from '../validation/validators/rich-text-validators';
import { EditorDraftService } from './editor-draft.service';
import type * as Engine from './editor-engine';
import { EDITOR_CUSTOM_ELEMENTS, EDITOR_PLUGINS } from './editor-plugin';
import { EditorToolbarComponent } from './editor-toolbar.component';
import { type EditorTool, SOURCE_TOOL, setImage, toolsOf } from './editor-tools';
import { EditorType } from './editor-type.options';
import { EditorUploads } from './editor-uploads';

declare global {
  interface Window {
    /** The editor that was opened last, for the plugins of features. */
    vellum?: Editor;
  }
}

/** Formatted text. The form gets its markup, and the validators the number of its characters. */
@Component({
  selector: 'vellum-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EditorToolbarComponent, FieldFrameComponent, FieldInputDirective, LinkDirective],
  templateUrl: './vellum-editor.component.html',
  styleUrls: ['../../services/rich-text/rich-text.css', './vellum-editor.component.css'],
  // The editor draws its text itself, without the marks by which Angular scopes styles.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [EditorUploads, provideControl(() => VellumEditorComponent)],
})
export class VellumEditorComponent extends FieldControlBase<string> implements AfterViewInit, OnDestroy {
  readonly type = input<`${EditorType}`>(EditorType.Full);
  readonly excludeFromToolbar = input<readonly string[]>(['toggleIDAttribute']);
  readonly removePlugins = input<readonly string[]>([]);
  /** Keeps unsaved text in the browser, and brings it back when the form gives none. */
  readonly autosave = input(false, { transform: booleanAttribute });
  /** Names the record. The screen hands it to `EditorDraftService.remove` once the text is saved. */
  readonly autosaveKey = input<string>();

  /**
   * Plugins send their changes here through the config that start gives them; the output passes
   * them on.
   */
  protected readonly elementChanges = new Subject<unknown>();
  readonly changeCustomElement = outputFromObservable(this.elementChanges);

  protected readonly editor = signal<Editor | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly isEmpty = signal(true);
  /** The markup itself, while one edits that. */
  protected readonly source = signal<string | undefined>(undefined);
  /** The tools in effect at the cursor, as one text: an equal one redraws nothing. */
  private readonly activeNames = signal('');
  /**
   * While the markup itself is edited, the cursor in the formatted text means nothing, so only the
   * tool for the source counts as active.
   */
  protected readonly active = computed(() => new Set((this.source() === undefined ? this.activeNames() : SOURCE_TOOL).split(' ')));

  private readonly allPlugins = inject(EDITOR_PLUGINS);
  private readonly plugins = computed(() => this.allPlugins.filter(({ name }) => !this.removePlugins().includes(name)));
  protected readonly tools = computed(() =>
    [...toolsOf[this.type()](), ...this.plugins().flatMap(({ tool }) => tool ?? [])].filter(
      ({ name }) => !this.excludeFromToolbar().includes(name),
    ),
  );

  protected readonly heading = inject(SECTION_HEADING, { optional: true });
  protected readonly uploads = inject(EditorUploads);
  private readonly customElements = inject(EDITOR_CUSTOM_ELEMENTS);
  private readonly drafts = inject(EditorDraftService);
  private readonly injector = inject(Injector);
  private readonly pendingTasks = inject(PendingTasks);
  private readonly zone = inject(NgZone);
  private readonly place = viewChild.required<ElementRef<HTMLElement>>('place');

  /**
   * Set in start before the editor signal, so code that has found an editor can rely on it.
   */
  private engine!: typeof Engine;
  /**
   * Loading and uploading may end after the component is gone; they ask this before they touch the
   * editor.
   */
  private isDestroyed = false;
  /**
   * The markup that form and editor last agreed on. It waits here while the editor loads, and
   * report compares with it to pass over updates that change nothing.
   */
  private value = '';

  ngAfterViewInit(): void {
    void this.start();
  }

  /**
   * With autosave, null asks for the draft, while an empty string is a text that somebody emptied
   * and stays empty.
   */
  override writeValue(value: string | null): void {
    if (value == null && this.autosave()) void this.restore();
    else this.show(value ?? '');
  }

  /**
   * The second argument keeps the editor from emitting an update, which is no change of the text.
   * Before there is an editor, start reads the state from disabled.
   */
  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    this.editor()?.setEditable(!isDisabled, false);
  }

  ngOnDestroy(): void {
    this.isDestroyed = true;
    this.editor()?.destroy();
    if (window.vellum === this.editor()) delete window.vellum;
  }

  /**
   * Can run again after a failure, as it resets hasFailed first. The pending task keeps the
   * application from counting as stable until the editor is there or has failed.
   */
  protected async start(): Promise<void> {
    this.hasFailed.set(false);
    const done = this.pendingTasks.add();
    const config = { customElements: this.customElements, changeCustomElement: (change: unknown) => this.elementChanges.next(change) };
    try {
      // Engine and plugins load side by side. If one of them fails, no editor is created.
      const [engine, ...plugins] = await Promise.all([import('./editor-engine'), ...this.plugins().map((plugin) => plugin.load(config))]);
      if (this.isDestroyed) return;
      this.engine = engine;
      // Outside the zone, the listeners of the editor don't start change detection at each key and
      // mouse move. What the form must hear is brought back into the zone by report.
      const editor = this.zone.runOutsideAngular(() =>
        engine.createEditor({
          element: this.place().nativeElement,
          type: this.type(),
          plugins,
          isEditable: !this.disabled,
          upload: this.uploads.isAllowed ? (file) => void this.upload(file) : undefined,
          // During creation the signal is still empty, so readState returns at once; show brings
          // the first state.
          onTransaction: () => this.readState(),
          onUpdate: () => this.report(),
        }),
      );
      window.vellum = editor;
      this.editor.set(editor);
      // The signal has to be set before this, as show reads it. Text that the form wrote during
      // loading gets into the editor here, and its characters are counted, which checkAgain needs.
      this.show(this.value);
      this.checkAgain();
    } catch (error) {
      console.error('[vellum-editor] The editor could not be loaded.', error);
      this.hasFailed.set(true);
    } finally {
      done();
    }
  }

  protected focus(event: Event): void {
    if ((event.target as HTMLElement).closest('.pkl-label')) this.editor()?.commands.focus();
  }

  /**
   * Opens the markup or closes it again; for other tools there is nothing to do here.
   */
  protected choose(tool: EditorTool): void {
    if (tool.name !== SOURCE_TOOL) return;
    const isOpen = this.source() !== undefined;
    // A line break after closing blocks makes the markup readable: <p>a</p><p>b</p> gets two
    // lines. The last tag gets none, nor does one that a line break follows already. The value of
    // the form stays as it is.
    this.source.set(isOpen ? undefined : this.value.replace(/<\/(p|h\d|li|ul|ol|blockquote|tr|table)>(?=.)/g, '$&\n'));
  }

  /**
   * Unlike show, this doesn't switch off the update, so report tells the form about the edited
   * markup.
   */
  protected editSource(event: Event): void {
    this.editor()!.commands.setContent((event.target as HTMLTextAreaElement).value);
  }

  protected async upload(file: File): Promise<void> {
    const src = await this.uploads.send(file);
    if (src && !this.isDestroyed) setImage(this.editor()!, src, file.name);
  }

  /**
   * Shows what the form gives, without telling the form. As no update is emitted, report doesn't
   * run, and the characters have to be counted here.
   */
  private show(value: string): void {
    this.value = value;
    this.source.set(undefined);
    const editor = this.editor();
    if (!editor) return;
    // Taking back a step must not bring back what another record held.
    editor.chain().setMeta('addToHistory', false).setContent(value, { emitUpdate: false }).setTextSelection(0).run();
    this.count(editor);
  }

  private async restore(): Promise<void> {
    const key = this.autosaveKey();
    if (!key) {
      if (!environment.production) console.error('[vellum-editor] An autosave key is required with the autosave option.');
      return;
    }
    // The text of the former record goes before the draft is read, so it isn't shown while one
    // waits.
    this.show('');
    const draft = await this.drafts.read(key).catch(() => '');
    // The form or the user may have been quicker.
    if (!draft || this.value || this.isDestroyed) return;
    this.show(draft);
    // The form gave no text, so it has to learn of the draft as of a change by the user.
    this.onChange(draft);
  }

  private report(): void {
    const editor = this.editor()!;
    const value = this.engine.readMarkup(editor);
    // First of all, for the validators.
    this.count(editor);
    if (value === this.value) return;
    this.value = value;
    // The callbacks lead into the form and its validators, which read the characters counted
    // above.
    this.zone.run(() => {
      this.onTouched();
      this.onChange(value);
    });
    const key = this.autosave() && this.autosaveKey();
    if (key) this.drafts.keep(key, value);
  }

  private readState(): void {
    const editor = this.editor();
    if (!editor) return;
    const { firstChild, childCount } = editor.state.doc;
    // A single empty paragraph counts as empty. An empty heading or list doesn't, as it already
    // shows something.
    this.isEmpty.set(childCount === 1 && firstChild!.type.name === 'paragraph' && !firstChild!.content.size);
    // Tools may hold further tools, whose states count as well; this goes one level deep.
    const tools = this.tools().flatMap((tool) => [tool, ...(tool.tools ?? [])]);
    this.activeNames.set(
      tools
        .filter((tool) => tool.isActive?.(editor))
        .map(({ name }) => name)
        .join(' '),
    );
  }

  private count(editor: Editor): void {
    const control = this.control;
    if (control) control.meta = { characters: this.engine.countCharacters(editor) };
  }

  /** The validators have seen the first value before its characters were counted. */
  private checkAgain(): void {
    const control = this.control;
    if (!control) return;
    // The first check is silent. Only when the validity turns out different is the check repeated
    // with events, so listeners hear nothing when the count changes nothing.
    const { valid } = control;
    control.updateValueAndValidity({ emitEvent: false });
    if (control.valid !== valid) control.updateValueAndValidity();
  }

  /** Looked up late: the binding asks for this field before it exists itself. */
  private get control(): (FormControl & { meta?: ControlMeta }) | undefined {
    // Looks at this element alone, so the binding of a field further out isn't taken for its own.
    // Without a binding there is nothing to count for.
    const binding = this.injector.get(NgControl, null, { self: true });
    return binding ? getBoundControl(binding) : undefined;
  }
}
