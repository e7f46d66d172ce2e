/*
 * Runs the editor inside a small form and compares what the form hears with what the user does
 * through the harness. Further tests cover what pasted markup may keep, drafts in local storage,
 * elements brought by a plugin, and the two functions that judge addresses. Tests of the editor
 * begin with open; the one about keeping drafts works on the service alone.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { Node } from '@tiptap/core';
import { RichTextValidators } from '../validation/validators/rich-text-validators';
import { EditorDraftService } from './editor-draft.service';
import { EDITOR_CUSTOM_ELEMENTS, EDITOR_PLUGINS, type EditorPlugin } from './editor-plugin';
import { isPlainAddress, toAddress } from './editor-tools';
import { EditorHarness } from './testing/editor.harness';
import { VellumEditorComponent } from './vellum-editor.component';

/**
 * The limit of five characters is low enough for short words to pass or break it, and the key lets
 * each text be kept as a draft.
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, VellumEditorComponent],
  template: `<vellum-editor autosave autosaveKey="lease:5" [formControl]="control" />`,
})
class TestFormComponent {
  readonly control = new FormControl<string | null>('', RichTextValidators.maxCharacters(5));
}

/**
 * The value is set before the first rendering, so it reaches the editor as the first text of the
 * form. Getting the harness waits until the editor has loaded. The id of the user becomes part of
 * the key of a draft.
 */
async function open(value: string | null) {
  setUpCoreHttp({ id: 7 });
  const fixture = TestBed.createComponent(TestFormComponent);
  const { control } = fixture.componentInstance;
  control.setValue(value);
  const editor = await TestbedHarnessEnvironment.loader(fixture).getHarness(EditorHarness);
  return { control, editor };
}

afterEach(() => localStorage.clear());

it('tells the form what the user writes, once its characters are counted', async () => {
  const { control, editor } = await open('<p>Hi</p>');
  const heard: unknown[] = [];
  // The errors are read at the moment of the event. They would be those of the text before if the
  // characters were counted after the form is told.
  control.valueChanges.subscribe((value) => heard.push([value, control.errors?.['vellumMaxCharacters']]));
  await editor.setValue('Hello');
  await editor.setValue('Hello!');
  await editor.setValue('  ');
  // "Hello" has just the five characters allowed, "Hello!" one more. A text of mere spaces reaches
  // the form as an empty string, not as an empty paragraph.
  expect(heard).toEqual([
    ['<p>Hello</p>', undefined],
    ['<p>Hello!</p>', { requiredLength: 5, actualLength: 6 }],
    ['', undefined],
  ]);
});

// The eight characters of the first text break the limit, though the validator ran before they
// were counted. The div stays in the value of the form, as showing a text doesn't write it back.
it('checks a text that the form brings, without taking it for a change', async () => {
  const { control } = await open('<div>Too long</div>');
  expect(control.value).toBe('<div>Too long</div>');
  expect([control.valid, control.dirty, control.touched]).toEqual([false, false, false]);
  control.setValue('<p>Short</p>');
  expect(control.valid).toBe(true);
});

it('lets no code into the text', async () => {
  const { control, editor } = await open('');
  await editor.paste({
    'text/html':
      '<p onclick="x()">a</p><img src="/b" onerror="x()"><a href="javascript:x()">c</a><script>x()</script><iframe src="/d"></iframe>',
  });
  // The link loses its address but keeps its word, the picture keeps only its source, and the
  // script and the frame leave nothing behind.
  expect(control.value).toBe('<p>a</p><img src="/b"><p>c</p>');
});

it('leaves out pictures that only their author could see', async () => {
  const { control, editor } = await open('');
  await editor.paste({ 'text/html': '<p>Logo: <img src="file:///C:/logo.png"><img src="https://example.com/logo.png"></p>' });
  // The picture with a web address stays and stands beside the paragraph, not in it.
  expect(control.value).toBe('<p>Logo:</p><img src="https://example.com/logo.png">');
});

describe('a draft', () => {
  // The id of the user comes first, so people who share a browser have drafts of their own.
  const KEY = '@7@lease:5';

  it.each([
    ['stands in for a missing text', null, 'Draft', '<p>Draft</p>'],
    ['stays away from a text that was emptied', '', '', ''],
  ])('%s', async (_case, value, shown, told) => {
    // The draft is there in both cases. Only null lets it in, and then the form is told of it as
    // well.
    localStorage.setItem(KEY, JSON.stringify('<p>Draft</p>'));
    const { control, editor } = await open(value);
    expect([await editor.value(), control.value]).toEqual([shown, told]);
  });

  // The timers are replaced before the first text is kept, so the test decides when the pause is
  // over. Of two texts in quick succession the later one is stored. Removing also drops a text
  // that still waits: "ABC" isn't written when its pause ends.
  it('is kept when one pauses, and never comes back after the text was saved', async () => {
    setUpCoreHttp({ id: 7 });
    vi.useFakeTimers();
    const drafts = TestBed.inject(EditorDraftService);
    drafts.keep('lease:5', 'A');
    drafts.keep('lease:5', 'AB');
    await vi.advanceTimersByTimeAsync(1000);
    expect(await drafts.read('lease:5')).toBe('AB');

    drafts.keep('lease:5', 'ABC');
    await drafts.remove('lease:5');
    await vi.advanceTimersByTimeAsync(1000);
    expect(localStorage.getItem(KEY)).toBeNull();
    vi.useRealTimers();
  });
});

// The label is made from the key at each rendering and not read from the markup, so "Old label"
// gives way to "The tenant".
it("keeps a feature's own elements, labelled as the feature knows them now", async () => {
  const field: EditorPlugin = {
    name: 'field',
    load: async ({ customElements }) =>
      Node.create({
        name: 'field',
        group: 'inline',
        inline: true,
        atom: true,
        addAttributes: () => ({ key: {} }),
        parseHTML: () => [{ tag: 'span[key]' }],
        renderHTML: ({ HTMLAttributes }) => ['span', HTMLAttributes, customElements.getAutofillInfo(HTMLAttributes['key']) ?? ''],
      }),
    tool: { name: 'field', label: 'Field', run: (editor) => void editor.commands.insertContent({ type: 'field', attrs: { key: 'rent' } }) },
  };
  // The providers have to be in place before open creates the component, which injects them.
  TestBed.configureTestingModule({
    providers: [
      { provide: EDITOR_PLUGINS, useValue: [field] },
      { provide: EDITOR_CUSTOM_ELEMENTS, useValue: { getAutofillInfo: (key: string) => `The ${key}` } },
    ],
  });
  const { control, editor } = await open('<p><span key="tenant">Old label</span></p>');
  expect(await editor.value()).toBe('The tenant');
  await editor.choose('field');
  // The new element stands first, because showing a text puts the cursor at its beginning.
  expect(control.value).toBe('<p><span key="rent">The rent</span><span key="tenant">The tenant</span></p>');
});

// A bare host gets https and a mail address gets mailto, while a path within the application stays
// as it is. Undefined means that no link may be made: for schemes that run or carry content, for
// an address that names a host without a scheme, and for text with spaces.
it.each([
  ['example.com/a?b=1', 'https://example.com/a?b=1'],
  [' http://example.com ', 'http://example.com'],
  ['anna@example.com', 'mailto:anna@example.com'],
  ['/leases/5', '/leases/5'],
  ['javascript:alert(1)', undefined],
  ['data:text/html,x.y', undefined],
  ['//evil.example', undefined],
  ['two words', undefined],
])('leads from the address %s to %s', (text, address) => expect(toAddress(text)).toBe(address));

// A forgotten space after a full stop also looks like a host. In "days.One" and "day.In" the
// capital after the dot marks a new sentence, while a capital at the start, as in "Https", does no
// harm.
it.each([
  ['example.com/a', true],
  ['www.example.is', true],
  ['Https://example.is', true],
  ['anna@example.is', true],
  ['days.One', false],
  ['day.In', false],
])('makes a link of the word %s: %s', (word, isLink) => expect(isPlainAddress(word)).toBe(isLink));
