import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ApplicationSettingsLayoutComponent } from '../application-settings-layout.component';
import { ApplicationSettingsQuestionsComponent } from '../questions/application-settings-questions.component';
import { ApplicationSettingsCustomizationComponent } from './application-settings-customization.component';
import { ApplicationSettingsFilesComponent } from './application-settings-files.component';

/** What applicants fill in, which documents they get, and which questions they answer. */
@Component({
  selector: 'application-settings-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationSettingsCustomizationComponent,
    ApplicationSettingsFilesComponent,
    ApplicationSettingsLayoutComponent,
    ApplicationSettingsQuestionsComponent,
  ],
  template: `
    <application-settings-layout i18n-name name="Form">
      <ng-template let-settings>
        <div class="columns">
          <application-settings-customization class="m-panel-main-shadow" />
          <application-settings-files class="m-panel-main-shadow" [stored]="settings.application_files" />
          <application-settings-questions class="m-panel-main-shadow" />
        </div>
      </ng-template>
    </application-settings-layout>
  `,
  styles: `
    .columns {
      display: grid;
      grid-template-rows: auto 1fr;
      grid-template-columns: minmax(0, 13fr) minmax(0, 7fr);
      gap: var(--space-4) var(--space-5);
      align-items: start;

      > :first-child {
        grid-row: span 2;
      }
    }

    application-settings-files {
      padding: var(--space-4) var(--space-5);
    }

    @media (max-width: 1099.98px) {
      .columns {
        grid-template-rows: none;
        grid-template-columns: minmax(0, 1fr);

        > :first-child {
          grid-row: auto;
        }
      }
    }
  `,
})
export class ApplicationSettingsFormComponent {}
