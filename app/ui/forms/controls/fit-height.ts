const growsByItself = 'fieldSizing' in document.documentElement.style;

/** As high as its text, where the browser can't let a field grow by itself. */
export function fitHeight(field: HTMLTextAreaElement): void {
  if (growsByItself) return;
  // It also shrinks.
  field.style.height = '';
  field.style.height = `${field.scrollHeight}px`;
}
