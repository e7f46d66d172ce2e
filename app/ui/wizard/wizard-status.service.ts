import { Injectable } from '@angular/core';

/** Whether the page may be left without a question, as far as wizards are concerned. For guards. */
@Injectable({ providedIn: 'root' })
export class WizardStatusService {
  /** Those on the screen. */
  readonly wizards = new Set<{ isCompleted(): boolean; isBegun: boolean; isClosed: boolean }>();

  get isCompleted(): boolean {
    return [...this.wizards].every((wizard) => wizard.isCompleted());
  }

  /** Whether nothing would be lost. */
  get isUntouched(): boolean {
    return [...this.wizards].every((wizard) => wizard.isCompleted() || !wizard.isBegun);
  }

  /** Whether the user is about to leave by the cross. Whoever asks then stays may go another way later. */
  takeClosed(): boolean {
    const closed = [...this.wizards].filter((wizard) => wizard.isClosed);
    for (const wizard of closed) wizard.isClosed = false;
    return closed.length > 0;
  }
}
