/*
 * Draws one of two buttons, a pencil with "Edit" or a link with "Add", and reports a click on
 * either through the same output. It opens nothing itself; the parent decides what the click does.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input, output } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';

/** Opens the form that fills a panel: "Add" while there is nothing in it. */
@Component({
  selector: 'panel-edit-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkAddDirective, LinkIconDirective, PermissionTooltipDirective],
  template: `
    @if (isEdit()) {
      <button *permissionTooltip="right" i18n icon="ri-pencil-line" link-icon type="button" [attr.data-test]="test()" (click)="edit.emit()">
        Edit
      </button>
    } @else {
      <button *permissionTooltip="right" i18n link-add type="button" [attr.data-test]="test()" (click)="edit.emit()">Add</button>
    }
  `,
})
export class PanelEditBtnComponent {
  /**
   * Thanks to booleanAttribute the bare attribute is-set form counts as true; without the input
   * the button says "Add".
   */
  readonly isEdit = input(false, { transform: booleanAttribute });
  /**
   * Becomes the data-test value of whichever button is drawn, so it does not tell the two apart.
   */
  readonly test = input.required<string>();
  readonly edit = output();

  /**
   * Both buttons ask for the right to edit properties, the "Add" one too, as filling a panel
   * changes an existing property.
   */
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.Edit };
}
