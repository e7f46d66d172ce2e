import { InjectionToken } from '@angular/core';
import type { AnyExtension } from '@tiptap/core';
import type { EditorTool } from './editor-tools';

/** What the application puts into texts beside their own markup, such as fields that are filled in later. */
export interface CustomElements {
  /** The label that a field has now. */
  getAutofillInfo(key: string): string | undefined;
}

export interface EditorConfig {
  readonly customElements: CustomElements;
  /** Tells the screen around the editor that such an element was added, changed or removed. */
  readonly changeCustomElement: (change: unknown) => void;
}

/** What a feature adds to editors. */
export interface EditorPlugin {
  /** By which `removePlugins` leaves it out. */
  readonly name: string;
  /** Called with the first editor, so that the editor's packages come no earlier. */
  load(config: EditorConfig): Promise<AnyExtension>;
  readonly tool?: EditorTool;
}

/** Provided by a screen or a feature: its editors have these plugins. */
export const EDITOR_PLUGINS = new InjectionToken<readonly EditorPlugin[]>('Editor plugins', { providedIn: 'root', factory: () => [] });

export const EDITOR_CUSTOM_ELEMENTS = new InjectionToken<CustomElements>('Editor custom elements', {
  providedIn: 'root',
  factory: () => ({ getAutofillInfo: () => undefined }),
});
