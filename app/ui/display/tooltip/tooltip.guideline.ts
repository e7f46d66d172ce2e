/*
 * Supplies the values for a page that shows tooltips in their variants: directions, permissions, a
 * form control, a switch for disabling, a click counter and a component as content. The page class
 * holds only this state, and its template reads it. The small component above it is what a tooltip
 * creates when it is given a class with data instead of text.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { PicklineInputComponent } from '../../forms/controls/pickline-input.component';
import { PermissionDataDirective } from '../../permissions/permission-data.directive';
import { PermissionsTooltipDirective } from '../../permissions/permissions-tooltip.directive';
import { PicklineTooltipComponent } from './pickline-tooltip.component';
import { TooltipData } from './tooltip-content';
import { TooltipOptionsDirective } from './tooltip-options.directive';
import type { TooltipDirection } from './tooltip-places';
import { TooltipWrapperComponent } from './tooltip-wrapper.component';
import { TooltipDirective } from './tooltip.directive';

/**
 * Isn't among the imports of the page, since it is handed over as a class and has no tag in a
 * template.
 */
@Component({
  selector: 'guideline-tooltip-content',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `A component that was given "{{ text }}"`,
})
class GuidelineTooltipContentComponent {
  /**
   * The type argument is a promise to the compiler only. It holds because the one place here that
   * passes this component gives it a string.
   */
  protected readonly text = inject<TooltipData<string>>(TooltipData).data;
}

@Component({
  selector: 'guideline-tooltip',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    BtnIconDirective,
    PermissionDataDirective,
    PermissionsTooltipDirective,
    PicklineInputComponent,
    PicklineTooltipComponent,
    ReactiveFormsModule,
    TooltipDirective,
    TooltipOptionsDirective,
    TooltipWrapperComponent,
  ],
  templateUrl: './tooltip.guideline.html',
  styles: `
    section {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
      margin-bottom: var(--space-5);
    }
  `,
})
export default class TooltipGuideline {
  protected readonly directions: TooltipDirection[] = ['top', 'right', 'bottom', 'left'];
  protected readonly section = PermissionSection.Accounting;
  /**
   * Gives one entry for each action, both in the same section: Accounting with View, then
   * Accounting with Edit. It reads this.section while the fields are being set, so section has to
   * stay above it.
   */
  protected readonly rights = { data: [PermissionAction.View, PermissionAction.Edit].map((action) => ({ section: this.section, action })) };
  protected readonly rent = new FormControl('$1,200.00');
  protected readonly isDisabled = signal(false);
  protected readonly clicks = signal(0);
  protected readonly component = { component: GuidelineTooltipContentComponent, data: 'some data' };

  protected count(): void {
    this.clicks.update((clicks) => clicks + 1);
  }
}
