/*
 * Draws the edit and delete buttons of a row and reports the clicks to its parent. The events
 * carry no data, since the parent knows which item the row stands for.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { editRight } from '../website-settings-section';

/** Of a contact person, or an office. */
@Component({
  selector: 'website-item-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, PermissionTooltipDirective],
  template: `
    <button
      *permissionTooltip="right"
      btn-icon
      color="neutral"
      data-test="edit"
      i18n-aria-label
      icon="ri-pencil-line"
      size="sm"
      transparent
      type="button"
      aria-label="Edit {{ name() }}"
      (click)="edit.emit()"
    ></button>
    <button
      *permissionTooltip="right"
      btn-icon
      color="neutral"
      data-test="delete"
      i18n-aria-label
      icon="ri-delete-bin-line"
      size="sm"
      transparent
      type="button"
      aria-label="Delete {{ name() }}"
      (click)="remove.emit()"
    ></button>
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
    }
  `,
})
export class WebsiteItemActionsComponent {
  /**
   * The buttons show only icons, so the name goes into their aria-labels: "Office 2" gives "Edit
   * Office 2" and "Delete Office 2".
   */
  readonly name = input.required<string>();
  readonly edit = output<void>();
  readonly remove = output<void>();

  /**
   * Both buttons ask for the same right; there is no separate one for deleting.
   */
  protected readonly right = editRight;
}
