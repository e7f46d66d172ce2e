/*
 * Tests the PDF editor through whole screens, with a local host that answers the requests and a
 * mocked `openPdf`, so no PDF is read. `open` brings up the form of document 131 and returns
 * helpers to find fields, press keys and save; the tests that use it judge by the elements in the
 * last PUT request. The others check that a viewer recovers once its file has a new address, and
 * how many kinds of field are offered.
 */
import type { HttpRequest } from '@angular/common/http';
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { DocumentElementConfig } from '../elements/document-element.config';
import { states } from '../../template.states';
import '../../edit/document-edit.component';
import '../../view/document-view.component';

/**
 * `vi.mock` is moved above the imports, so the mock it hands out has to be made in `vi.hoisted`,
 * which is moved up too.
 */
const { openPdf } = vi.hoisted(() => ({ openPdf: vi.fn() }));
vi.mock('./pdf-document', () => ({ openPdf }));

const feature: Feature = { states: { landlord: states } };
const ITEM = '/landlord/documents/131';

/** The test browser draws nothing, and has no layout: all pages lie in one corner. */
class Observer {
  /**
   * Never calls back: no sheet counts as near, so `draw` isn't called, and `room` stays 0.
   */
  observe() {}
  disconnect() {}
}

async function open() {
  for (const name of ['IntersectionObserver', 'ResizeObserver']) vi.stubGlobal(name, Observer);
  openPdf.mockImplementation(async () => ({
    pages: [1, 2, 3].map((number) => ({ number, width: 612, height: 792, draw: vi.fn() })),
    close: vi.fn(),
  }));
  const host = await localHost(['documents', 'files'], 'pm');
  const screen = await openScreen('/documents/personal/131/edit', { feature, host });
  // The fields are drawn once the mocked file has opened, so the helpers are of use after this
  // wait.
  await expect.poll(() => document.querySelectorAll('pdf-field').length).toBe(11);
  const find = <Found extends HTMLElement>(selector: string) => document.querySelector<Found>(selector)!;
  const press = async (key: string, more?: KeyboardEventInit) => {
    // Goes to whatever has the focus, so a test has to focus something first. It bubbles, to reach
    // listeners further out.
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...more }));
    await screen.texts();
  };
  const save = async () => {
    await screen.click('Update');
    return (screen.sent(`PUT ${ITEM}`).at(-1) as { elements: Record<string, unknown>[] }).elements;
  };
  return { screen, find, press, save };
}

it('lets fields be placed, moved and taken away without a mouse', async () => {
  const { find, press, save } = await open();
  // Enter on an entry beside the pages places the field and moves the focus to it, so the arrow
  // keys that follow move the new field.
  find('[data-test=signature]').focus();
  await press('Enter');
  expect(document.activeElement).toMatchObject({ tagName: 'PDF-FIELD' });
  await press('ArrowRight');
  await press('ArrowDown', { shiftKey: true });
  find('pdf-field[data-name=checkbox]').focus();
  await press('Delete');
  // It has no settings, and moves all the same.
  find('pdf-field.is-autofill').focus();
  await press('ArrowUp');
  expect(find('document-aside-element')).toBeNull();
  const elements = await save();
  // 11 at first, one placed and one deleted: 11 again.
  expect(elements).toHaveLength(11);
  expect(elements[0]).toMatchObject({ field_key: 'property_address', x_position: 118.75, y_position: 180 });
  expect(elements.at(-1)).toMatchObject({ field_key: 'signature', page_number: 1, x_position: 12.5, y_position: 51.88, width: 135 });
});

it('writes into the text box in which somebody types, whichever field is selected', async () => {
  const { find, press, save, screen } = await open();
  const text = find<HTMLTextAreaElement>('pdf-field[data-name=text_box] textarea');
  const type = async (value: string) => {
    text.value = value;
    text.dispatchEvent(new Event('input', { bubbles: true }));
    await screen.texts();
  };
  find('pdf-field[data-name=text_box]').focus();
  await press('Enter');
  expect(document.activeElement).toBe(text);
  // Another field takes the focus, yet the text has to land in the box that fires the event.
  find('pdf-field[data-name=initials]').focus();
  await type('Two');
  // The whole list is matched, so a second field with this text would fail the test.
  expect((await save()).filter(({ prefilled_value }) => prefilled_value === 'Two')).toMatchObject([
    { field_key: 'text_box', assignee_type: 'sender' },
  ]);
});

it.each([
  ['its form', '/documents/personal/131/edit'],
  ['its page', '/documents/personal/131/view'],
])('finds a PDF again whose address has ended, on %s', async (_where, path) => {
  for (const name of ['IntersectionObserver', 'ResizeObserver']) vi.stubGlobal(name, Observer);
  const host = await localHost(['documents', 'files'], 'pm');
  let day = 1;
  openPdf.mockImplementation(async (url: string) => {
    // An address ends with the day on which it was given: `#1` fails and `#2` opens.
    if (!url.endsWith('#2')) throw new Error('This address has ended.');
    return { pages: [{ number: 1, width: 612, height: 792, draw: vi.fn() }], close: vi.fn() };
  });
  // Answers as the local host does, but marks the address of the file with the day, so a request
  // after `day = 2` brings one that opens.
  const answer = async (request: HttpRequest<unknown>) => {
    const told = await host.answer(request);
    const file = (told as { uploaded_file?: { file_url: string } } | null)?.uploaded_file;
    if (file) file.file_url += `#${day}`;
    return told;
  };
  // The viewer logs the failure that is provoked here.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const screen = await openScreen(path, { feature, host: { ...host, answer } });
  await expect.poll(() => screen.texts('failure-placeholder')).toHaveLength(1);
  day = 2;
  await screen.click('Try again');
  await expect.poll(() => document.querySelectorAll('.dropzone-page').length).toBe(1);
});

it.each([
  ['a text', true, true, 6],
  ['a PDF, to landlords', false, false, 7],
  ['a PDF, to staff', false, true, 9],
])('offers the fields of %s', (_what, isTextEditor, isStaff, count) => {
  // For a PDF staff get two kinds more than landlords, 9 instead of 7.
  expect(DocumentElementConfig.kindsFor(isTextEditor, isStaff)).toHaveLength(count);
});
