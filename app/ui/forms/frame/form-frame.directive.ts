import { HttpErrorResponse } from '@angular/common/http';
import {
  ApplicationRef,
  type ComponentRef,
  DestroyRef,
  Directive,
  ElementRef,
  ErrorHandler,
  Injector,
  afterNextRender,
  createComponent,
  inject,
  input,
  inputBinding,
  output,
  signal,
} from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { errorBody } from '@app/core/http/error-body';
import { ValidationStore } from '@app/core/http/validation-store';
import { type Observable, filter, firstValueFrom, isObservable, lastValueFrom } from 'rxjs';
import { ModalRef } from '../../modal/modal-ref';
import { ModalService } from '../../modal/modal.service';
import { isSameValue } from '../../services/is-same-value';
import { scrollIntoView } from '../../services/scroll-into-view';
import { ErrorMessageComponent } from '../validation/error-message.component';
import '../validation/trigger-validation';
import { FormFields } from './form-fields';

/**
 * Sends a form, in pages, dialogs and wizards alike: once however often the button is pressed, and only when it is valid. What is wrong,
 * by its own rules or by the server's word, is shown at its fields, and the first of them gets the focus.
 *
 *     <form [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">…<button btn type="submit">Create</button></form>
 *
 *     protected readonly save = () => this.noteApi.create(this.form.getRawValue());
 */
@Directive({
  selector: 'form[send]',
  exportAs: 'formFrame',
  host: { novalidate: '', '[attr.aria-busy]': 'isSending()', '(submit)': 'submit()' },
  providers: [FormFields, ValidationStore],
})
export class FormFrameDirective<Answer> {
  readonly formGroup = input.required<FormGroup>();
  readonly send = input.required<() => Promise<Answer> | Observable<Answer>>();
  readonly sent = output<Answer>();
  readonly isSending = signal(false);

  private readonly errorHandler = inject(ErrorHandler);
  private readonly fields = inject(FormFields, { self: true });
  /** How many fields show an error. */
  readonly faults = this.fields.faults;
  private readonly host = inject<ElementRef<HTMLFormElement>>(ElementRef).nativeElement;
  private readonly app = inject(ApplicationRef);
  private readonly injector = inject(Injector);
  private readonly modalService = inject(ModalService);
  private readonly validationStore = inject(ValidationStore, { self: true });
  private saved: unknown;
  private message?: ComponentRef<ErrorMessageComponent>;

  constructor() {
    afterNextRender(() => this.keep());
    const modal = inject(ModalRef, { optional: true });
    if (modal) modal.mayDismiss = () => !this.isChanged || this.modalService.confirmLeave();
    inject(DestroyRef).onDestroy(() => this.message?.destroy());
  }

  /** Whether it holds anything that has not been sent. */
  get isChanged(): boolean {
    return this.formGroup().dirty && !isSameValue(this.formGroup().getRawValue(), this.saved);
  }

  /** Takes the present value for the saved one: a record has been laid into the form. */
  keep(): void {
    this.saved = this.formGroup().getRawValue();
    this.formGroup().markAsPristine();
  }

  /** True once it is sent and accepted. */
  async submit(): Promise<boolean> {
    if (this.isSending()) return false;
    this.markBusy(true);
    try {
      this.say('');
      this.validationStore.clearAll();
      if (!(await this.isValid())) return false;
      const sending = this.send()();
      const answer = await (isObservable(sending) ? lastValueFrom(sending, { defaultValue: undefined as Answer }) : sending);
      this.keep();
      this.sent.emit(answer);
      return true;
    } catch (error) {
      this.refuse(error);
      return false;
    } finally {
      this.markBusy(false);
    }
  }

  private async isValid(): Promise<boolean> {
    const form = this.formGroup();
    // A rule may have to ask the server.
    if (form.pending) await firstValueFrom(form.statusChanges.pipe(filter((status) => status !== 'PENDING')));
    if (!form.invalid) return true;
    form.triggerValidation();
    this.showFirstError();
    return false;
  }

  /** Errors find their fields; what has none stands at the form, so that no refusal is silent. */
  private refuse(error: unknown): void {
    if (!(error instanceof HttpErrorResponse)) this.errorHandler.handleError(error);
    const { errors = {}, message } = errorBody(error);
    const { status = 0 } = error as HttpErrorResponse;
    this.validationStore.set(errors);
    const paths = new Set(this.fields.all.map(({ path }) => path));
    const homeless = Object.entries(errors).flatMap(([path, texts]) => (paths.has(path) ? [] : texts));
    // Without an answer, or with one of a broken host, a notice has told so.
    const isSaid = !!message || Object.keys(errors).length > 0 || !status || status >= 500;
    this.say(isSaid ? homeless.join(' ') : $localize`This could not be saved. Please check what you have entered, and try again.`);
    this.showFirstError();
  }

  /** The button keeps the focus while it is busy: a disabled one would lose it. */
  private markBusy(isBusy: boolean): void {
    this.isSending.set(isBusy);
    for (const button of this.host.querySelectorAll('button:not([type=button], [type=reset])')) {
      if (isBusy) button.setAttribute('aria-disabled', 'true');
      else button.removeAttribute('aria-disabled');
    }
  }

  /** Below the fields of a dialog, else at the end of the form. */
  private say(text: string): void {
    this.message?.destroy();
    this.message = undefined;
    if (!text) return;
    const bindings = [inputBinding('error', () => text)];
    this.message = createComponent(ErrorMessageComponent, { environmentInjector: this.app.injector, bindings });
    this.app.attachView(this.message.hostView);
    (this.host.querySelector('.modal-body') ?? this.host).append(this.message.location.nativeElement);
  }

  private showFirstError(): void {
    this.fields.all.forEach((field) => field.evaluate());
    afterNextRender(
      () => {
        const field = this.host.querySelector<HTMLElement>('[aria-invalid=true]');
        if (!field) return;
        scrollIntoView(field, 'center');
        const target = field.matches('input, textarea, button, select, [tabindex]')
          ? field
          : field.querySelector<HTMLElement>('input, button, [tabindex]');
        target?.focus({ preventScroll: true });
      },
      { injector: this.injector },
    );
  }
}
