import type { DocumentAssigneeType } from '../../api/document-element';

/** The sender, any receiver, or the contact with this id. */
export type AssigneeKey = DocumentAssigneeType | number;

export interface AssigneeOption {
  readonly key: AssigneeKey;
  readonly value: string;
  readonly name?: string;
  readonly email?: string;
  readonly color: AssigneeColor;
}

/** Dark enough to be read on a tint of itself, and far enough from each other. */
export enum AssigneeColor {
  Sender = '#326198',
  Receiver1 = '#b44d12',
  Receiver2 = '#5650d0',
  Receiver3 = '#0f6e57',
  Receiver4 = '#ba2525',
  Receiver5 = '#8a3fa0',
  Receiver6 = '#4d6b1f',
  Receiver7 = '#0f7285',
  Receiver8 = '#b0327a',
  Receiver9 = '#7a5c2e',
  Receiver10 = '#334e68',
}

const receivers = Object.values(AssigneeColor).slice(1);

/** Of the receiver at this place, counted from 0. Very large groups share colours. */
export const receiverColor = (index: number): AssigneeColor => receivers[index % receivers.length]!;
