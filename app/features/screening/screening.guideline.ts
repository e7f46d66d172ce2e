/*
 * Shows the screening pickers and the status badges side by side with live controls, as a page of
 * the style guide. The chosen state feeds the package picker twice, as its code and as the list of
 * packages that can be requested there. Below, each status is drawn with its badge and tooltip.
 * Nothing is sent or stored here.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { UsState, usStateOptions } from '@app/ui/forms/options/us-state.options';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { ScreeningStatus, ScreeningStatusVirtual } from './api/screening-request';
import { DEFAULT_SCREENING_PACKAGE, ScreeningConstants } from './api/screening-package-type';
import { screeningStatusWithExpiredEStatus } from './api/screening-status-labels';
import { ScreeningStatusHelper } from './api/screening-status.helper';
import { ScreeningPackageSelectComponent } from './pickers/screening-package-select.component';
import { ScreeningTermsControlComponent } from './pickers/screening-terms-control.component';

@Component({
  selector: 'guideline-screening',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    EStatusComponent,
    PicklineSelectComponent,
    ReactiveFormsModule,
    ScreeningPackageSelectComponent,
    ScreeningTermsControlComponent,
    TooltipDirective,
  ],
  template: `
    <section>
      <h2>Screening reports</h2>
      <p>What can be ordered, and what a report holds, depends on the state in which the home is.</p>
      <div class="choice">
        <pickline-select label="State" name="state" [formControl]="state" [options]="states" />
        <screening-package-select [formControl]="package" [requestableTypes]="requestable()" [stateCode]="state.value" />
        <screening-terms-control [parentControl]="terms" />
      </div>
      <code>{{ chosen() }}</code>
    </section>
    <section>
      <h2>Statuses of a request</h2>
      <div class="statuses">
        @for (status of statuses; track status) {
          <e-status isIcon [options]="badges" [status]="status" [tooltip]="tooltipOf(status)" />
        }
      </div>
    </section>
  `,
  styles: `
    .choice {
      display: grid;
      gap: var(--space-4);
      max-width: 560px;
      margin-bottom: var(--space-4);
    }

    .statuses {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
    }
  `,
})
export default class ScreeningGuideline {
  protected readonly states = usStateOptions;
  /**
   * Being nonNullable, a reset returns to Texas instead of null, so the lookup of packages has a
   * state to work with from the start.
   */
  protected readonly state = new FormControl(UsState.Texas, { nonNullable: true });
  protected readonly package = new FormControl(DEFAULT_SCREENING_PACKAGE, { nonNullable: true });
  /**
   * Only true passes requiredTrue; false counts as missing, so the control starts out invalid.
   */
  protected readonly terms = new FormControl(false, Validators.requiredTrue);

  /**
   * A form control's value is no signal, so a computed that read it directly would not notice a
   * change. This signal is what makes the list of packages follow the picker.
   */
  private readonly place = controlValueSignal(this.state);
  protected readonly chosen = controlValueSignal(this.package);
  protected readonly requestable = computed(() => ScreeningConstants.getPackagesInState(this.place()));

  protected readonly badges = screeningStatusWithExpiredEStatus;
  /**
   * A numeric enum holds its names as well as its numbers at runtime: for { A: 1 }, Object.values
   * gives both 'A' and 1. The filter drops the names, which would otherwise turn up as extra
   * badges. Expired belongs to another enum and is added by hand.
   */
  protected readonly statuses = [
    ...Object.values(ScreeningStatus).filter((status) => typeof status === 'number'),
    ScreeningStatusVirtual.Expired,
  ];
  /**
   * Passed on as a bare function, so it has to work without being called on ScreeningStatusHelper.
   */
  protected readonly tooltipOf = ScreeningStatusHelper.getTooltip;
}
