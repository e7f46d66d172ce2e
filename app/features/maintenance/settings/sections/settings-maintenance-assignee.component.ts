/*
 * Lets the landlord choose who gets new requests, or nobody. The picker works with a single
 * string, while the settings hold an id and a type, so this subject translates both ways: `stored`
 * makes the string from the settings, and `read` takes it apart again for the update. Everything
 * else, from the edit right to the dispatch, is inherited.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { UserRole } from '@app/core/user/user-role';
import { AssigneeFormHelper, AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { MaintenanceAssigneeSelectComponent } from '../../pickers/maintenance-assignee-select.component';
import type { MaintenanceSettings } from '../api/maintenance-settings';
import { MaintenanceSettingsSection } from './maintenance-settings-section';

/** Who gets new requests. */
@Component({
  selector: 'settings-maintenance-assignee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkDirective,
    MaintenanceAssigneeSelectComponent,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title i18n>Automatic assignee</settings-fieldset-title>
      <settings-fieldset-description i18n>
        Each new request is assigned to you or to a Service Pro at once, whoever reports it.
        <a link [supportSiteUrl]="faq.AUTOMATIC_ASSIGNEE">Learn more</a>
      </settings-fieldset-description>
      <div class="grid-form">
        <maintenance-assignee-select
          allowClear
          class="g-col-md-12"
          formControlName="assignee"
          i18n-label
          i18n-placeholder
          label="Assignee"
          placeholder="Nobody"
          validationField
          [filter]="owner"
        />
      </div>
      <small i18n>
        A property can have an assignee of its own, who gets its requests instead.
        <a link [supportSiteUrl]="faq.PROPERTY_ASSIGNEE">Learn more</a>
      </small>
    </form>
  `,
  styles: `
    small {
      display: block;
      margin-top: var(--space-2);
    }
  `,
})
export class SettingsMaintenanceAssigneeComponent extends MaintenanceSettingsSection {
  /** Other members of the team may not see every property. */
  protected readonly owner = { roles: [UserRole.Landlord] };
  /**
   * Null stands for nobody, both before a choice and after Clear.
   */
  protected readonly form = new FormGroup({ assignee: new FormControl<string | null>(null) });
  /**
   * Replaces the inherited version, which would copy the assignee object as it is; the control
   * holds a string, and the two could never be equal.
   */
  protected override readonly stored = computed(() => {
    const { assignee } = this.settings().maintenance_requests;
    // Null passes through `&&` untouched, so the helper is called only with an assignee.
    return { assignee: assignee && AssigneeFormHelper.transformId(assignee) };
  });

  /**
   * The inherited `save` calls this, so the override alone changes what is sent.
   */
  protected override read(): Partial<MaintenanceSettings> {
    const { assignee: chosen } = this.form.getRawValue();
    // The end of the string tells the type. Whatever doesn't end with the professional type counts
    // as a landlord, so another kind of assignee in the picker would need a case here.
    const type = chosen?.endsWith(AssigneeType.Professional) ? AssigneeType.Professional : AssigneeType.Landlord;
    // A choice with id 205 and type `UserClient` is sent as `{ id: 205, type: 'UserClient' }`, and
    // no choice as null, which takes the stored assignee back.
    return { assignee: chosen ? { id: AssigneeFormHelper.getId({ id: chosen, type })!, type } : null };
  }
}
