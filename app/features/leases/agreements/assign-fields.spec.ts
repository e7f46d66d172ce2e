import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { assignFields } from './assign-fields';

const { Receiver, Sender } = DocumentAssigneeType;
const { Signature, TextBox, UserName } = DocumentElementKey;

const field = (token: string, field_key: DocumentElementKey, more: Partial<DocumentElement> = {}): DocumentElement => ({
  token,
  field_key,
  type: DocumentElementType.Custom,
  assignee_type: Receiver,
  ...more,
});
const [ann, bo, cleo] = [1, 2, 3];
const whose = (elements: DocumentElement[], signing: number[]) =>
  assignFields({ content: '', elements }, [ann, bo, cleo], signing).elements.map(
    ({ assignee_id, assignee_type }) => assignee_id ?? assignee_type,
  );

it.each([
  ['a signature, to each who signs', field('a', Signature), [cleo, ann], [ann, cleo]],
  ['a signature nobody has to give, to all tenants', field('a', Signature), [], [ann, bo, cleo]],
  ['what is typed, to the first who signs', field('a', TextBox), [cleo, bo], [bo]],
  ['the landlord’s, to the landlord', field('a', Signature, { assignee_type: Sender }), [ann], [Sender]],
  ['what somebody has already, to them', field('a', Signature, { assignee_id: bo }), [ann], [bo]],
  ['the landlord’s name, once', field('a', UserName, { group_number: 1 }), [ann, bo], [ann]],
])('gives %s', (_what, element, signing, expected) => expect(whose([element], signing)).toEqual(expected));

it('puts the fields of several tenants beside one another, in texts and in the room on a page', () => {
  const content = '<p>Signed: <span class="custom-card" data-token="a" data-name="signature" data-type="custom"></span>.</p>';
  const element = field('a', Signature, { width: 100, height: 40, x_position: 125, y_position: 200, group_number: 2 });
  const assigned = assignFields({ content, elements: [element] }, [ann, bo, cleo], [ann, cleo]);
  expect(assigned.elements).toMatchObject([
    { token: 'a', width: 50, x_position: 125, y_position: 200, group_number: 2 },
    { token: 'a-3', width: 50, x_position: 187.5, y_position: 200, group_number: 4 },
  ]);
  expect([...assigned.content.matchAll(/data-token="([^"]+)"/g)].map(([, token]) => token)).toEqual(['a', 'a-3']);
});
