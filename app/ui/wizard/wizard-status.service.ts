import { Injectable } from '@angular/core';

/** Whether the page may be left without a question, as far as wizards are concerned. For guards. */
@Injectable({ providedIn: 'root' })
export class WizardStatusService {
  /** Those on the screen. */
  readonly wizards = new Set<{ isCompleted(): boolean }>();

  get isCompleted(): boolean {
    return [...this.wizards].every((wizard) => wizard.isCompleted());
  }
}
