import { effect, inject, untracked } from '@angular/core';
import { DirectiveIfService, type RenderConditions } from '../services/viewport/directive-if.service';

/** For structural directives, as they are made: shows their template while the condition holds. */
export function renderWhile(condition: () => boolean, conditions: () => RenderConditions): void {
  const directiveIf = inject(DirectiveIfService);
  effect(() => {
    const isMet = condition();
    const others = conditions();
    untracked(() => directiveIf.render(isMet, others));
  });
}
