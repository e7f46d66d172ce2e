import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey as Key,
} from '@app/features/documents/template/api/document-element';
import { boxOf, positionOf } from '@app/features/documents/template/api/field-position';

export interface Fields {
  content: string;
  elements: DocumentElement[];
}

/** Each tenant has their own. What is typed or ticked is asked for once, of the first of them. */
const personal: readonly string[] = [Key.Signature, Key.Initials, Key.DateSigned, Key.UserName, Key.UserEmail];

/** In the order of the assignee options: the landlord is the first, the receiver of a template the second. */
const RECEIVER = 2;

/** Templates know "the tenant" alone: here their fields get the tenants of a lease. */
export function assignFields({ content, elements }: Fields, tenants: readonly number[]): Fields {
  const assigned = new Map(elements.map((element) => [element.token, assign(element, tenants)]));
  return { content: repeat(content, assigned), elements: [...assigned.values()].flat() };
}

/** Without the places where nobody will sign, as long as others do. What else they were to fill in goes to the first who signs. */
export function leaveToSigners({ content, elements }: Fields, signing: readonly number[]): Fields {
  const [first] = signing;
  if (!first) return { content, elements };
  const isLeft = ({ assignee_id }: DocumentElement) => typeof assignee_id === 'number' && !signing.includes(assignee_id);
  const kept = new Map(
    elements.map((element) => {
      if (!isLeft(element)) return [element.token, [element]];
      return [element.token, personal.includes(element.field_key) ? [] : [{ ...element, assignee_id: first }]];
    }),
  );
  return { content: repeat(content, kept), elements: [...kept.values()].flat() };
}

function assign(element: DocumentElement, tenants: readonly number[]): DocumentElement[] {
  const { assignee_id, assignee_type, field_key, group_number, token } = element;
  if (assignee_id || assignee_type !== DocumentAssigneeType.Receiver) return [element];
  const isRepeated = personal.includes(field_key) && (group_number ?? RECEIVER) === RECEIVER;
  const people = isRepeated ? tenants : tenants.slice(0, 1);
  return people.map((id, index) => ({
    ...element,
    ...(element.width && share(element, index, people.length)),
    token: index ? `${token}-${id}` : token,
    assignee_id: id,
    group_number: group_number === RECEIVER ? tenants.indexOf(id) + RECEIVER : group_number,
  }));
}

/** On a page there is only the room of the one field. */
function share(element: DocumentElement, index: number, count: number) {
  const box = boxOf(element);
  const width = box.width / count;
  return positionOf({ ...box, left: box.left + index * width, width });
}

/** Each field stands in the text as often as it is there. */
function repeat(content: string, assigned: ReadonlyMap<string, readonly DocumentElement[]>): string {
  if ([...assigned.values()].every(({ length }) => length === 1)) return content;
  const { body } = new DOMParser().parseFromString(content, 'text/html');
  for (const field of body.querySelectorAll<HTMLElement>('.custom-card')) {
    const copies = assigned.get(field.dataset['token'] ?? '') ?? [];
    const others = copies.slice(1).flatMap(({ token }) => {
      const copy = field.cloneNode(true) as HTMLElement;
      copy.dataset['token'] = token;
      return [' ', copy];
    });
    field.after(...others);
    if (!copies.length) field.remove();
  }
  return body.innerHTML;
}
