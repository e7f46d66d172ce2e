/*
 * Renders a template while a feature is on, together with the conditions and the alternative given
 * in the markup. The constructor hands renderWhile two functions that read flags and inputs, and
 * ngOnInit then checks that the page follows the feature.
 */
import { Directive, type OnInit, type TemplateRef, inject, input } from '@angular/core';
import { DirectiveIfService } from '@app/ui/services/viewport/directive-if.service';
import { renderWhile } from '../permissions/render-while';
import { FeatureFlagSyncValidatorService } from './feature-flag-sync-validator.service';
import { FeatureFlagService } from './feature-flag.service';

/** `*featureFlagIf="FeatureFlagKey.Leads; and: isOwner; else stub"` */
@Directive({ selector: '[featureFlagIf]', providers: [DirectiveIfService] })
export class FeatureFlagIfDirective implements OnInit {
  readonly featureFlagIf = input.required<string>();
  readonly featureFlagIfElse = input<TemplateRef<unknown> | null>();
  readonly featureFlagIfOr = input(false);
  readonly featureFlagIfAnd = input(true);

  private readonly validator = inject(FeatureFlagSyncValidatorService);

  constructor() {
    const { featureFlags } = inject(FeatureFlagService);
    // The inputs are read inside functions because none is bound yet: reading a required input in
    // the constructor itself would throw.
    renderWhile(
      () => !!featureFlags()[this.featureFlagIf()],
      () => ({ else: this.featureFlagIfElse(), or: this.featureFlagIfOr(), and: this.featureFlagIfAnd() }),
    );
  }

  ngOnInit(): void {
    this.validator.validate(this.featureFlagIf());
  }
}
