/*
 * Sends a form by script and shows the outcome on the same page. submit checks the fields, builds
 * the body from the names in the options and posts it; an answer without a message is a success,
 * any other becomes a notice plus texts at the fields it names. Those texts stand in a frame
 * around the field, marked by `form-error`, and clearErrors finds them by that class. Where the
 * page has no form of that name, an instance does nothing.
 */
import type { CaptchaAction } from './captcha-action';
import { animateSubmitBtn } from './animate-submit-btn';
import { CharacterCounter } from './character-counter';
import { HttpService } from './http.service';
import { NotifyService } from './notify.service';
import { WebsiteModal } from './website-modal';
import { websiteStore } from './website-store';

export interface WebsiteFormOptions {
  name: string;
  path: string;
  successMessage: string;
  fields: readonly string[];
  type?: string;
  /** For which the host wants to know that no robot sends it. */
  action?: CaptchaAction;
}

type Field = HTMLInputElement | HTMLTextAreaElement | HTMLSelectElement | RadioNodeList;

/**
 * The frame is the grandparent of the field, and the `small` for its error text is searched there.
 * For a group of radio buttons the first one stands for all.
 */
const frameOf = (field: Field): HTMLElement | null | undefined =>
  (field instanceof RadioNodeList ? (field[0] as HTMLElement) : field).parentElement?.parentElement;

/** Its vendor wants this to be read below every form that is protected. */
const PROTECTION = `<p class="protection">This site is protected by reCAPTCHA and the Google
  <a href="https://policies.google.com/privacy" target="_blank" rel="noopener noreferrer">Privacy Policy</a> and
  <a href="https://policies.google.com/terms" target="_blank" rel="noopener noreferrer">Terms of Service</a> apply.</p>`;

/** A form of the page that is sent without leaving it. */
export class WebsiteForm {
  private readonly form = document.forms.namedItem(this.options.name);
  private readonly button = this.form?.querySelector<HTMLButtonElement>('button[type="submit"]');

  constructor(private readonly options: WebsiteFormOptions) {
    this.form?.addEventListener('submit', (event) => void this.submit(event));
    // Shown only when the form names an action and the page is protected, so appConfig must be set
    // before such a form is made.
    if (options.action && websiteStore.get('appConfig').is_protected) {
      (this.form?.querySelector('.modal-body') ?? this.form)?.insertAdjacentHTML('beforeend', PROTECTION);
    }
  }

  async submit(event: Event): Promise<void> {
    event.preventDefault();
    // The disabled button is also the sign that a request is under way, which stops a second
    // submit by whatever means it comes.
    if (this.button?.disabled || !this.isValid()) return;
    this.wait(true);
    const { action, path } = this.options;
    const { errors = {}, message } = await HttpService.post(path, this.generateData(), action);
    this.wait(false);
    if (!message) return this.successCallback();
    NotifyService.error(message);
    this.clearErrors();
    // Only the first text for a name is shown: `email: ['Taken', 'Too long']` puts "Taken" at the
    // field. Names without a field in this form are passed over, but the notice has been shown
    // already.
    for (const [name, [text = '']] of Object.entries(errors)) {
      const field = this.fieldNamed(name);
      if (field) this.showError(field, text);
    }
  }

  generateData(): Record<string, unknown> {
    const { fields, type } = this.options;
    const data = fields.flatMap((name) => {
      const field = this.fieldNamed(name);
      // An empty array vanishes in flatMap, so a name that this form lacks is left out of the body
      // and not sent as null.
      if (!field) return [];
      // For a field with `data-is-boolean` the text "true" is sent as the value true. Its value
      // has to be valid JSON, as an empty one would make JSON.parse throw. A radio group is no
      // HTMLElement and is sent as text.
      const isBoolean = field instanceof HTMLElement && 'isBoolean' in field.dataset;
      return [[name, isBoolean ? JSON.parse(field.value) : field.value]];
    });
    return { ...Object.fromEntries(data), ...(type && { type }) };
  }

  showError(field: Field, text: string): void {
    const frame = frameOf(field);
    frame?.classList.add('form-error');
    const small = frame?.querySelector('small');
    if (small) small.textContent = text;
  }

  successCallback(): void {
    const { name, successMessage } = this.options;
    this.clearErrors();
    animateSubmitBtn(name);
    this.form?.reset();
    // Has to follow the reset, which empties the fields without firing input events.
    if (this.form) CharacterCounter.updateCharacterLimit(this.form);
    WebsiteModal.close();
    NotifyService.success(successMessage);
  }

  /** Nothing is sent twice, and on a slow line it is seen that something goes on. */
  private wait(isSending: boolean): void {
    if (this.button) this.button.disabled = isSending;
  }

  private fieldNamed(name: string): Field | null {
    // Several controls of one name, such as radio buttons, come back as a RadioNodeList, whose
    // value is that of the checked one.
    return (this.form?.elements.namedItem(name) as Field | null) ?? null;
  }

  /** By the rules of the fields themselves, in the words of the browser. */
  private isValid(): boolean {
    // Cleared first, so a field corrected since the last try loses its text.
    this.clearErrors();
    const wrong = [...(this.form?.elements ?? [])].filter(
      (field): field is HTMLInputElement => 'validity' in field && !(field as HTMLInputElement).validity.valid,
    );
    for (const field of wrong) this.showError(field, field.validationMessage);
    // The elements come in document order, so the focus goes to the topmost wrong field.
    wrong[0]?.focus();
    return !wrong.length;
  }

  private clearErrors(): void {
    for (const frame of this.form?.querySelectorAll('.form-error') ?? []) {
      frame.classList.remove('form-error');
      const small = frame.querySelector('small');
      if (small) small.textContent = '';
    }
  }
}
