/*
 * Shows its template while a feature flag is on, combined with the optional `or` and `and`
 * conditions and an `else` template. The constructor hands both sets of conditions to
 * `renderWhile` as functions, and its effect renders again when the flags or an input change.
 */
import { Directive, type OnInit, type TemplateRef, inject, input } from '@angular/core';
import { FeatureFlagSyncValidatorService } from '@app/core/flags/feature-flag-sync-validator.service';
import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import { DirectiveIfService } from '../services/viewport/directive-if.service';
import { renderWhile } from './render-while';

/** `*featureFlagIf="FeatureFlagKey.Leads; and: isOwner; else stub"` */
@Directive({ selector: '[featureFlagIf]', providers: [DirectiveIfService] })
export class FeatureFlagIfDirective implements OnInit {
  readonly featureFlagIf = input.required<string>();
  readonly featureFlagIfElse = input<TemplateRef<unknown> | null>();
  /**
   * The defaults of `or` and `and` are neutral, so that without them the flag alone decides.
   */
  readonly featureFlagIfOr = input(false);
  readonly featureFlagIfAnd = input(true);

  private readonly validator = inject(FeatureFlagSyncValidatorService);

  constructor() {
    const { featureFlags } = inject(FeatureFlagService);
    renderWhile(
      () => !!featureFlags()[this.featureFlagIf()],
      () => ({ else: this.featureFlagIfElse(), or: this.featureFlagIfOr(), and: this.featureFlagIfAnd() }),
    );
  }

  /**
   * A required input can't be read in the constructor, so the key is validated here, once; a key
   * bound later is not checked.
   */
  ngOnInit(): void {
    this.validator.validate(this.featureFlagIf());
  }
}
