import { Directive, computed, effect, inject, input, untracked } from '@angular/core';
import { type AbstractControl, type FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import type { ApplicationSettings, ApplicationSettingsChanges } from '../api/application-settings';
import { ApplicationSettingsService } from './application-settings.service';

export const editRight = { section: PermissionSection.ApplicationsSettings, action: PermissionAction.Edit };

/** What the forms of all tabs have in common: their fields are those of the settings. */
@Directive()
export abstract class ApplicationSettingsSection {
  readonly settings = input.required<ApplicationSettings>();

  protected abstract readonly form: FormGroup;
  private readonly applicationSettingsService = inject(ApplicationSettingsService);
  private readonly mayEdit = permissionSignal(editRight);
  protected readonly right = editRight;

  protected readonly stored = computed((): object =>
    Object.fromEntries(Object.keys(this.form.controls).map((name) => [name, this.settings()[name as keyof ApplicationSettings]])),
  );

  protected readonly save = (changes: ApplicationSettingsChanges) => this.applicationSettingsService.updateSettings(changes);

  constructor() {
    effect(() => (this.mayEdit() ? this.form.enable() : this.form.disable()));
  }

  /** A field that shows only while its switch is on can't be wrong otherwise. */
  protected demandWhile(isOn: () => boolean, control: AbstractControl, rule: ValidatorFn): void {
    const isShown = computed(isOn);
    effect(() => {
      control.setValidators(isShown() ? [Validators.required, rule] : null);
      untracked(() => control.updateValueAndValidity());
    });
  }
}
