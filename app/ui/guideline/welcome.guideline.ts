/*
 * Shows one fixed sentence and holds no state, so there is nothing to refresh.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'guideline-welcome',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<p>Each piece of the kit, to look at and to try.</p>`,
})
export default class WelcomeGuideline {}
