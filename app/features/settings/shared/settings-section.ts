import { Directive, computed, effect, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';

/** What the forms on pages of settings have in common: their fields are those of the settings. Whoever may not save them can only look. */
@Directive()
export abstract class SettingsSection<Settings extends object> {
  readonly settings = input.required<Settings>();

  protected abstract readonly form: FormGroup;
  /** Needed to save. */
  protected abstract readonly right: Permission;
  private readonly permissionService = inject(PermissionService);

  protected readonly stored = computed((): object =>
    Object.fromEntries(Object.keys(this.form.controls).map((name) => [name, this.settings()[name as keyof Settings]])),
  );

  constructor() {
    effect(() => {
      const { section, action } = this.right;
      if (this.permissionService.hasPermission(section, action)) this.form.enable();
      else this.form.disable();
    });
  }
}
