type Field = HTMLInputElement | HTMLTextAreaElement;

const counterOf = (field: Field): Element | null | undefined => field.parentElement?.parentElement?.nextElementSibling;

/** Says how much of a long text fits. */
export class CharacterCounter {
  static init(): void {
    for (const field of document.querySelectorAll<Field>('[data-count-characters]')) {
      const most = counterOf(field)?.querySelector('[data-max-length]');
      if (most) most.textContent = String(field.maxLength);
      field.addEventListener('input', () => CharacterCounter.show(field));
      CharacterCounter.show(field);
    }
  }

  static updateCharacterLimit(container: Element): void {
    for (const field of container.querySelectorAll<Field>('[data-count-characters]')) CharacterCounter.show(field);
  }

  private static show(field: Field): void {
    const actual = counterOf(field)?.querySelector('[data-actual-length]');
    if (actual) actual.textContent = String(field.value.length);
  }
}
