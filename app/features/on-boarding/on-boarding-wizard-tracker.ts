import { Injectable, effect, inject, untracked } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import type { Wizard } from '@app/ui/wizard/wizard';
import { OnBoardingApi } from './api/on-boarding.api';
import { OnBoardingEventService } from './on-boarding-event.service';

/** Counts the moves in a wizard, and lets the host know where to go on another day. Each wizard provides its own. */
@Injectable()
export class OnBoardingWizardTracker {
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly onBoardingEventService = inject(OnBoardingEventService);

  /** For a wizard that begins. */
  follow(wizard: Wizard): Wizard {
    let from = untracked(wizard.current);
    effect(() => {
      const to = wizard.current();
      if (to === from) return;
      const steps = untracked(wizard.steps);
      const direction = steps.indexOf(to) < steps.indexOf(from) ? 'back' : 'next';
      this.onBoardingEventService.progress({ from: from.id, to: to.id, skip: untracked(() => wizard.isSkipped(from)), direction });
      from = to;
      // Without it, the next visit begins a little earlier.
      this.onBoardingApi.setProgress({ step: to.id }, inBackground()).catch(() => undefined);
    });
    return wizard;
  }
}
