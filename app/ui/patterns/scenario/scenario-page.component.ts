/*
 * Draws one radio card for each scenario and leads on to the link of the chosen one. The link is
 * the value of the radio group, so the choice in `link` is already the target that the button
 * hands to `WayBack`. The first scenario is chosen from the start.
 */
import { ChangeDetectionStrategy, Component, inject, input, linkedSignal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { WayBack } from '@app/core/router/way-back';
import { BtnDirective } from '../../buttons/btn.directive';
import { ScenarioActionsDirective, ScenarioComponent, ScenarioTitleDirective } from '../../display/page-pieces/scenario.component';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '../../forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '../../forms/choices/control-radio-group.component';
import { ControlRadioScenarioComponent } from '../../forms/choices/control-radio-scenario.component';

/**
 * One card of the choice. The page keeps nothing of it but the link of the one that is chosen.
 */
export interface Scenario {
  title: string;
  description: string;
  /**
   * Set as the class of the icon element, so it is a class name and not a path to a picture.
   */
  icon: string;
  link: string;
  /** Not here: its description says why. */
  isDisabled?: boolean;
  /** For its `data-test`. */
  test: string;
}

/** The choice between ways to do the same: `<scenario-page heading="How would you like to create a note?" [scenarios]="scenarios" />`. */
@Component({
  selector: 'scenario-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ControlRadioScenarioComponent,
    FormsModule,
    ScenarioActionsDirective,
    ScenarioComponent,
    ScenarioTitleDirective,
  ],
  template: `
    <scenario>
      <scenario-title id="scenario-title">{{ heading() }}</scenario-title>
      <control-radio-group aria-labelledby="scenario-title" name="scenario" [(ngModel)]="link">
        @for (scenario of scenarios(); track scenario.link) {
          <control-radio-scenario [attr.data-test]="scenario.test" [disabled]="scenario.isDisabled" [key]="scenario.link">
            <control-radio-card-icon [class]="scenario.icon" />
            <control-radio-card-title>{{ scenario.title }}</control-radio-card-title>
            <control-radio-card-description>{{ scenario.description }}</control-radio-card-description>
          </control-radio-scenario>
        }
      </control-radio-group>
      <scenario-actions>
        <button btn class="main-button" data-test="continue" i18n type="button" (click)="wayBack.goOn(link())">Continue</button>
      </scenario-actions>
    </scenario>
  `,
  styles: `
    /* Phones choose here too. */
    @media (max-width: 767.98px) {
      scenario-title {
        display: block;
        margin-bottom: var(--space-5);
        font-size: 22px;
        font-weight: 650;
        line-height: 1.25;
        text-align: center;
        text-wrap: balance;
      }
    }
  `,
})
export class ScenarioPageComponent {
  readonly heading = input.required<string>();
  /**
   * Needs at least one entry, as the first one's link is read without a check.
   */
  readonly scenarios = input.required<readonly Scenario[]>();

  protected readonly wayBack = inject(WayBack);
  /**
   * Starts with the first link and is written by the radio group. With "/copy" and "/blank" it
   * begins as "/copy" and becomes "/blank" on a click. A new array for `scenarios` drops the
   * user's choice and begins again with its first link, so the array should be a constant or
   * change only when the choice does.
   */
  protected readonly link = linkedSignal(() => this.scenarios()[0]!.link);
}
