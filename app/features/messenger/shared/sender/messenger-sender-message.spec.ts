/*
 * Types a trigger into the real field, presses keys and compares the resulting text and the number
 * of sends.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { MessengerSenderMessageComponent } from './messenger-sender-message.component';

const people = [
  { id: 1, name: 'Ann Lee' },
  { id: 2, name: 'Bob Ray' },
];

// Columns: what is expected, the keys, the final text, the sends. In the last two rows the first
// key closes the list, so Enter sends.
it.each([
  ['the first one', ['Enter'], 'Hi @Ann_Lee ', 0],
  ['the one that was walked to', ['ArrowDown', 'Enter'], 'Hi @Bob_Ray ', 0],
  ['nobody once the list was closed, and sends', ['Escape', 'Enter'], 'Hi @', 1],
  ['nobody once the caret has left the place, and sends', ['ArrowLeft', 'Enter'], 'Hi @', 1],
])('mentions %s', (_whom, keys, text, times) => {
  const fixture = TestBed.createComponent(MessengerSenderMessageComponent);
  const send = vi.fn();
  fixture.componentInstance.onSendMessage.subscribe(send);
  fixture.componentRef.setInput('mentionUsers', people);
  fixture.detectChanges();
  const field: HTMLTextAreaElement = fixture.nativeElement.querySelector('textarea');
  field.value = 'Hi @';
  // The caret must stand behind the @, since the lookup reads only what precedes it.
  field.setSelectionRange(4, 4);
  field.dispatchEvent(new Event('input'));
  // Made cancelable as real key events are.
  for (const key of keys) field.dispatchEvent(new KeyboardEvent('keydown', { key, cancelable: true }));
  expect([field.value, send.mock.calls.length]).toEqual([text, times]);
});
