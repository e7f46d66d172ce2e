import { Node } from '@tiptap/core';
import type { CustomElements } from '@app/ui/forms/rich-text/editor-plugin';

/** A word that is filled in when a document is made, such as the name of the tenant. */
export const createHcard = ({ getAutofillInfo }: CustomElements) =>
  Node.create({
    name: 'span',
    group: 'inline',
    inline: true,
    atom: true,
    draggable: true,
    addAttributes: () => ({
      key: { default: null },
      name: {
        default: '',
        parseHTML: (element) => getAutofillInfo(element.getAttribute('key') ?? '') ?? element.textContent.trim(),
        rendered: false,
      },
      isDisabled: { default: false, parseHTML: (element) => element.classList.contains('disabled'), rendered: false },
    }),
    parseHTML: () => [{ tag: 'span.h-card' }],
    renderHTML: ({ node: { attrs }, HTMLAttributes }) => [
      'span',
      { class: attrs['isDisabled'] ? 'h-card disabled' : 'h-card', ...HTMLAttributes },
      attrs['name'],
    ],
    renderText: ({ node }) => node.attrs['name'],
  });
