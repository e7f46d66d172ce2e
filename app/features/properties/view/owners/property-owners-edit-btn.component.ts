/*
 * Renders the button that asks for the owners form, and leaves the opening to the host, which
 * listens to onBtnClick. On mobile it is a bare icon with the text as its title, elsewhere a link
 * with icon and text. Both variants carry the same permission check, test name and output, so a
 * change to one usually belongs in the other too.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input, output } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** Opens the form for owners and fees from one of the panels. */
@Component({
  selector: 'property-owners-edit-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, LinkIconDirective, PermissionTooltipDirective],
  template: `
    @let icon = isEdit() ? 'ri-pencil-line' : 'ri-add-circle-line';
    @let title = isEdit() ? texts.edit : texts.add;
    @if (isMobile()) {
      <button
        *permissionTooltip="right"
        btn-icon
        color="neutral"
        transparent
        type="button"
        [attr.data-test]="test()"
        [icon]="icon"
        [title]="title"
        (click)="onBtnClick.emit()"
      ></button>
    } @else {
      <button
        *permissionTooltip="right"
        link-icon
        size="sm"
        type="button"
        [attr.data-test]="test()"
        [icon]="icon"
        (click)="onBtnClick.emit()"
      >
        {{ title }}
      </button>
    }
  `,
})
export class PropertyOwnersEditBtnComponent {
  /**
   * Thanks to the transform, the bare attribute `isEdit` is enough to turn it on. Left out, the
   * button says Add.
   */
  readonly isEdit = input(false, { transform: booleanAttribute });
  readonly test = input.required<string>();
  readonly onBtnClick = output();

  /**
   * The signal itself, not its value, so the template changes variant when the viewport does.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.Edit };
  protected readonly texts = { add: $localize`Add`, edit: $localize`Edit` };
}
