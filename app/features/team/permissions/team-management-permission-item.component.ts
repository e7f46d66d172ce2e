/*
 * Draws one row of the permissions dialog, either for a single section or as the title row that
 * stands for a whole group. The parent passes a key and a form group. The key gives the title,
 * which also names the row for screen readers, and the form group holds the values.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import type { PermissionGroup, SectionKey } from '../api/section-keys';
import { SectionLabels } from './section-labels';
import type { PermissionRowGroup } from './team-permissions.form';

/** What a member may do in one section, or in all of a group. */
@Component({
  selector: 'team-management-permission-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, ControlRadioGroupComponent, ControlRadioPointComponent, ReactiveFormsModule],
  templateUrl: './team-management-permission-item.component.html',
  styleUrl: './team-management-permission-item.component.css',
  host: { role: 'group', '[attr.aria-label]': 'title()', '[class.is-title]': 'isTitle()' },
})
export class TeamManagementPermissionItemComponent {
  /**
   * The transform lets the bare attribute `isTitle` count as true, which is how the permissions
   * modal writes it.
   */
  readonly isTitle = input(false, { transform: booleanAttribute });
  readonly name = input.required<SectionKey | PermissionGroup>();
  /**
   * For a section this is its group within the permissions form. For a title row it is a separate
   * group that is not part of that form.
   */
  readonly parentFormGroup = input.required<PermissionRowGroup>();

  protected readonly title = computed(() => SectionLabels[this.name()]);
  protected readonly viewLabel = computed(() => (this.isTitle() ? $localize`view all` : $localize`view`));
  protected readonly manageLabel = computed(() => (this.isTitle() ? $localize`manage all` : $localize`manage`));
  /**
   * The keys are the values `message_type` can take. The transform service lists the same three
   * actions, so both places must change together.
   */
  protected readonly messageTypes = [
    { key: PermissionAction.EditMain, label: $localize`post as company` },
    { key: PermissionAction.EditPersonal, label: $localize`post as yourself` },
    { key: PermissionAction.EditBoth, label: $localize`post as both` },
  ];
}
