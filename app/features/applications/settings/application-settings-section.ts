/*
 * Gives the forms of the tabs what they share: the right to edit, a `save` that goes through the
 * service, and a rule for fields that depend on a switch. Subclasses call `demandWhile` in their
 * constructor, as it creates an effect.
 */
import { Directive, computed, effect, inject, untracked } from '@angular/core';
import { type AbstractControl, type ValidatorFn, Validators } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { SettingsSection } from '@app/features/settings/shared/settings-section';
import type { ApplicationSettings, ApplicationSettingsChanges } from '../api/application-settings';
import { ApplicationSettingsService } from './application-settings.service';

export const editRight = { section: PermissionSection.ApplicationsSettings, action: PermissionAction.Edit };

@Directive()
export abstract class ApplicationSettingsSection extends SettingsSection<ApplicationSettings> {
  protected readonly right = editRight;
  private readonly applicationSettingsService = inject(ApplicationSettingsService);

  protected readonly save = (changes: ApplicationSettingsChanges) => this.applicationSettingsService.updateSettings(changes);

  /** A field that shows only while its switch is on can't be wrong otherwise. */
  protected demandWhile(isOn: () => boolean, control: AbstractControl, rule: ValidatorFn): void {
    // Narrows the form's value to a boolean, so the effect runs again when the switch flips and
    // not with each character typed.
    const isShown = computed(isOn);
    effect(() => {
      control.setValidators(isShown() ? [Validators.required, rule] : null);
      // New validators count only once the control is validated again. That notifies listeners of
      // the form, and untracked keeps signals read by them from becoming triggers of this effect.
      untracked(() => control.updateValueAndValidity());
    });
  }
}
