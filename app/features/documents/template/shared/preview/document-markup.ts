import { createCleaner } from '@app/ui/services/rich-text/rich-text.pipe';

/** By element: the classes with which it may come, and the attributes that go with them. */
const kept: Readonly<Record<string, readonly string[]>> = {
  'SPAN h-card': ['key'],
  'SPAN h-card disabled': ['key'],
  'SPAN custom-card': ['data-token', 'data-name', 'data-type'],
  'SECTION scriba-editor__signature-section': [],
};

/** The text of a template, fit to be shown: its fields, its signatures and the ids of its blocks stay. */
export const cleanDocument = createCleaner({
  tags: ['section'],
  keeps: (element, name, value) =>
    name === 'id'
      ? /^block-\w+$/.test(value)
      : !!kept[`${element.tagName} ${name === 'class' ? value : element.className}`]?.concat('class').includes(name),
});
