const isField = (target: EventTarget | null): target is HTMLInputElement | HTMLTextAreaElement =>
  target instanceof HTMLElement && target.matches('textarea, input:not([type=checkbox], [type=radio])');

/** Holds the letters that are typed while a dialog is on its way, until its first field takes them. Ends when the result is called. */
export function holdTyped(): () => void {
  let text = '';
  const hold = (event: KeyboardEvent) => {
    const isWritten = isField(event.target) || (event.target as HTMLElement).isContentEditable;
    if (isWritten || event.key.length > 1 || event.ctrlKey || event.metaKey || event.altKey) return;
    event.preventDefault();
    text += event.key;
  };
  const give = ({ target }: FocusEvent) => {
    if (!text || !isField(target) || target.readOnly || !target.closest('.modal-container')) return;
    target.value += text;
    text = '';
    target.dispatchEvent(new Event('input', { bubbles: true }));
  };
  // It may be gone by the end.
  const page = document;
  page.addEventListener('keydown', hold, true);
  page.addEventListener('focusin', give);
  return () => {
    page.removeEventListener('keydown', hold, true);
    page.removeEventListener('focusin', give);
  };
}
