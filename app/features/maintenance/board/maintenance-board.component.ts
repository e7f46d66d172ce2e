import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type Type, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { PlaceholderNoFeatureComponent } from '@app/ui/display/placeholders/placeholder-no-feature.component';

/** While the feature is off, nothing is asked for. */
@Component({
  selector: 'maintenance-board',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet, PlaceholderNoFeatureComponent],
  template: `
    @if (isOn()) {
      <ng-container [ngComponentOutlet]="board()" />
    } @else {
      <placeholder-no-feature />
    }
  `,
})
export class MaintenanceBoardComponent {
  /** That of the user's role. */
  readonly board = input.required<Type<unknown>>();

  protected readonly isOn = featureFlagSignal(FeatureFlagKey.RequestBoard);
}
