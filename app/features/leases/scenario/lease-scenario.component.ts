import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ScenarioActionsDirective, ScenarioComponent, ScenarioTitleDirective } from '@app/ui/display/page-pieces/scenario.component';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioScenarioComponent } from '@app/ui/forms/choices/control-radio-scenario.component';
import { UIRouter } from '@uirouter/core';
import { LeaseRoute } from '../api/lease-route';
import { ScenarioMode } from './scenario-mode';

/** In which way a landlord moves somebody in: step by step, or on one page. */
@Component({
  selector: 'lease-scenario',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ControlRadioScenarioComponent,
    ReactiveFormsModule,
    ScenarioActionsDirective,
    ScenarioComponent,
    ScenarioTitleDirective,
  ],
  template: `
    <scenario>
      <scenario-title id="scenario-title" i18n>How would you like to move in a tenant?</scenario-title>
      <control-radio-group aria-labelledby="scenario-title" name="scenario" [formControl]="mode">
        <control-radio-scenario data-test="simple" [key]="ScenarioMode.Simple">
          <control-radio-card-icon class="ri-list-ordered-2" />
          <control-radio-card-title i18n>Step by step</control-radio-card-title>
          <control-radio-card-description i18n
            >We ask one question after another. The quickest way for a simple lease.</control-radio-card-description
          >
        </control-radio-scenario>
        <control-radio-scenario data-test="advance" [key]="ScenarioMode.Advance">
          <control-radio-card-icon class="ri-file-list-3-line" />
          <control-radio-card-title i18n>All on one page</control-radio-card-title>
          <control-radio-card-description i18n
            >With dependents, utilities and further charges. It can be saved as a draft.</control-radio-card-description
          >
        </control-radio-scenario>
      </control-radio-group>
      <scenario-actions>
        <button btn class="main-button" data-test="continue" i18n type="button" (click)="wayBack.goOn(links[mode.value])">Continue</button>
      </scenario-actions>
    </scenario>
  `,
})
export class LeaseScenarioComponent {
  protected readonly wayBack = inject(WayBack);
  protected readonly ScenarioMode = ScenarioMode;
  protected readonly mode = new FormControl(ScenarioMode.Simple, { nonNullable: true });
  protected readonly links: Record<ScenarioMode, string>;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Move in`);
    const { id, property_id, unit_id } = inject(UIRouter).globals.params;
    this.links = id
      ? { [ScenarioMode.Simple]: TenantRoute.LeaseWizard(id), [ScenarioMode.Advance]: TenantRoute.LeaseAdd(id) }
      : {
          [ScenarioMode.Simple]: LeaseRoute.Wizard(property_id, unit_id),
          [ScenarioMode.Advance]: LeaseRoute.Classic(property_id, unit_id),
        };
  }
}
