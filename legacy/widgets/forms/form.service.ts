import type { IAttributes } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import type { EmitterService } from '../../core/utils/emitter.service';
import type { FormErrors } from './form-custom.directive';

/** Attributes of a control that are meant for the input within it. */
const COPIED = new Set([
  ...['type', 'title', 'rows', 'cols', 'mask', 'maxlength', 'minlength', 'maximum', 'placeholder', 'pattern', 'checked', 'size'],
  ...['autocomplete', 'autocapitalize', 'dataselenium', 'inputmode'],
]);

let count = 0;

/** Ties the controls of legacy forms to the inputs within them. */
export class FormService {
  static readonly $inject = ['EmitterService'];

  constructor(private readonly emitterService: EmitterService) {}

  /** Hands the host's attributes on to its input. */
  preCompile(element: JQLite, attributes: IAttributes): void {
    const host = element[0]!;
    const input = host.querySelector('textarea, input, select');
    for (const [name, written] of Object.entries(attributes.$attr)) {
      const value = attributes[name] ?? '';
      if (COPIED.has(name.toLowerCase())) input?.setAttribute(name, value);
      if (name === 'min' || name === 'max') input?.setAttribute(name, value);
      if (name === 'min') input?.setAttribute('step', '0.01');
      if (name !== 'class') host.removeAttribute(written);
    }
  }

  /** Marks the group of the field that has the focus. */
  postCompile(element: JQLite): void {
    const host = element[0]!;
    host.querySelector('.pkl-label')?.removeAttribute('title');
    for (const group of host.querySelectorAll('.form-group')) {
      group.addEventListener('click', () => group.querySelector<HTMLElement>('input, .form-control--textarea')?.focus());
    }
    for (const field of host.querySelectorAll<HTMLInputElement>('.form-control, textarea')) {
      const group = field.closest('.form-group');
      const leave = () => {
        group?.classList.remove('focused');
        group?.querySelector('label')?.classList.toggle('fade', !!field.value);
      };
      this.elementFocus(field, () => group?.classList.add('focused'), leave);
    }
  }

  /** Hears the server's messages for a field, until the answer is called. */
  errorCompile(name: string, set: (messages?: string[]) => void): () => void {
    const subscriber = `errors-${++count}`;
    this.emitterService.subscribe(EmitterEvent.formError, subscriber, (errors?: FormErrors) => set(errors?.[name]));
    this.emitterService.subscribe(EmitterEvent.formSuccess, subscriber, () => set());
    return () => this.emitterService.detachById(subscriber);
  }

  elementFocus(element: HTMLElement | undefined, focus?: () => void, blur?: () => void): void {
    for (const event of ['focus', 'focusin', 'click']) element?.addEventListener(event, () => focus?.());
    element?.addEventListener('blur', () => blur?.());
  }
}
