/** Buttons that wait for a field. */
export class DisableUntilFilled {
  static init(): void {
    for (const button of document.querySelectorAll<HTMLButtonElement>('[data-disable]')) {
      const field = document.getElementById(button.dataset['disable']!) as HTMLInputElement | null;
      if (!field) continue;
      const follow = () => (button.disabled = !field.value);
      field.addEventListener('input', follow);
      follow();
    }
  }
}
