/**
 * Whether an action is offered on a record. Refused with a code, it shows disabled and tells why; without one it does not show.
 * The API host sends such rules too.
 */
export interface ActionRuleResult {
  allowed: boolean;
  code?: string | null;
  message?: string | null;
}

export class ActionRule {
  static allow(): ActionRuleResult {
    return { allowed: true };
  }

  static forbid(code: string, message?: string): ActionRuleResult {
    return { allowed: false, code, message };
  }

  static hide(): ActionRuleResult {
    return { allowed: false, code: null };
  }

  static check(condition: unknown, code: string): ActionRuleResult {
    return condition ? ActionRule.allow() : ActionRule.forbid(code);
  }

  static isForbidden({ allowed, code }: ActionRuleResult): boolean {
    return !allowed && !!code;
  }

  static isHidden({ allowed, code }: ActionRuleResult): boolean {
    return !allowed && !code;
  }

  /** All must allow the action; what hides it counts more than what forbids it. */
  static chain(first: ActionRuleResult, ...others: ActionRuleResult[]): ActionRuleResult {
    const rules = [first, ...others];
    return rules.find(ActionRule.isHidden) ?? rules.find(ActionRule.isForbidden) ?? first;
  }
}
