import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import {
  ApplicationRef,
  type ComponentRef,
  DestroyRef,
  Directive,
  ElementRef,
  ErrorHandler,
  Injector,
  NgZone,
  afterNextRender,
  booleanAttribute,
  createComponent,
  inject,
  input,
  inputBinding,
  output,
  signal,
} from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { OutsideRefusal, closeNotice, errorBody, isRefused, toldFailures } from '@app/core/http/error-body';
import type { Changes } from '@app/core/http/list-changes';
import { RefusedChanges } from '@app/core/http/refused-changes';
import { Sending } from '@app/core/http/sending';
import { type ServerErrors, ValidationStore } from '@app/core/http/validation-store';
import { UIRouter } from '@uirouter/core';
import { type Observable, filter, firstValueFrom } from 'rxjs';
import { ModalRef } from '../../modal/modal-ref';
import { scrollIntoView } from '../../services/scroll-into-view';
import { changesOf, isChanged } from '../model/form-changes';
import { layRecord } from '../model/lay-record';
import { ErrorMessageComponent } from '../validation/error-message.component';
import '../validation/trigger-validation';
import { FormFields } from './form-fields';

/** What `send` gets of a form: all that is entered for a new record, else what was changed. */
export type Entered<Form extends FormGroup> = Changes<Form['value']>;

export const GONE = $localize`Somebody has deleted this in the meantime. What you have entered is still here.`;
const UNANSWERED = $localize`Our servers don't answer. What you have entered is still here: check your connection, and try again.`;
const SLOW = $localize`This takes longer than usual. Please wait a moment.`;
/** In milliseconds. Long before the host counts as down. */
const SLOW_AFTER = 6000;
const UNSAID = $localize`This could not be saved. Please check what you have entered, and try again.`;

/**
 * Sends a form, in pages, dialogs and wizards alike: once however often the button is pressed, and only when it is valid. What is wrong,
 * by its own rules or by the server's word, is shown at its fields, and the first of them gets the focus.
 *
 *     <form [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">…<button btn type="submit">Add</button></form>
 *
 *     protected readonly save = (note: Entered<typeof this.form>) => this.noteApi.create(note);
 *
 * Of a record that is there already, it sends what was changed and nothing else, so that nobody undoes what others have changed meanwhile:
 *
 *     <form [edits]="note" [formGroup]="form" [send]="save">
 */
@Directive({
  selector: 'form[send]',
  exportAs: 'formFrame',
  host: { novalidate: '', '[attr.aria-busy]': 'isSending()', '(submit)': '$event.preventDefault(); submit()' },
  providers: [FormFields, ValidationStore],
})
export class FormFrameDirective<Answer, Form extends FormGroup = FormGroup> {
  readonly formGroup = input.required<Form>();
  /** Of a record that is there already. `form[formPage]` knows it from its page. */
  readonly edits = input(false, { transform: (record: unknown) => booleanAttribute(record) });
  /** Without a request, what is entered is the answer. */
  readonly send = input<(entered: Entered<Form>) => Promise<Answer> | Observable<Answer>>(async () => this.formGroup().value);
  /** Of a form that goes on where another one has failed: else the host takes the same for something new. */
  readonly sending = input(new Sending());
  readonly sent = output<Answer>();
  readonly isSending = signal(false);

  private readonly app = inject(ApplicationRef);
  private readonly destroyRef = inject(DestroyRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly fields = inject(FormFields, { self: true });
  /** How many fields show an error. */
  readonly faults = this.fields.faults;
  private readonly host = inject<ElementRef<HTMLFormElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly modal = inject(ModalRef, { optional: true });
  private readonly refusedChanges = inject(RefusedChanges);
  private readonly router = inject(UIRouter, { optional: true });
  private readonly validationStore = inject(ValidationStore, { self: true });
  private readonly zone = inject(NgZone);
  private saved: unknown;
  private hasRecord = false;
  private message?: ComponentRef<ErrorMessageComponent>;
  /** Nobody knows whether the host has done what was sent last. */
  private isUnsure = false;
  private wasSent = false;
  /** The router counts a transition only when the code of its page is there. */
  private pagesOnTheirWay = 0;

  constructor() {
    afterNextRender(() => this.keep());
    const release = this.router?.transitionService.onCreate({}, ({ promise }) => {
      this.pagesOnTheirWay++;
      const end = () => this.pagesOnTheirWay--;
      promise.then(end, end);
    });
    // "Back" pressed twice asks a dialog that is still being opened.
    if (this.modal) this.modal.holdsChanges = () => !!this.saved && !this.destroyRef.destroyed && this.isChanged;
    this.destroyRef.onDestroy(() => {
      release?.();
      this.message?.destroy();
      // Whoever gives up sees on the page behind what has become of it.
      if (this.modal && this.isUnsure) this.refusedChanges.next();
    });
  }

  /** Whether it holds anything that has not been sent. */
  get isChanged(): boolean {
    return this.formGroup().dirty && isChanged(this.formGroup(), this.saved);
  }

  /** Takes the present value for the saved one: a record has been laid into the form. */
  keep(saved: unknown = this.formGroup().getRawValue()): void {
    this.saved = saved;
    if (!isChanged(this.formGroup(), saved)) this.formGroup().markAsPristine();
  }

  /** Lays a record into the form, also when others have changed it: what the user has entered stays. */
  edit(record: object): void {
    const isEntered = this.isChanged;
    this.saved = layRecord(this.formGroup(), isEntered ? this.saved : this.formGroup().getRawValue(), record);
    this.hasRecord = true;
    if (!isEntered) this.keep();
  }

  /** True once it is sent and accepted. */
  async submit(): Promise<boolean> {
    if (this.isSending() || this.isLeaving) return false;
    this.markBusy(true);
    const slow = this.zone.runOutsideAngular(() => setTimeout(() => this.askForPatience(), SLOW_AFTER));
    try {
      this.say('');
      this.validationStore.clearAll();
      if (!(await this.isValid())) return false;
      // What is typed until the answer comes is not in it.
      const value: unknown = this.formGroup().getRawValue();
      this.isUnsure = true;
      const answer = await this.sending().run(() => this.send()(this.entered));
      this.isUnsure = false;
      this.say('');
      this.keep(value);
      this.wasSent = true;
      if (!this.destroyRef.destroyed) this.sent.emit(answer);
      return true;
    } catch (error) {
      this.isUnsure = error instanceof HttpErrorResponse && !isRefused(error);
      if (!(error instanceof HttpErrorResponse || error instanceof OutsideRefusal)) this.errorHandler.handleError(error);
      if (!this.destroyRef.destroyed) this.refuse(error as object);
      if (this.modal && isRefused(error)) this.refusedChanges.next();
      return false;
    } finally {
      clearTimeout(slow);
      this.markBusy(false);
    }
  }

  private askForPatience(): void {
    if (this.sending().isWaiting && !this.destroyRef.destroyed) this.zone.run(() => this.say(SLOW, true));
  }

  private get entered(): Entered<Form> {
    const form = this.formGroup();
    return this.isEdit ? ((changesOf(form, this.saved) ?? {}) as Entered<Form>) : form.value;
  }

  private get isEdit(): boolean {
    return this.hasRecord || this.edits();
  }

  /** It has been sent, and takes its time to go: the second half of a double click would send it again. */
  private get isLeaving(): boolean {
    // A dialog may ask something while the page behind it waits to leave.
    if (this.modal) return this.modal.isClosing;
    const { transition } = this.router?.globals ?? {};
    return transition ? !transition.dynamic() : this.pagesOnTheirWay > 0 && this.wasSent && !this.isChanged;
  }

  private async isValid(): Promise<boolean> {
    const form = this.formGroup();
    await Promise.all([...this.fields.arrivals].map((arrive) => arrive()));
    // A rule may have to ask the server.
    if (form.pending) await firstValueFrom(form.statusChanges.pipe(filter((status) => status !== 'PENDING')));
    if (!form.invalid) return true;
    form.triggerValidation();
    if (!this.showFirstError()) this.say(UNSAID);
    return false;
  }

  /** Errors find their fields; what has none stands at the form, so that no refusal is silent. */
  private refuse(error: object): void {
    const lasting = this.lastingText(error);
    if (lasting) {
      closeNotice(error);
      this.say(lasting);
      return;
    }
    const { errors = {}, message } = errorBody(error);
    const paths = new Set(this.fields.all.map(({ path }) => path));
    const found: ServerErrors = {};
    for (const [path, texts] of Object.entries(errors)) (found[fieldOf(path, paths) ?? path] ??= []).push(...texts);
    this.validationStore.set(found);
    const homeless = Object.entries(found).flatMap(([path, texts]) => (paths.has(path) ? [] : texts));
    const isSaidHere = Object.keys(errors).length > 0;
    if (isSaidHere) closeNotice(error);
    this.say(isSaidHere || toldFailures.has(error) ? [...new Set(homeless)].join(' ') : message || UNSAID);
    this.showFirstError();
  }

  /** A notice goes after some seconds, and the form would look as if it had never been sent. */
  private lastingText(error: object): string | undefined {
    if (!(error instanceof HttpErrorResponse)) return undefined;
    if (!error.status) return UNANSWERED;
    return this.isEdit && error.status === HttpStatusCode.NotFound ? GONE : undefined;
  }

  /** The button keeps the focus while it is busy: a disabled one would lose it. */
  private markBusy(isBusy: boolean): void {
    this.isSending.set(isBusy);
    for (const button of this.host.querySelectorAll('button:not([type=button], [type=reset])')) {
      if (isBusy) button.setAttribute('aria-disabled', 'true');
      else button.removeAttribute('aria-disabled');
    }
  }

  /** Below the fields, above a footer with the buttons. */
  say(text: string, isWaiting = false): void {
    this.message?.destroy();
    this.message = undefined;
    if (!text) return;
    const bindings = [inputBinding('error', () => text), inputBinding('isWaiting', () => isWaiting)];
    this.message = createComponent(ErrorMessageComponent, { environmentInjector: this.app.injector, bindings });
    this.app.attachView(this.message.hostView);
    const element: HTMLElement = this.message.location.nativeElement;
    const footer = this.host.querySelector('footer');
    if (footer) footer.before(element);
    else (this.host.querySelector('.modal-body') ?? this.host).append(element);
  }

  /** False when no field shows one. */
  private showFirstError(): boolean {
    this.fields.all.forEach((field) => field.evaluate());
    const field = this.fields.firstFaulty;
    if (field) afterNextRender(() => this.lead(field), { injector: this.injector });
    return !!field;
  }

  private lead(field: HTMLElement): void {
    const { activeElement } = document;
    focusField(field);
    // A field is read when one comes to it, and not to whoever is there already.
    const error = field.querySelector('.pkl-error')?.textContent;
    if (error && activeElement === document.activeElement) void this.announce(error);
  }

  /** What reads it out comes with the first error: a first screen does without. */
  private async announce(text: string): Promise<void> {
    const { LiveAnnouncer } = await import('@angular/cdk/a11y');
    if (!this.destroyRef.destroyed) void this.app.injector.get(LiveAnnouncer).announce(text, 'assertive');
  }
}

/** A field that holds a list is named with the place in it: "emails.1". What is wrong with a whole list or entry stands at its first field. */
function fieldOf(path: string, paths: ReadonlySet<string>): string | undefined {
  const parts = path.split('.');
  const around = parts.map((_part, index) => parts.slice(0, parts.length - index).join('.')).find((each) => paths.has(each));
  return around ?? [...paths].find((each) => each.startsWith(`${path}.`));
}

const FOCUSABLE = 'input:enabled, textarea:enabled, button:enabled, [contenteditable=true], [tabindex="0"]';

/** A field may have buttons before its input. */
function focusField(field: HTMLElement): void {
  const faulty = field.querySelector<HTMLElement>('[aria-invalid=true]') ?? field;
  const target = faulty.matches(FOCUSABLE) ? faulty : faulty.querySelector<HTMLElement>(FOCUSABLE);
  scrollIntoView(target ?? field, 'center');
  target?.focus({ preventScroll: true });
}
