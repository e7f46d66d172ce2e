/*
 * Checks the text and field logic without drawing an editor: the renaming of autofills by working
 * mode, the filtering of markup, the default signatures, and the way fields are filled in and
 * assigned. The helpers are called directly with tables of input and output. The other tests use
 * setUp, which provides the editor's services and a signed-in user, and then read results from the
 * shared state or from the generated nodes.
 */
import { TestBed } from '@angular/core/testing';
import { setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { UserLandlordMode } from '@app/core/user/user-role';
import { DocumentAssigneeType, type DocumentElement, DocumentElementKey, DocumentElementType } from '../api/document-element';
import { GroupType } from '../api/document-template';
import { provideDocumentEditor } from './document-editor.providers';
import { DocumentAutofillHelper } from './editor/document-autofill.helper';
import { DocumentEditorService } from './editor/document-editor.service';
import { DocumentEditorState } from './editor/document-editor.state';
import { DocumentTextEditorService } from './editor/document-text-editor.service';
import { DocumentElementDomService } from './elements/document-element-dom.service';
import { DocumentElementHelper } from './elements/document-element.helper';
import { DocumentOptionService } from './elements/document-option.service';
import { cleanDocument } from './preview/document-markup';

const { PM, Landlord } = UserLandlordMode;
/**
 * Builds one autofill in a paragraph. Without a key it is like an early text, which has to be
 * recognised by its label.
 */
const fill = (label: string, key?: string, more = '') => `<p><span class="h-card${more}"${key ? ` key="${key}"` : ''}>${label}</span></p>`;

// A field without a key is looked up by its label whatever the case, so "landlord email" gets the
// key landlord_email and the label of the current mode. A key without a label for the modes, such
// as rent_amount, is left alone. The short blank becomes ten underscores and stops being a field.
it.each([
  ['takes the words of property managers', PM, fill('LANDLORD EMAIL', 'landlord_email'), fill('Property manager email', 'landlord_email')],
  ['takes those of landlords', Landlord, fill('Property manager email', 'landlord_email'), fill('Landlord email', 'landlord_email')],
  ['finds out what early texts mean', PM, fill('landlord email'), fill('Property manager email', 'landlord_email')],
  ['switches owners off', Landlord, fill('Owner phone', 'owner_phone'), fill('Owner phone', 'owner_phone', ' disabled')],
  ['switches owners on', PM, fill('Owner phone', 'owner_phone', ' disabled'), fill('Owner phone', 'owner_phone')],
  ['leaves other fields alone', PM, fill('My rent', 'rent_amount'), fill('My rent', 'rent_amount')],
  ['draws lines to write on', PM, fill('Blank element short', 'blank_element_short'), '<p>__________</p>'],
  ['leaves the same words outside of fields', PM, '<p>Landlord email</p>', '<p>Landlord email</p>'],
])('a text that is opened in a mode %s', (_case, mode, html, shown) =>
  expect(DocumentAutofillHelper.replaceAutofillsByMode(html, mode)).toBe(shown),
);

// Only a space with a visible character on both sides is replaced. In the second row one follows a
// plain space and the other ends the text, so both stay.
it.each([
  ['a&nbsp;b&nbsp;c', 'a b c'],
  ['a &nbsp;b&nbsp;', 'a &nbsp;b&nbsp;'],
  [undefined, ''],
])('makes plain spaces of those that join words: %s', (html, shown) =>
  expect(DocumentAutofillHelper.replaceJoinedSpaces(html)).toBe(shown),
);

// The last column is the piece of the input that must disappear; everything else has to come back
// letter for letter. The last row shows that a paragraph may not carry attributes that are allowed
// on a field.
it.each([
  ['fields', '<span class="custom-card" data-token="a" data-name="b" data-type="c" data-x="d">e</span>', ' data-x="d"'],
  ['autofills', '<span class="h-card disabled" key="a" id="main">e</span>', ' id="main"'],
  ['signatures', '<section class="scriba-editor__signature-section" onclick="x()"><p id="block-1">a</p></section>', ' onclick="x()"'],
  ['nothing else', '<p class="custom-card" key="a" data-token="b">e</p>', ' class="custom-card" key="a" data-token="b"'],
])('shows %s, and is strict with what comes along', (_case, html, dropped) => expect(cleanDocument(html)).toBe(html.replace(dropped, '')));

function setUp() {
  TestBed.configureTestingModule({ providers: [provideDocumentEditor()] });
  // The name holds a tag on purpose, so that the tests notice when it gets into a text without
  // being escaped.
  setUpCoreHttp({ id: 7, name: 'Ann <b>', email: 'ann@demo.test' });
  return {
    dom: TestBed.inject(DocumentElementDomService),
    options: TestBed.inject(DocumentOptionService),
    state: TestBed.inject(DocumentEditorState),
  };
}

// The sender signs before the receiver, and the tag in the name must come out escaped.
it('adds the default signatures below a text, unless it has its own', () => {
  setUp();
  const service = TestBed.inject(DocumentTextEditorService);
  const template = { content: '<p>a</p>', is_default_signature_enabled: true, group: { type: GroupType.NoticeTenant } };
  const { content, elements } = service.refreshTemplateContent(template);
  expect(content).toMatch(/^<p>a<\/p><section.*Ann &lt;b&gt;.*Tenant.*<\/section>$/);
  expect(elements!.map(({ assignee_type }) => assignee_type)).toEqual(['sender', 'receiver']);
  // A second pass over its own result must change nothing, or each opening would add another pair
  // of signatures.
  expect(service.refreshTemplateContent({ ...template, content }).content).toBe(content);
});

describe('the people of an agreement', () => {
  const people = [
    { id: 4, name: 'Bo', email: 'bo@demo.test' },
    { id: 5, name: 'Cy' },
  ];
  // Belongs to Cy, person 5, unless a test says otherwise.
  const field = (field_key: DocumentElementKey, more?: Partial<DocumentElement>): DocumentElement => ({
    token: 'a',
    type: DocumentElementType.Custom,
    field_key,
    assignee_id: 5,
    ...more,
  });
  // Fields are drawn as a mix of nodes and plain strings; joined, they give the text that a reader
  // sees.
  const read = (parts: (Node | string)[]) => parts.map((part) => (typeof part === 'string' ? part : part.textContent)).join('');

  it('are named as the reader knows them, each in a colour', () => {
    const { options, state } = setUp();
    // Set before the options are made. Person 5 is now the reader and so is shown as "Me", while
    // the name stays "Cy".
    state.activeReceiverId.set(5);
    options.setAgreementAssigneeOptions(people);
    const shown = options.getAssigneeOptions();
    expect(shown.map(({ key, value, name }) => [key, value, name])).toEqual([
      [DocumentAssigneeType.Sender, 'Me', 'Ann <b>'],
      [4, 'Bo', 'Bo'],
      [5, 'Me', 'Cy'],
    ]);
    // As many colours as people: a set drops duplicates, so a shared colour would make it smaller
    // than 3.
    expect(new Set(shown.map(({ color }) => color)).size).toBe(3);
    // Places 1 and 2 are Bo and Cy; the reader's own field is "My Signature" rather than one with
    // a name.
    expect([1, 2].map((index) => DocumentElementHelper.getAssignedName(shown[index], 'signature'))).toEqual([
      "Bo's Signature",
      'My Signature',
    ]);
  });

  // Groups count from 1 with the sender first, so 2 is Bo and 3 is Cy, who has no email. Nobody is
  // at 9, which gives the wording for a missing name. The group decides here, although the field's
  // assignee is person 5.
  it.each([
    ['the name of the second', field(DocumentElementKey.UserName, { group_number: 2 }), 'Bo'],
    ['an address that is missing', field(DocumentElementKey.UserEmail, { group_number: 3 }), 'No Email'],
    ['a person who is missing', field(DocumentElementKey.UserName, { group_number: 9 }), 'No Name'],
  ])('fill in %s', (_case, element, shown) => {
    const { dom, options } = setUp();
    options.setAgreementAssigneeOptions(people);
    expect(read(dom.generateHTMLElement(element))).toBe(shown);
  });

  it('type into their own boxes alone, and see what others wrote as text', () => {
    const { dom, state } = setUp();
    state.activeReceiverId.set(5);
    // The tag in the value would become an element if it were put into the page as markup.
    const box = field(DocumentElementKey.TextBox, { prefilled_value: '<img src=x>' });
    const [own] = dom.generatePreviewHTMLElement({ ...box, prefilled_value: null });
    // The field has no placeholder or limit, so these are the defaults: a hint to type and 20
    // characters.
    expect(own).toMatchObject({ placeholder: 'Type here...', value: '', maxLength: 20 });
    // Now the box belongs to Bo while Cy reads. The result is a string and no node, so the tag
    // stays visible as letters.
    expect(dom.generatePreviewHTMLElement({ ...box, assignee_id: 4 })).toEqual(['<img src=x>']);
  });

  it('get a text box back that the sender has filled in and emptied', () => {
    const { options, state } = setUp();
    options.setAgreementAssigneeOptions(people);
    state.addElement(field(DocumentElementKey.TextBox));
    // Fills in by token and then reads the field from the state again, as the change is made
    // there.
    const fillIn = (text: string) => {
      TestBed.inject(DocumentEditorService).fillIn('a', text);
      const { assignee_type, assignee_id } = state.element('a')!;
      return [assignee_type, assignee_id];
    };
    // Text from the sender moves both the type and the id to the sender.
    expect(fillIn('Two')).toEqual(['sender', 'sender']);
    // The emptied box goes to person 4, the first of the people, although it began with person 5.
    expect(fillIn('')).toEqual(['receiver', 4]);
  });
});

it('marks a field that is missing once', () => {
  const { dom } = setUp();
  const page = document.createElement('div');
  page.innerHTML = '<span class="custom-card" data-token="a"></span>';
  // Built from the same three values that a span carries in its data attributes; the token is what
  // leads to the span above.
  const element = DocumentElementHelper.toElement({ token: 'a', name: 'signature', type: 'custom' });
  // Called twice, as when someone tries again without filling in the field; a second mark would
  // make the text "RequiredRequired".
  dom.setElementRequiredError(element, page);
  dom.setElementRequiredError(element, page);
  expect(page.textContent).toBe('Required');
});
