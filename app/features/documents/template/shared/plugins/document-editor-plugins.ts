import { Injector, type Provider, inject } from '@angular/core';
import { EDITOR_CUSTOM_ELEMENTS, EDITOR_PLUGINS, type EditorPlugin } from '@app/ui/forms/rich-text/editor-plugin';
import { DocumentEditorState } from '../editor/document-editor.state';
import { DocumentElementDomService } from '../elements/document-element-dom.service';

/** What the editor of templates can do beside the formatting of texts. Its packages come with the first editor. */
function createPlugins(): EditorPlugin[] {
  const [state, dom, injector] = [inject(DocumentEditorState), inject(DocumentElementDomService), inject(Injector)];
  return [
    { name: 'Hcard', load: async ({ customElements }) => (await import('./hcard')).createHcard(customElements) },
    {
      name: 'CustomCard',
      load: async ({ changeCustomElement: report }) => (await import('./custom-card')).createCustomCard({ state, dom, injector, report }),
    },
    {
      name: 'FieldPlacing',
      load: async ({ customElements }) => (await import('./field-placing')).createFieldPlacing(state, customElements),
    },
    { name: 'SignatureSectionSchema', load: async () => (await import('./signature-section')).SignatureSection },
    {
      name: 'ToggleIDAttribute',
      load: async () => (await import('./toggle-id')).BlockId,
      tool: {
        name: 'toggleIDAttribute',
        label: $localize`:Of a block of text:ID`,
        isActive: ({ state: { selection } }) => !!selection.$from.parent.attrs['id'],
        run: (editor) => void import('./toggle-id').then(({ toggleId }) => toggleId(editor)),
      },
    },
  ];
}

export const provideDocumentPlugins = (): Provider[] => [
  { provide: EDITOR_PLUGINS, useFactory: createPlugins },
  {
    provide: EDITOR_CUSTOM_ELEMENTS,
    useFactory: () => {
      const state = inject(DocumentEditorState);
      return { getAutofillInfo: (key: string) => state.nameAutofill(key) };
    },
  },
];
