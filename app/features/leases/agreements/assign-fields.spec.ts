/*
 * Checks how the fields of a template are dealt out to tenants, and what is left of them when just
 * some tenants sign. The cases compare the elements with the text, because both name a field by
 * its token and have to stay in step. Tenants are plain numbers here, and an element without one
 * is shown by the type of its assignee.
 */
import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { type Fields, assignFields, leaveToSigners } from './assign-fields';

const { Receiver, Sender } = DocumentAssigneeType;
const { Signature, TextBox, UserName } = DocumentElementKey;

/**
 * A field of the receiver unless told otherwise: what is passed as the last argument is spread
 * last and so wins.
 */
const field = (token: string, field_key: DocumentElementKey, more: Partial<DocumentElement> = {}): DocumentElement => ({
  token,
  field_key,
  type: DocumentElementType.Custom,
  assignee_type: Receiver,
  ...more,
});
const [ann, bo, cleo] = [1, 2, 3];
/**
 * The tenant's id if there is one, else the assignee type, so one list can show tenants and the
 * landlord together.
 */
const whose = ({ elements }: Fields) => elements.map(({ assignee_id, assignee_type }) => assignee_id ?? assignee_type);

// The last case is a receiver's field in group 1. Repeating needs group 2 or no group, so even a
// personal key such as the name yields one field, for the first tenant.
it.each([
  ['a signature, to each tenant', field('a', Signature), [ann, bo, cleo]],
  ['what is typed, to the first', field('a', TextBox), [ann]],
  ['the landlord’s signature, to the landlord', field('a', Signature, { assignee_type: Sender }), [Sender]],
  ['what somebody has already, to them', field('a', Signature, { assignee_id: bo }), [bo]],
  ['the landlord’s name, once', field('a', UserName, { group_number: 1 }), [ann]],
])('gives %s', (_what, element, expected) =>
  expect(whose(assignFields({ content: '', elements: [element] }, [ann, bo, cleo]))).toEqual(expected),
);

// With bo alone signing, ann's signature is dropped, bo's stays, ann's text box passes to bo and
// the landlord's signature is untouched: three of four are left. With nobody signing, the four
// come back unchanged.
it.each([
  ['has no place for the signatures of others', [bo], [bo, bo, Sender]],
  ['leaves all places where nobody has to sign', [], [ann, bo, ann, Sender]],
])('%s', (_what, signing, expected) => {
  const elements = [
    ...[ann, bo].map((assignee_id) => field(`${assignee_id}`, Signature, { assignee_id })),
    field('car', TextBox, { assignee_id: ann }),
    field('me', Signature, { assignee_type: Sender }),
  ];
  const content = elements.map(({ token }) => `<span class="custom-card" data-token="${token}"></span>`).join('');
  const left = leaveToSigners({ content, elements }, signing);
  // The second half counts the tokens left in the text: one for each expected element, so a
  // dropped field must have lost its card as well.
  expect([whose(left), left.content.match(/data-token/g)]).toEqual([expected, expected.map(() => 'data-token')]);
});

it('puts the fields of several tenants beside one another, in texts and in the room on a page', () => {
  const content = '<p>Signed: <span class="custom-card" data-token="a" data-name="signature" data-type="custom"></span>.</p>';
  // Shared by two, the width of 100 becomes 50 each. The second starts at 187.5, which is 62.5
  // further and not 50, as positions are stored on a scale 1.25 times that of the widths.
  const element = field('a', Signature, { width: 100, height: 40, x_position: 125, y_position: 200, group_number: 2 });
  // The new token ends in cleo's id, 3, while her group number is her place in the list plus two:
  // 1 + 2 = 3. That both are 3 is chance.
  const assigned = assignFields({ content, elements: [element] }, [ann, cleo]);
  expect(assigned.elements).toMatchObject([
    { token: 'a', width: 50, x_position: 125, y_position: 200, group_number: 2 },
    { token: 'a-3', width: 50, x_position: 187.5, y_position: 200, group_number: 3 },
  ]);
  expect([...assigned.content.matchAll(/data-token="([^"]+)"/g)].map(([, token]) => token)).toEqual(['a', 'a-3']);
});
