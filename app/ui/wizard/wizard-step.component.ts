import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Injector, type TemplateRef, computed, inject, input, output } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { ValidationStore } from '@app/core/http/validation-store';
import { BtnDirective } from '../buttons/btn.directive';
import { WizardStepHeaderDescriptionDirective, WizardStepHeaderTitleDirective } from '../display/page-pieces/wizard-step-header-slots';
import { WizardStepHeaderComponent } from '../display/page-pieces/wizard-step-header.component';
import { FormFields } from '../forms/frame/form-fields';
import type { WizardStep } from './wizard-options';
import { WizardYesNoComponent } from './wizard-yes-no.component';

/** One step on the page: what it is about, its body, and the next button while it is the current one. */
@Component({
  selector: 'ks-wizard-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    NgTemplateOutlet,
    ReactiveFormsModule,
    WizardStepHeaderComponent,
    WizardStepHeaderDescriptionDirective,
    WizardStepHeaderTitleDirective,
    WizardYesNoComponent,
  ],
  templateUrl: './wizard-step.component.html',
  styleUrl: './wizard-step.component.css',
  host: {
    role: 'group',
    tabindex: '-1',
    '[id]': 'step().id',
    '[attr.aria-labelledby]': 'titleId()',
    '(click)': 'onClick($event)',
    '(keydown)': 'onKey($event)',
    '(pointerdown)': 'onPointer()',
  },
})
export class WizardStepComponent {
  readonly step = input.required<WizardStep>();
  readonly title = input<string>();
  readonly description = input<string>();
  readonly body = input<TemplateRef<unknown>>();
  /** The text of the next button, on the current step alone. */
  readonly nextText = input<string | null>();
  readonly isNextHeld = input(false);
  /** Stands beside the next button. */
  readonly extra = input<TemplateRef<unknown>>();
  /** The user has chosen, be it the same as before. Not for good with the arrow keys: they choose each option that they pass. */
  readonly answered = output<{ isFinal: boolean }>();

  /** What fields ask of the form frame, which doesn't stand around them where their template is written. */
  protected readonly frame = Injector.create({
    providers: [
      { provide: ValidationStore, useValue: inject(ValidationStore) },
      { provide: FormFields, useValue: inject(FormFields) },
    ],
  });
  protected readonly titleId = computed(() => (this.title() ? `${this.step().id}-title` : null));
  protected isPassing = false;

  protected get control(): FormControl<unknown> {
    return this.step().control as FormControl<unknown>;
  }

  /** A choice moves on by itself. Who comes back to it may also keep it. */
  protected get hasNext(): boolean {
    return !!this.nextText() && (!this.step().isChoice || this.control.value != null);
  }

  protected onClick({ target }: Event): void {
    const isAnswer = this.step().isChoice && (target as Element).matches('input[type=radio]');
    if (isAnswer) this.answered.emit({ isFinal: !this.isPassing });
  }

  /** An expression that gives false would hold back what the browser does then: a label ignores clicks while text is selected elsewhere. */
  protected onPointer(): void {
    this.isPassing = false;
  }

  protected onKey(event: KeyboardEvent): void {
    this.isPassing = event.key.startsWith('Arrow');
    // The next button belongs to another step.
    if (event.key === 'Enter' && !this.nextText() && (event.target as Element).matches('input')) event.preventDefault();
  }
}
