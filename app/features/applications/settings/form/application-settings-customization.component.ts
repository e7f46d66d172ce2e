/*
 * Edits the whole template of the application in one form, with an accordion for each section. The
 * form is built once from the stored template, while `stored` follows the store and gives the
 * frame something to compare with. Saving goes through the service, which updates the store and
 * thereby `stored`. The defaults come from the store too, and fill the form without being saved.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { Store } from '@ngxs/store';
import { customizedSections } from '../../api/customization';
import { editRight } from '../application-settings-section';
import { ApplicationSettingsService } from '../application-settings.service';
import { ApplicationSettingsState } from '../application-settings.state';
import { ApplicationCustomizationFormModel } from './application-customization.form-model';
import { ApplicationSettingsCustomizationSectionComponent } from './application-settings-customization-section.component';

/** The template of the application, section by section. */
@Component({
  selector: 'application-settings-customization',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationSettingsCustomizationSectionComponent,
    BtnDefaultDirective,
    PermissionTooltipDirective,
    PicklineFormsModule,
    SettingsFormComponent,
  ],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      @for (section of sections; track section) {
        <application-settings-customization-section [parentFormGroup]="form.controls[section]" [section]="section" />
      }
      <ng-container settingsFormAction>
        <p i18n>Changes reach new applications only</p>
        <button *permissionTooltip="right" btn-default data-test="restore" i18n type="button" (click)="restore()">Restore defaults</button>
      </ng-container>
    </form>
  `,
  styles: `
    form {
      display: block;
    }

    form ::ng-deep footer {
      position: sticky;
      bottom: 0;
      z-index: 1;
      align-items: center;
      margin: 0;
      padding: var(--space-3) var(--space-5);
      border-top: 1px solid var(--line);
      border-radius: 0 0 var(--radius-lg) var(--radius-lg);
      background: var(--surface-hover);
    }

    p {
      margin-right: auto;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    @media (max-width: 767.98px) {
      form ::ng-deep footer {
        flex-wrap: wrap;
        padding-inline: var(--space-4);

        > :is(tooltip-wrapper, p) {
          flex: 1 0 auto;
        }

        button {
          flex: 1;
        }
      }

      p {
        flex-basis: 100%;
      }
    }
  `,
})
export class ApplicationSettingsCustomizationComponent {
  private readonly applicationSettingsService = inject(ApplicationSettingsService);
  private readonly store = inject(Store);
  private readonly customizations = this.store.selectSignal(ApplicationSettingsState.customizations);
  protected readonly right = editRight;
  protected readonly sections = customizedSections;

  /**
   * Both signals are read once, at creation: the form is not rebuilt when the template or the
   * right changes later. The settings must therefore be in the store before this component is
   * created, or all sections would start hidden and with nothing required. `customizations` has to
   * be declared above this line.
   */
  protected readonly form = new ApplicationCustomizationFormModel(this.customizations(), permissionSignal(editRight)()).formGroup;
  /**
   * Goes through the same model as the form, so that both have the same shape. A rule missing from
   * the template is false in both; compared with the bare template, it would look like a change by
   * the user.
   */
  protected readonly stored = computed(() => new ApplicationCustomizationFormModel(this.customizations()).formGroup.getRawValue());

  /**
   * The entered sections go out under a single key, so the service replaces just `customizations`
   * in the store. If only pets were changed, only pets are in them.
   */
  protected readonly save = (customizations: Entered<typeof this.form>) =>
    this.applicationSettingsService.updateSettings({ customizations });

  /** Nothing is saved by it. */
  protected restore(): void {
    const defaults = this.store.selectSnapshot(ApplicationSettingsState.defaultCustomization);
    // Setting a value by code does not make a form dirty, as typing does, so it is marked by hand
    // for the restored values to count as a change.
    this.form.markAsDirty();
    // `setValue` throws if a control is left out, and defaults needn't mention every field. The
    // model completes them first: what they don't mention becomes not required and hidden. For
    // pets that had type, breed and name required, the result may be type and name, still waiting
    // for “Update”.
    this.form.setValue(new ApplicationCustomizationFormModel(defaults).formGroup.getRawValue());
  }
}
