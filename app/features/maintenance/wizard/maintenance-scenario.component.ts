import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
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
import { MaintenanceRoute, maintenanceList } from '../api/maintenance-route';

/** In which way a landlord reports something: step by step, or on one page. */
@Component({
  selector: 'maintenance-scenario',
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
      <scenario-title id="scenario-title" i18n>How would you like to create a request?</scenario-title>
      <control-radio-group aria-labelledby="scenario-title" name="scenario" [formControl]="link">
        <control-radio-scenario data-test="simple" [key]="MaintenanceRoute.Wizard">
          <control-radio-card-icon class="ri-list-ordered-2" />
          <control-radio-card-title i18n>Step by step</control-radio-card-title>
          <control-radio-card-description i18n
            >We ask one question after another. The quickest way to report a problem.</control-radio-card-description
          >
        </control-radio-scenario>
        <control-radio-scenario data-test="advance" [key]="MaintenanceRoute.Add">
          <control-radio-card-icon class="ri-file-list-3-line" />
          <control-radio-card-title i18n>All on one page</control-radio-card-title>
          <control-radio-card-description i18n>With tenants, equipment, dates and materials.</control-radio-card-description>
        </control-radio-scenario>
      </control-radio-group>
      <scenario-actions>
        <button btn class="main-button" data-test="continue" i18n type="button" (click)="goOn()">Continue</button>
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
export class MaintenanceScenarioComponent {
  private readonly wayBack = inject(WayBack);
  private readonly place = inject(UIRouter).globals.params['property_id'] as string | undefined;

  protected readonly MaintenanceRoute = MaintenanceRoute;
  protected readonly link = new FormControl(MaintenanceRoute.Wizard, { nonNullable: true });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb(maintenanceList.name, maintenanceList.link);
    breadcrumbService.addLinkCrumb($localize`New request`);
  }

  protected goOn(): void {
    this.wayBack.goOn(`${this.link.value}${this.place ? `?property_id=${this.place}` : ''}`);
  }
}
