/*
 * Renders the link to the start of a new template. The asterisk hands the link to
 * permissionTooltip as a template, together with the right to create templates, so that the
 * directive decides how it appears.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { newTemplate } from '../actions/new-template';

@Component({
  selector: 'create-template-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <a *permissionTooltip="createRight" btn data-test="create-new-template" i18n icon="ri-add-line" [routerLink]="newTemplate"
      >Create new template</a
    >
  `,
})
export class CreateTemplateBtnComponent {
  protected readonly newTemplate = newTemplate;
  /**
   * The right that is asked for: creating, within the section of templates.
   */
  protected readonly createRight = { section: PermissionSection.Templates, action: PermissionAction.Create };
}
