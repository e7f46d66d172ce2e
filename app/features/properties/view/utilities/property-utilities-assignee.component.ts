/*
 * Shows a property's default maintenance assignee as a card, with ways to add, edit and remove it.
 * A record page loads the list, and the template tells three states apart: no record yet shows the
 * page's own component, an empty list shows a placeholder and the Add button, and a filled one
 * shows cards. Changes go through the action service, and a result of true makes the page load
 * again.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ProfessionalRoute } from '@app/features/contacts/contact/api/contact-route';
import type { DefaultAssignee } from '@app/features/maintenance/api/default-assignee';
import { MaintenanceDefaultAssigneeApi } from '@app/features/maintenance/api/maintenance-default-assignee.api';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Property } from '../../api/property';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { UnitPanelViewDetailsComponent } from '../panels/unit-panel-view-details.component';
import { UnitSpecsCardComponent } from '../records/unit-specs-card.component';
import { PropertyDefaultAssigneeActionService } from './property-default-assignee-action.service';

/** Who gets the new maintenance requests of the property. */
@Component({
  selector: 'property-utilities-assignee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkAddDirective,
    PermissionTooltipDirective,
    RecordShareComponent,
    PanelMainPlaceholderComponent,
    UnitPanelViewDetailsComponent,
    UnitSpecsCardComponent,
  ],
  template: `
    <unit-panel-view-details
      data-test="default-assignee"
      i18n-panelTitle
      panelIcon="ri-user-settings-line"
      panelTitle="Default maintenance assignee"
      [count]="assignees()?.length ?? 0"
    >
      <ng-container slot="btn">
        @if (assignees()?.length === 0) {
          <button *permissionTooltip="right" data-test="add-assignee" i18n link-add type="button" (click)="edit()">Add</button>
        }
      </ng-container>
      <ng-container slot="body">
        @for (assignee of assignees(); track assignee.id) {
          <unit-specs-card
            [attr.data-test]="assignee.assignable.name"
            [cardLink]="linkOf(assignee)"
            [cardTitle]="assignee.assignable.name"
            [person]="assignee.assignable"
            [summary]="factsOf(assignee)"
            (onEdit)="edit(assignee)"
            (onRemove)="delete(assignee)"
          />
        } @empty {
          @if (assignees()) {
            <panel-main-placeholder i18n>No default assignee added</panel-main-placeholder>
          } @else {
            <record-share [page]="page" />
          }
        }
      </ng-container>
    </unit-panel-view-details>
  `,
})
export class PropertyUtilitiesAssigneeComponent {
  readonly property = input.required<Pick<Property, 'id' | 'name'>>();

  private readonly actionService = inject(PropertyDefaultAssigneeActionService);
  private readonly defaultAssigneeApi = inject(MaintenanceDefaultAssigneeApi);
  /**
   * Read by the permission directive on the Add button: adding takes the right to edit properties.
   */
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.Edit };
  /**
   * The id arrives as the loader's argument rather than from the `property` input, and becomes the
   * filter of the list request.
   */
  protected readonly page = new RecordPage({ load: (property_id) => this.defaultAssigneeApi.getList({ property_id }) });
  /**
   * Undefined and an empty list mean different things here. The template compares the length with
   * 0 exactly, so Add doesn't appear before the list has arrived, when the length is undefined;
   * the count shows 0 in both cases.
   */
  protected readonly assignees = computed(() => this.page.record());

  /**
   * Professionals get a link to their page. For the other types the result is undefined, which
   * leaves the card without a target.
   */
  protected linkOf({ type, assignable }: DefaultAssignee): string | undefined {
    return type === AssigneeType.Professional ? ProfessionalRoute.View(assignable.id) : undefined;
  }

  protected factsOf({ type, assignable: { email, phone, isConnected } }: DefaultAssignee): Fact[] {
    // `&&` passes a missing email or phone through as it is, so no link such as "mailto:undefined"
    // is built. The phone is shown through the mask but linked as stored, with a plus put before
    // it: 12025550123 gives "tel:+12025550123", so the stored number is expected without a plus.
    // The connection is added for professionals alone; others get two facts.
    return [
      { label: $localize`Email`, value: email, href: email && `mailto:${email}`, test: 'email' },
      { label: $localize`Phone`, value: phone && PhoneMaskPipe.transform(phone), href: phone && `tel:+${phone}`, test: 'phone' },
      ...(type === AssigneeType.Professional
        ? [{ label: $localize`Connection`, value: isConnected ? $localize`Connected` : $localize`Not connected`, test: 'connection' }]
        : []),
    ];
  }

  /**
   * The Add button calls it without an argument, which makes the modal create an assignment; a
   * card passes its own, which makes the modal update that one.
   */
  protected async edit(assignee?: DefaultAssignee): Promise<void> {
    const { id, name } = this.property();
    // Nothing is patched locally: the card changes when the list has been fetched again. A dialog
    // that ends with false costs no request.
    if (await this.actionService.open({ property: { id, name }, assignee })) this.page.reload();
  }

  /**
   * Takes the id of the assignment. The person has another one, in `assignable.id`, which would
   * address the wrong record here.
   */
  protected async delete({ id }: DefaultAssignee): Promise<void> {
    if (await this.actionService.delete(id)) this.page.reload();
  }
}
