/*
 * Prepares the keys assigned to a place as cards with a link to each key, and lets keys be
 * assigned or unassigned. Unlike the other records, these don't pass through a save callback:
 * PropertyKeyActionService does the work, and reload is called when it reports a change. The cards
 * and the check for the assign button derive from the keys input, so they are current once the
 * host has supplied new keys.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { PropertyKey } from '../../api/property-key';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyFormLimits } from '../../api/property-form-limits';
import { PropertyKeyRoute } from '../../api/property-route';
import type { KeyPlace } from '../../keys/dialogs/unit-assign-key-modal.component';
import { PropertyKeyActionService } from '../../keys/property-key-action.service';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { UnitPanelViewDetailsComponent } from '../panels/unit-panel-view-details.component';
import { UnitSpecsCardComponent } from './unit-specs-card.component';

/** The keys that hang at a house or at one of its units. */
@Component({
  selector: 'property-unit-specs-keys',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkAddDirective,
    PermissionTooltipDirective,
    PanelMainPlaceholderComponent,
    UnitPanelViewDetailsComponent,
    UnitSpecsCardComponent,
  ],
  templateUrl: './property-unit-specs-keys.component.html',
  styles: `
    .cards {
      display: grid;
      gap: var(--space-3);
    }
  `,
})
export class PropertyUnitSpecsKeysComponent {
  readonly keys = input.required<readonly PropertyKey[]>();
  readonly place = input.required<KeyPlace>();
  /** Once something has changed. */
  readonly reload = input.required<() => Promise<unknown>>();

  private readonly propertyKeyActionService = inject(PropertyKeyActionService);
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.Edit };
  /**
   * Same shape as the removal input of the card, whose defaults speak of deleting.
   */
  protected readonly removal = { icon: 'ri-link-unlink', title: $localize`Unassign` };
  /**
   * Turns false at the limit, so the number of keys may reach it but assigning stops there.
   */
  protected readonly showAssignBtn = computed(() => this.keys().length < PropertyFormLimits.keys);
  /**
   * Titles count from 1, so the first key is Key 1 whatever its name; the numbers shift when an
   * earlier key goes.
   */
  protected readonly cards = computed(() =>
    this.keys().map((key, position) => ({
      key,
      link: PropertyKeyRoute.View(key.id),
      title: $localize`Key ${position + 1}:number:`,
      facts: [
        { label: $localize`Name`, value: key.keyname },
        { label: $localize`Type`, value: propertyKeyTypeI18n[key.type], test: 'key-type' },
      ],
    })),
  );

  /**
   * Sends the current count along with the place. A falsy result skips the reload. The double call
   * first reads the input, then runs the function it holds.
   */
  protected async assign(): Promise<void> {
    if (await this.propertyKeyActionService.assignTo({ ...this.place(), assigned: this.keys().length })) await this.reload()();
  }

  protected async unassign(key: PropertyKey): Promise<void> {
    if (await this.propertyKeyActionService.unassign(key)) await this.reload()();
  }
}
