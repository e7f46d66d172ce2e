/*
 * Gives each subject its edit right, its stored values and its saving, so that a subclass mainly
 * declares `form`. The names of the controls tie it together: `stored` picks the settings of the
 * same names, and `save` sends what `read` takes from the form.
 */
import { Directive, computed, effect, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { Store } from '@ngxs/store';
import type { MaintenanceSettings } from '../api/maintenance-settings';
import { SettingsMaintenanceFaqUrlConfig } from '../api/settings-maintenance-faq-url-config';
import type { MaintenanceSettingsAnswer } from '../api/settings-maintenance.api';
import { UpdateMaintenanceSettings } from '../maintenance-settings.state';

/** What the subjects of both pages have in common: the fields of a form are those of the settings. */
@Directive()
export abstract class MaintenanceSettingsSection {
  readonly settings = input.required<MaintenanceSettingsAnswer>();

  protected abstract readonly form: FormGroup;
  private readonly store = inject(Store);
  protected readonly faq = SettingsMaintenanceFaqUrlConfig;
  protected readonly right = { section: PermissionSection.Requests, action: PermissionAction.Edit };
  protected readonly mayEdit = permissionSignal(this.right);

  protected readonly stored = computed((): object => {
    const { maintenance_requests: held } = this.settings();
    return Object.fromEntries(Object.keys(this.form.controls).map((key) => [key, held[key as keyof MaintenanceSettings]]));
  });

  /**
   * An arrow function, because templates pass it on as `[send]` and it must keep its `this`.
   */
  protected readonly save = () => this.store.dispatch(new UpdateMaintenanceSettings(this.read()));

  constructor() {
    // The subclass sets `form` only after this constructor, which works because an effect first
    // runs later.
    effect(() => (this.mayEdit() ? this.form.enable() : this.form.disable()));
  }

  protected read(): Partial<MaintenanceSettings> {
    // Raw, because `value` would leave out single disabled controls.
    return this.form.getRawValue() as Partial<MaintenanceSettings>;
  }
}
