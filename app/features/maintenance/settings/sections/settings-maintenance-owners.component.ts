/*
 * Offers the switch that shares new requests with the owners, and tells below it whom that
 * reaches. Without owners in the contacts a note says so; otherwise the count of connected owners
 * shows while the switch is on. The switch is read from the form and the owners from the settings,
 * so the note combines unsaved input with stored data. Saving is inherited.
 */
import { ChangeDetectionStrategy, Component, computed, effect } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { MaintenanceSettingsSection } from './maintenance-settings-section';

/** Whether owners follow what is repaired at their properties. */
@Component({
  selector: 'settings-maintenance-owners',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title i18n>Share with owners</settings-fieldset-title>
      <settings-fieldset-description i18n>
        Owners see each new request at their properties, and what becomes of it. Those that are there already stay as they are.
      </settings-fieldset-description>
      <pickline-switch data-test="auto-share-with-owners" formControlName="auto_share_with_owners" i18n>
        Share new requests with owners
      </pickline-switch>
      @if (!settings().owners.length) {
        <small i18n>You have no owners in your contacts.</small>
      } @else if (value().auto_share_with_owners) {
        <small data-test="sharing-owners" i18n>
          Connected owners, who see new requests: {{ connected() }} of {{ settings().owners.length }}. The others do as soon as they accept
          your invitation.
        </small>
      }
    </form>
  `,
})
export class SettingsMaintenanceOwnersComponent extends MaintenanceSettingsSection {
  /**
   * Only the switch is a control, so the owners, which come with the same answer, are never sent
   * back.
   */
  protected readonly form = new FormGroup({ auto_share_with_owners: new FormControl(false, { nonNullable: true }) });
  /**
   * As a signal, the value makes this OnPush template follow the switch at once, before anything
   * is saved.
   */
  protected readonly value = controlValueSignal(this.form);
  /**
   * With three owners, two of them connected, this is 2, and the note says 2 of 3.
   */
  protected readonly connected = computed(() => this.settings().owners.filter(({ isConnected }) => isConnected).length);

  constructor() {
    super();
    effect(() => {
      if (!this.settings().owners.length) this.form.disable();
    });
  }
}
