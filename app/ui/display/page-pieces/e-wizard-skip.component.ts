/*
 * Shows a question and, below it, the actions that lead past a step. Both come from the user of
 * the component as templates, and the question falls back to a translated standard text.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, contentChild } from '@angular/core';

/** The way out of a step whose options all don't fit. */
@Component({
  selector: 'e-wizard-skip',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet],
  template: `
    <p class="skip-text">
      @if (text(); as text) {
        <ng-container [ngTemplateOutlet]="text" />
      } @else {
        <ng-container i18n>None of the above suits?</ng-container>
      }
    </p>
    <div class="skip-actions"><ng-container [ngTemplateOutlet]="actions() ?? null" /></div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 10px;
      align-items: center;
      margin-top: 20px;
    }

    .skip-actions {
      display: flex;
      flex-wrap: wrap;
      gap: 10px;
      justify-content: center;
    }
  `,
})
export class EWizardSkipComponent {
  /**
   * Found by the template reference #text. It is undefined without one, which selects the standard
   * text.
   */
  protected readonly text = contentChild<string, TemplateRef<unknown>>('text', { read: TemplateRef });
  /**
   * Looked up as #actions. If missing, the outlet gets null and draws nothing.
   */
  protected readonly actions = contentChild<string, TemplateRef<unknown>>('actions', { read: TemplateRef });
}
