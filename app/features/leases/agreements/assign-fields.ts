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

/** Templates know "the tenant" alone: here their fields get those who sign, or all `tenants` of a lease that nobody has to sign for. */
export function assignFields({ content, elements }: Fields, tenants: readonly number[], signing: readonly number[]): Fields {
  const receivers = signing.length ? tenants.filter((id) => signing.includes(id)) : tenants;
  const assigned = new Map(elements.map((element) => [element.token, assign(element, receivers, tenants)]));
  return { content: repeat(content, assigned), elements: [...assigned.values()].flat() };
}

function assign(element: DocumentElement, receivers: readonly number[], tenants: readonly number[]): DocumentElement[] {
  const { assignee_id, assignee_type, field_key, group_number, token } = element;
  if (assignee_id || assignee_type !== DocumentAssigneeType.Receiver) return [element];
  const isRepeated = personal.includes(field_key) && (group_number ?? RECEIVER) === RECEIVER;
  const people = isRepeated ? receivers : receivers.slice(0, 1);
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

function repeat(content: string, assigned: ReadonlyMap<string, readonly DocumentElement[]>): string {
  if (![...assigned.values()].some(({ length }) => length > 1)) return content;
  const { body } = new DOMParser().parseFromString(content, 'text/html');
  for (const field of body.querySelectorAll<HTMLElement>('.custom-card')) {
    const others = (assigned.get(field.dataset['token'] ?? '') ?? []).slice(1).flatMap(({ token }) => {
      const copy = field.cloneNode(true) as HTMLElement;
      copy.dataset['token'] = token;
      return [' ', copy];
    });
    field.after(...others);
  }
  return body.innerHTML;
}
