/*
 * Drives two real text editors side by side through their harnesses and checks what ends up in the
 * form controls around them. Each test calls open, which signs in a property manager, renders both
 * editors and waits until the first can be edited. The text and the list of fields are checked
 * together, because a field lives in both: as a span with a token in the text, and as an element
 * with the same token in the list.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { setUpCoreHttp } from '@app/core/testing/core-http-testing';
import type { StoredFile } from '@app/core/model/stored-file';
import { LeaseActionService } from '@app/features/leases/api/lease-action.service';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { UserLandlordMode } from '@app/core/user/user-role';
import { EditorHarness } from '@app/ui/forms/rich-text/testing/editor.harness';
import { DocumentAssigneeType, type DocumentElement, DocumentElementKey, DocumentElementType } from '../api/document-element';
import { GroupType } from '../api/document-template';
import { DocumentTextEditorWrapperComponent } from './editor/document-text-editor-wrapper.component';

/**
 * Used both as the starting text and as the expected result, so it has to match the editor's own
 * markup to the letter, including the order of the attributes.
 */
const card = (token: string) => `<span class="custom-card" data-token="${token}" data-name="text_box" data-type="custom"></span>`;
const car: DocumentElement = {
  token: 'car',
  type: DocumentElementType.Custom,
  field_key: DocumentElementKey.TextBox,
  assignee_type: DocumentAssigneeType.Receiver,
  placeholder: 'Make and color',
  limit: 50,
};

/**
 * Two editors stand on the page so that the tests can tell whether a field, or a paste, reaches
 * the right one.
 */
@Component({
  selector: 'test-editors',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentTextEditorWrapperComponent],
  template: `
    <document-text-editor-wrapper [content]="content" [elements]="elements" [type]="type" />
    <document-text-editor-wrapper [content]="otherContent" [elements]="otherElements" [type]="type" />
  `,
})
class TestEditorsComponent {
  readonly type = GroupType.NoticeTenant;
  /**
   * The token in the card is that of the element below; without that match the card would have no
   * settings.
   */
  readonly content = new FormControl(`<p>Car: ${card('car')}</p>`);
  readonly elements = new FormControl<DocumentElement[]>([car]);
  readonly otherContent = new FormControl('');
  readonly otherElements = new FormControl<DocumentElement[]>([]);
}

async function open() {
  const http = setUpCoreHttp({ id: 7, mode: UserLandlordMode.PM });
  const fixture = TestBed.createComponent(TestEditorsComponent);
  const loader = TestbedHarnessEnvironment.loader(fixture);
  const editor = await loader.getHarness(EditorHarness);
  const page: HTMLElement = fixture.nativeElement;
  // Takes the first match on the page, so a selector without more detail means the first editor
  // and its aside.
  const find = <Found extends HTMLElement>(selector: string) => page.querySelector<Found>(selector)!;
  // Fields can be put into a text a moment after it shows.
  await vi.waitFor(() => expect(find('[contenteditable=true]')).not.toBeNull());
  await new Promise((resolve) => setTimeout(resolve));
  // Waits after the event, so that effects and rendering are done before a test reads the
  // controls.
  const choose = async (selector: string, event: Event) => {
    find(selector).dispatchEvent(event);
    await fixture.whenStable();
  };
  return { ...fixture.componentInstance, fixture, loader, host: http.host, editor, find, choose };
}

// The test browser has no layout, which the editor asks for when it scrolls to the cursor.
Object.assign(Range.prototype, { getClientRects: () => [], getBoundingClientRect: () => new DOMRect() });

/**
 * Has to bubble, as a real key press does, to reach listeners further up. A function gives each
 * use a new event.
 */
const enter = () => new KeyboardEvent('keydown', { key: 'Enter', bubbles: true });

// Reading the controls into the editor must not write them back, or a form would count as changed
// before anyone has edited it.
it('changes nothing by opening a template', async () => {
  const { content, elements } = await open();
  expect([content.dirty, elements.dirty, elements.value]).toEqual([false, false, [car]]);
});

// The cursor starts at the front of the text and moves behind each new field, so the result reads
// signature, initials, the pasted words, then "Car: ". Double-click and Enter are both tried on
// the way.
it('puts a field into the text of its own aside, and writes on behind it', async () => {
  const { content, elements, otherContent, editor, choose } = await open();
  await choose('[data-test="signature"]', new MouseEvent('dblclick', { bubbles: true }));
  await choose('[data-test="initials"]', enter());
  await editor.paste({ 'text/plain': 'Signed, ' });

  // New fields join the end of the list even though they stand before the car in the text, so the
  // last two are the new ones.
  const [signature, initials] = elements.value!.slice(-2);
  expect(elements.value!.map(({ field_key, assignee_type }) => [field_key, assignee_type])).toEqual([
    ['text_box', 'receiver'],
    ['signature', 'receiver'],
    ['initials', 'receiver'],
  ]);
  // Tokens of new fields are not known beforehand and are taken from the list. Name and type are
  // shortened to a dash, as the list has already shown them.
  expect(content.value!.replace(/data-name="\w+" data-type="custom"/g, '-')).toBe(
    `<p><span class="custom-card" data-token="${signature!.token}" -></span><span class="custom-card" data-token="${initials!.token}" -></span>Signed, Car: <span class="custom-card" data-token="car" -></span></p>`,
  );
  expect(otherContent.value).toBe('');
});

// Emptying the text drops the element too, so undo has to restore the placeholder and the limit
// along with the span.
it('brings a field back with its settings', async () => {
  const { elements, editor, content } = await open();
  await editor.setValue('');
  expect([content.value, elements.value]).toEqual(['', []]);
  await editor.press('z', { ctrlKey: true });
  expect(elements.value).toEqual([car]);
});

// Two spans with one token would share their settings, so the pasted one must get another token.
it('makes a field of its own of a pasted copy, with the same settings', async () => {
  const { elements, editor } = await open();
  await editor.paste({ 'text/html': card('car') });
  const tokens = elements.value!.map(({ token }) => token);
  expect(new Set(tokens).size).toBe(2);
  // Setting both tokens to the same value leaves only the settings to compare.
  expect(elements.value!.map((element) => ({ ...element, token: 'car' }))).toEqual([car, car]);
});

// The second editor starts without any elements, so the settings of the car can only come with
// what was copied. Here the token may stay, as it is new to that template.
it('takes copied fields into another template, with their settings', async () => {
  const { editor, loader, otherContent, otherElements } = await open();
  const [, other] = await loader.getAllHarnesses(EditorHarness);
  await other!.paste(await editor.copy());
  expect([otherElements.value, otherContent.value]).toMatchObject([[car], `<p>Car: ${card('car')}</p>`]);
});

it('gives a text box to whoever has filled it in', async () => {
  const { elements, find, fixture } = await open();
  const field = find<HTMLTextAreaElement>('.custom-card textarea');
  // The event has to follow the new value, since setting a value by code fires no input event.
  const type = async (value: string) => {
    field.value = value;
    field.dispatchEvent(new Event('input', { bubbles: true }));
    await fixture.whenStable();
    return elements.value;
  };
  // The typed tags stay plain letters, and the field passes from receiver to sender because the
  // sender has now filled it in.
  expect(await type('<b>Red</b>')).toEqual([{ ...car, prefilled_value: '<b>Red</b>', assignee_type: 'sender' }]);
  // Nothing was drawn anew under the cursor.
  expect(find('.custom-card textarea')).toBe(field);
  // Emptying the box gives it back to the receiver. The value stays as an empty text rather than
  // being removed.
  expect(await type('')).toEqual([{ ...car, prefilled_value: '', assignee_type: 'receiver' }]);
});

it('asks landlords for their signature where they have none yet, and shows it', async () => {
  const { elements, find, choose, loader, host, fixture } = await open();
  const picture = { file_url: '/signed.png' } as StoredFile;
  // Stands in for the step in which someone signs, and gives back the same picture for signature
  // and initials.
  const sign = vi.spyOn(TestBed.inject(LeaseActionService), 'addESignature').mockResolvedValue({ signature: picture, initials: picture });
  // The new field starts with the receiver and has its settings open; choosing "Me" makes it the
  // sender's, and that is what triggers the request for a signature.
  await choose('[data-test="signature"]', enter());
  await (await loader.getHarness(SelectHarness)).choose('Me');
  // The answer holds no signature, so the landlord has to be asked for one. expectOne also fails
  // if the settings were requested twice.
  host.expectOne(({ url }) => url.endsWith('/landlord/settings/signature')).flush({});
  // Signing begins only after the answer has been worked through, hence the waiting instead of a
  // direct check.
  await vi.waitFor(() => expect(sign).toHaveBeenCalledExactlyOnceWith(undefined));
  await fixture.whenStable();
  expect(elements.value!.at(-1)).toMatchObject({ field_key: 'signature', assignee_type: 'sender' });
  expect(find('.custom-card img').getAttribute('src')).toBe('/signed.png');
});

it('does not send the form around it when one presses Enter in the search', async () => {
  const { find, choose } = await open();
  // The search for autofills shows only once the second tab is open.
  await choose('document-elements-aside [role="tab"]:nth-of-type(2)', new MouseEvent('click', { bubbles: true }));
  const event = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true });
  // dispatchEvent gives false only when a listener has called preventDefault on a cancelable
  // event. That call is what keeps Enter from submitting the form.
  expect(find('.search').dispatchEvent(event)).toBe(false);
});

// A click on the card opens its settings, which have no place beside the list of autofills;
// changing the tab must close them.
it('closes the settings of a field with the list of fields to fill in', async () => {
  const { find, choose } = await open();
  await choose('.custom-card', new MouseEvent('click', { bubbles: true }));
  expect(find('document-aside-element')).not.toBeNull();
  await choose('document-elements-aside [role="tab"]:nth-of-type(2)', new MouseEvent('click', { bubbles: true }));
  expect(find('document-aside-element')).toBeNull();
});

it('keeps autofill fields, with the labels that they have now', async () => {
  const { content, editor } = await open();
  // The first field has a key, so its label is renewed for a property manager. The second has no
  // key and a label that no field has, so it must come through as it is.
  const old = '<span class="h-card disabled" key="landlord_email">Landlord email</span><span class="h-card">Old</span>';
  await editor.setValue('');
  await editor.paste({ 'text/html': `<p>${old}</p>` });
  expect(content.value).toBe(
    '<p><span class="h-card disabled" key="landlord_email">Property manager email</span><span class="h-card">Old</span></p>',
  );
});

it('holds signature sections at the top of the text alone, and blocks keep their ids', async () => {
  const { content, editor } = await open();
  // The id on the paragraph shows that attributes inside a section survive the paste too.
  const section = '<section class="scriba-editor__signature-section"><p id="block-1">Signed</p></section>';
  await editor.setValue('');
  // One section lies within a quote and one at the top level, so both rules are tried by a single
  // paste.
  await editor.paste({ 'text/html': `<blockquote><p>a</p>${section}</blockquote>${section}` });
  // Looks for a section between the start of a quote and its nearest end. The lookahead stops at
  // that end, so a section after the quote does not match.
  expect(content.value).not.toMatch(/<blockquote>(?:(?!<\/blockquote>).)*<section/);
  expect(content.value).toContain(section);
});
