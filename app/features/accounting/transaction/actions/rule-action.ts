import { ActionRule, type ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { transactionCodeI18n } from '../api/transaction-code-i18n';

/** Offered, off with the reason, or left out, as the rule of the record says. Without a rule, the host is the one to refuse it. */
export function byRule(
  rule: ActionRuleResult | null | undefined,
  reasons: Partial<Record<string, string>> = transactionCodeI18n,
): Pick<Action, 'isShown' | 'refusal'> {
  if (!rule || rule.allowed) return {};
  const { code, message } = rule;
  return { isShown: ActionRule.isForbidden(rule), refusal: (code && reasons[code]) ?? message };
}
