import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { Applicant } from '../api/application';
import { ApplicationActionType } from '../api/information-request';

/** Whether a decision concerns one applicant, or all who apply together. */
@Component({
  selector: 'application-scope',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    PicklineFormsModule,
    UserNamePipe,
  ],
  template: `
    <control-radio-group aria-label="Applicants" i18n-aria-label name="action_type" [formControl]="control()">
      <control-radio-card data-test="only-this" [key]="types.OnlyThis">
        <control-radio-card-title i18n>Only this applicant</control-radio-card-title>
        <control-radio-card-description i18n>
          The status of the rental application will be changed only for the selected applicant
        </control-radio-card-description>
      </control-radio-card>
      <control-radio-card data-test="with-applicants" [key]="types.WithApplicants">
        <control-radio-card-title i18n>All co-applicants</control-radio-card-title>
        <control-radio-card-description>
          <ng-container i18n>The status will be changed for all the co-applicants listed below</ng-container>
          @for (other of others(); track other.id) {
            <span class="other"
              ><b>{{ other.profile.name | userName }}</b> {{ other.profile.email }}</span
            >
          }
        </control-radio-card-description>
      </control-radio-card>
    </control-radio-group>
  `,
  styles: `
    control-radio-group {
      display: grid;
      gap: var(--space-3);
    }

    .other {
      display: block;
      margin-top: var(--space-2);
      color: var(--ink);
    }
  `,
})
export class ApplicationScopeComponent {
  readonly control = input.required<FormControl<ApplicationActionType>>();
  readonly others = input.required<readonly Applicant[]>();

  protected readonly types = ApplicationActionType;
}
