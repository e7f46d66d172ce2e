/*
 * Shows the insurances of one tenant as a list of cards, with a button to add another. The list
 * page asks the API through the load callback, and the template draws a card for each policy it
 * gets back. Adding a policy and a change reported by a card both end in a reload of that list, so
 * the rows are never patched by hand.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ContactInsuranceApi } from '@app/features/insurance/api/contact-insurance.api';
import { ContactInsuranceActionService } from '@app/features/insurance/shared/contact-insurance-action.service';
import { ContactInsuranceCardComponent } from '@app/features/insurance/shared/contact-insurance-card.component';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { TenantTab } from '../api/tenant-type';

/**
 * Insurances are governed by the rights of the leases section: View for loading the list, Edit for
 * the button that adds one.
 */
const right = (action: PermissionAction) => ({ section: PermissionSection.Leases, action });

/** The policies of a tenant, for whatever home. */
@Component({
  selector: 'tenant-view-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactInsuranceCardComponent, LinkAddDirective, ListPageModule, PanelPieceDirective, ViewSectionComponent],
  template: `
    <div class="view-sections">
      <view-section data-test="Insurance" heading="Insurance" i18n-heading icon="ri-shield-flash-line">
        <panel-main-actions>
          <button *permissionTooltip="editRight" data-test="add-insurance" i18n link-add type="button" (click)="add()">
            Add insurance
          </button>
        </panel-main-actions>
        <list-rows [texts]="texts">
          <ng-template let-policies [listRows]="list">
            @for (policy of policies; track policy.id) {
              <contact-insurance-card data-test="insurance-card" [insurance]="policy" (changed)="list.reload()" />
            }
          </ng-template>
        </list-rows>
      </view-section>
    </div>
  `,
})
export class TenantViewInsuranceComponent {
  /** Of the tenant. */
  readonly id = input.required<number>();

  private readonly actionService = inject(ContactInsuranceActionService);
  private readonly contactInsuranceApi = inject(ContactInsuranceApi);
  protected readonly editRight = right(PermissionAction.Edit);
  /**
   * Kept apart so that a failed request does not read like a tenant without insurances.
   */
  protected readonly texts = { empty: $localize`No insurances added`, failed: $localize`The insurances could not be loaded` };
  /**
   * The page is built with the component, before the required input has a value. That is why the
   * id appears just inside the callback below.
   */
  protected readonly list = new ListPage({
    tab: TenantTab.Insurance,
    take: 20,
    right: right(PermissionAction.View),
    // The id is read at the time of each request. Reading a required input while the fields are
    // being set up would throw. What the list page supplies as custom is passed through unchanged.
    load: ({ custom }) => this.contactInsuranceApi.getList({ filter: { contact_id: this.id() }, include: ['files', 'meta'], custom }),
  });

  /**
   * Reloads just when the action resolves with something truthy, so a dialog closed without a
   * result costs no request.
   */
  protected async add(): Promise<void> {
    if (await this.actionService.add(this.id())) this.list.reload();
  }
}
