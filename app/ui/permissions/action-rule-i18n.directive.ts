import { Directive, input } from '@angular/core';

/** Gives every `*actionRule` inside its host the texts for the codes of rules. */
@Directive({ selector: '[actionRuleI18n]:not([actionRule])' })
export class ActionRuleI18nDirective {
  readonly actionRuleI18n = input.required<Partial<Record<string, string>>>();
}
