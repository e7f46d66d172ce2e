import { scrollIntoView } from '@app/ui/services/scroll-into-view';

/** To the field that waits in a document, ready to be filled in. Without one, to where the document begins. */
export function leadToField(document: HTMLElement, token: string | undefined): void {
  const field = [...document.querySelectorAll<HTMLElement>('[data-token]')].find(({ dataset }) => dataset['token'] === token);
  const control = field?.querySelector('textarea') ?? field;
  control?.focus({ preventScroll: true });
  scrollIntoView(field ?? document, field ? 'center' : 'start');
}
