/*
 * Shows which utilities the landlord pays and which the tenant pays, and lets the user change
 * that. The unit holds a map from the kind of utility to its payer; two facts are made by
 * filtering that map once for each side. A saved edit is not written into the unit here but sent
 * out as an action event, and new values appear when the unit input changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PartySide } from '@app/core/model/party-side';
import { professionalGeneralProviderI18n } from '@app/features/professional-categories/api/general-provider-labels';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { Unit } from '../../api/unit';
import { UnitActionService } from '../../forms/unit-action.service';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelEditBtnComponent } from './panel-edit-btn.component';
import { UnitPanelViewDetailsComponent } from './unit-panel-view-details.component';

/** Who pays for water, power and the like. */
@Component({
  selector: 'unit-responsibility',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, PanelEditBtnComponent, PanelMainPlaceholderComponent, UnitPanelViewDetailsComponent],
  templateUrl: './unit-responsibility.component.html',
})
export class UnitResponsibilityComponent {
  readonly unit = input.required<Pick<Unit, 'id' | 'options_utilities_payers'>>();

  private readonly events = inject(ActionEventService);
  private readonly unitActionService = inject(UnitActionService);

  /**
   * A unit without the map is treated as one with an empty map, so counting, filtering and the
   * edit form need no null check.
   */
  protected readonly utilities = computed(() => this.unit().options_utilities_payers ?? {});
  /**
   * Counts kinds of utility and not payers: two paid by the landlord and one by the tenant give 3.
   */
  protected readonly count = computed(() => Object.keys(this.utilities()).length);
  protected readonly facts = computed((): Fact[] => [
    { label: $localize`Landlord`, value: this.paidBy(PartySide.Landlord), test: 'utilities-landlord' },
    { label: $localize`Tenant`, value: this.paidBy(PartySide.Tenant), test: 'utilities-tenant' },
  ]);

  /** The view around it loads anew what has been saved. */
  protected async edit(): Promise<void> {
    // The form starts from the current map. A falsy result means there is nothing to announce, so
    // no event is sent.
    const data = await this.unitActionService.openResponsibility({ unitId: this.unit().id, utilities: this.utilities() });
    if (data) this.events.action$.next({ type: 'updateResponsibility', data });
  }

  /**
   * Collects the kinds whose payer equals the given side and joins their labels. With kinds 1 and
   * 3 paid by the landlord and 2 by the tenant, the landlord's text holds the labels of 1 and 3. A
   * side that pays nothing gets an empty text.
   */
  private paidBy(side: PartySide): string {
    const kinds = Object.entries(this.utilities()).flatMap(([kind, payer]) => (payer === side ? [kind] : []));
    // Object.entries returns keys as strings, so they are turned back into numbers to match the
    // key type of the labels.
    return kinds.map((kind) => professionalGeneralProviderI18n[Number(kind) as keyof typeof professionalGeneralProviderI18n]).join(', ');
  }
}
