import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { Applicant } from '../api/application';
import { ApplicationActionType } from '../api/information-request';
import type { DecidedProfile } from '../shared/application-action.service';

/** Whether a decision concerns one applicant, or all who apply together. */
@Component({
  selector: 'application-scope',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    NgTemplateOutlet,
    PhoneMaskPipe,
    PicklineFormsModule,
    UserNamePipe,
  ],
  template: `
    <control-radio-group aria-label="Applicants" i18n-aria-label name="action_type" [formControl]="control()">
      <control-radio-card data-test="only-this" [key]="types.OnlyThis">
        <control-radio-card-title i18n>Only this applicant</control-radio-card-title>
        <control-radio-card-description>
          <ng-container i18n>The status of the rental application will be changed only for the selected applicant</ng-container>
          @if (applicant(); as applicant) {
            <ng-container [ngTemplateOutlet]="person" [ngTemplateOutletContext]="{ $implicit: applicant }" />
          }
        </control-radio-card-description>
      </control-radio-card>
      <control-radio-card data-test="with-applicants" [key]="types.WithApplicants">
        <control-radio-card-title i18n>All co-applicants</control-radio-card-title>
        <control-radio-card-description>
          <ng-container i18n>The status will be changed for all the co-applicants listed below</ng-container>
          @for (other of others(); track other.id) {
            <ng-container [ngTemplateOutlet]="person" [ngTemplateOutletContext]="{ $implicit: other.profile }" />
          }
        </control-radio-card-description>
      </control-radio-card>
    </control-radio-group>
    <ng-template #person let-person>
      <span class="person">
        <avatar size="sm" [item]="pictureOf(person)" />
        <span>
          <b>{{ person.name | userName }}</b> {{ person.email }}
          @if (person.phone) {
            <span>{{ person.phone | phoneMask }}</span>
          }
        </span>
      </span>
    </ng-template>
  `,
  styles: `
    control-radio-group {
      display: grid;
      gap: var(--space-3);
    }

    .person {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      margin-top: var(--space-3);
      overflow-wrap: anywhere;

      span {
        display: block;
      }

      b {
        display: block;
        color: var(--ink);
      }
    }
  `,
})
export class ApplicationScopeComponent {
  readonly control = input.required<FormControl<ApplicationActionType>>();
  readonly applicant = input<DecidedProfile>();
  readonly others = input.required<readonly Applicant[]>();

  protected readonly types = ApplicationActionType;
  protected readonly pictureOf = (person: DecidedProfile) => ({ ...person, name: UserNamePipe.getName(person.name) });
}
