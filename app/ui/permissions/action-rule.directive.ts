/*
 * Turns the rule given with an action into the state that ExplainedItemDirective draws. When the
 * rule, the texts or the direction change, `state` is computed anew, and the base class then shows
 * or clears the template and passes the disabled flag on through DISABLE_ITEM. The reason in the
 * tooltip is looked up by the code of the rule.
 */
import { Directive, type OnInit, computed, inject, model } from '@angular/core';
import { ActionRule, type ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { TooltipDirection } from '../display/tooltip/tooltip-places';
import { ActionRuleI18nDirective } from './action-rule-i18n.directive';
import { DISABLE_ITEM } from './disable-item';
import { ExplainedItemDirective, type ItemState } from './explained-item.directive';

/** `*actionRule="rule; i18n: texts"` on a button: offered, disabled with the reason, or left out, as the rule of the record says. */
@Directive({ selector: '[actionRule]', providers: [{ provide: DISABLE_ITEM, useExisting: ActionRuleDirective }] })
export class ActionRuleDirective extends ExplainedItemDirective implements OnInit {
  readonly actionRule = model<ActionRuleResult | null>();
  readonly actionRuleI18n = model<Partial<Record<string, string>>>();
  readonly actionRuleDirection = model<TooltipDirection>();

  private readonly shared = inject(ActionRuleI18nDirective, { optional: true });
  /**
   * Own texts replace the shared ones as a whole: a code missing from them is not looked up in the
   * wrapper's.
   */
  private readonly texts = computed(() => this.actionRuleI18n() ?? this.shared?.actionRuleI18n());

  /**
   * Without a rule the action is shown and enabled, with no tooltip.
   */
  protected readonly state = computed<ItemState>(() => {
    const rule = this.actionRule();
    return {
      isHidden: !!rule && ActionRule.isHidden(rule),
      isDisabled: !!rule && !rule.allowed,
      tooltip: rule && ActionRule.isForbidden(rule) ? this.explain(rule) : '',
      direction: this.actionRuleDirection(),
    };
  });

  /**
   * Inputs are not bound yet in the constructor, so the check has to wait until here. It runs
   * once, not on later changes.
   */
  ngOnInit(): void {
    if (this.texts()) return;
    console.error(
      '[ActionRuleTooltipDirective] cant find translation object. Please, provide i18n with wrapper [actionRuleI18n]="transactionCodeI18n" or directly to *actionRule="rule; i18n: transactionCodeI18n".',
    );
  }

  /**
   * With the texts `{ late: 'Too late' }`, the code 'late' gives 'Too late', while 'odd' with the
   * message 'Server' falls back to 'Server'. With neither, the empty result switches the tooltip
   * off in the base class.
   */
  private explain({ code, message }: ActionRuleResult): string {
    const text = this.texts()?.[code!] ?? message;
    if (!text) {
      console.error(
        `[ActionRuleTooltipDirective] cant find translation for code "${code}". Please, check your i18n object and add the code there.`,
      );
    }
    return text ?? '';
  }
}
