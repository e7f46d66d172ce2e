/*
 * Brings the building blocks of pages and wizards together on one example page. The markup is in a
 * separate template, which can use just the components and directives imported here. The only
 * state is the number of a step, kept for as long as the page exists.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { LinkTextDirective } from '../../buttons/link-text.directive';
import { EWizardSkipComponent } from './e-wizard-skip.component';
import { MobileHeaderComponent } from './mobile-header.component';
import { ScenarioActionsDirective, ScenarioComponent, ScenarioTitleDirective } from './scenario.component';
import { StepperDotComponent } from './stepper-dot.component';
import { StepperComponent } from './stepper.component';
import { TermsComponent } from './terms.component';
import {
  WizardStepHeaderDescriptionDirective,
  WizardStepHeaderLinkDirective,
  WizardStepHeaderTitleDirective,
} from './wizard-step-header-slots';
import { WizardStepHeaderComponent } from './wizard-step-header.component';
import { WizardTitleComponent } from './wizard-title.component';

/**
 * A new piece has to be added to these imports before the template can use it. Angular rejects an
 * unknown element, and an attribute directive that isn't imported has no effect.
 */
@Component({
  selector: 'guideline-page-pieces',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    BtnIconDirective,
    EWizardSkipComponent,
    LinkTextDirective,
    MobileHeaderComponent,
    ScenarioActionsDirective,
    ScenarioComponent,
    ScenarioTitleDirective,
    StepperComponent,
    StepperDotComponent,
    TermsComponent,
    WizardStepHeaderComponent,
    WizardStepHeaderDescriptionDirective,
    WizardStepHeaderLinkDirective,
    WizardStepHeaderTitleDirective,
    WizardTitleComponent,
  ],
  templateUrl: './page-pieces.guideline.html',
})
export default class PagePiecesGuideline {
  /**
   * Starts at 1. It is a signal, so setting it redraws the OnPush view where the template reads
   * it.
   */
  protected readonly step = signal(1);
}
