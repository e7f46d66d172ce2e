/*
 * Shows the papers of a service pro for the paid programme, and the steps that staff can take
 * next. A row is drawn only for papers that are there. The action service chooses the steps by
 * user, status and validity of the license; the template makes buttons of them, and a click runs
 * one. When it reports success, the parent is told through decided, as this component changes no
 * record itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { provettaEStatus } from '@app/features/verification/provetta/api/provetta-labels';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { AdminProvettaActionService } from '../actions/admin-provetta-action.service';
import type { ProgrammePapers } from '../api/staff-verification';
import { PrivateFilesComponent } from './private-files.component';
import { VerificationRowComponent } from './verification-row.component';

/** The paid programme of a service pro: what was handed in for it, and its next step. */
@Component({
  selector: 'verification-view-programme',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    EStatusComponent,
    FactsComponent,
    PrivateFilesComponent,
    RichTextComponent,
    VerificationRowComponent,
  ],
  template: `
    @let papers = programme();
    <header>
      <h2>{{ name }}</h2>
      <e-status data-test="programme-status" [options]="options" [status]="papers.status" />
    </header>
    @if (papers.applicant) {
      <verification-row heading="Applicant" i18n-heading icon="ri-user-line"><facts [facts]="applicant()" /></verification-row>
    }
    @if (papers.license) {
      <verification-row heading="License" i18n-heading icon="ri-award-line">
        <facts [facts]="license()" />
        @if (papers.files.length) {
          <private-files [files]="papers.files" [userId]="userId()" />
        }
      </verification-row>
    }
    @if (papers.insurance) {
      <verification-row heading="Insurance" i18n-heading icon="ri-shield-line"><facts [facts]="insurance()" /></verification-row>
    }
    @if (papers.decline_reason) {
      <verification-row heading="Decline reason" i18n-heading icon="ri-chat-1-line"
        ><rich-text [text]="papers.decline_reason"
      /></verification-row>
    }
    @if (mayDecide() && actions().length) {
      <footer>
        @for (action of actions(); track action.type) {
          @if (action.isDanger) {
            <button btn-default color="danger" type="button" [attr.data-test]="action.type" (click)="run(action)">
              {{ action.label }}
            </button>
          } @else {
            <button btn type="button" [attr.data-test]="action.type" (click)="run(action)">{{ action.label }}</button>
          }
        }
      </footer>
    }
  `,
  styleUrl: './verification-panel.css',
})
export class VerificationViewProgrammeComponent {
  readonly programme = input.required<ProgrammePapers>();
  readonly userId = input.required<number>();
  /**
   * When false, the footer with the buttons is left out, while the papers can still be read.
   */
  readonly mayDecide = input.required<boolean>();
  /**
   * Carries no value, so the parent learns that something was decided, but not what.
   */
  readonly decided = output();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly actionService = inject(AdminProvettaActionService);

  /**
   * Not passed to $localize, so it reads the same in every language.
   */
  protected readonly name = 'Provetta';
  protected readonly options = provettaEStatus;
  /**
   * Follows the inputs: the buttons change once the parent hands in a programme with another
   * status or license validity, not by the click alone.
   */
  protected readonly actions = computed(() => {
    const { is_license_valid, status } = this.programme();
    return this.actionService.actionsFor(this.userId(), status, is_license_valid);
  });

  /**
   * The exclamation mark holds because a computed value runs only when read, and the template
   * reads this one inside its check for an applicant. Read elsewhere with null, the destructuring
   * would throw. License and insurance below rely on the same kind of check.
   */
  protected readonly applicant = computed((): Fact[] => {
    // Empty parts of the name are dropped before joining, so Ann and Lee without a middle name
    // give "Ann Lee" with a single space. The address is put together without such a filter.
    const { address1, birthday, city, first_name, last_name, middle_name, ssn, state, zip } = this.programme().applicant!;
    return [
      { label: $localize`Name`, value: [first_name, middle_name, last_name].filter(Boolean).join(' ') },
      { label: $localize`Date of birth`, value: this.dateFormatService.format(birthday, 'date') },
      { label: 'SSN', value: ssn },
      { label: $localize`Address`, value: `${address1}, ${city}, ${state} ${zip}` },
    ];
  });
  /**
   * The template lists the files in the same row, so without a license they are not drawn either.
   */
  protected readonly license = computed((): Fact[] => {
    const { certification_type, expire_date, issuing_state, number } = this.programme().license!;
    return [
      { label: $localize`Number`, value: number },
      { label: $localize`Certification type`, value: certification_type },
      { label: $localize`Expiry date`, value: this.dateFormatService.format(expire_date, 'date'), test: 'license-expiry' },
      { label: $localize`Issuing state`, value: issuing_state },
    ];
  });
  /**
   * The agent's details are joined from whatever is there: a name and an email without a phone
   * give two parts with one comma between them.
   */
  protected readonly insurance = computed((): Fact[] => {
    const { agent_email, agent_name, agent_phone, applicant_company_name, insurance_company_name } = this.programme().insurance!;
    return [
      { label: $localize`Company`, value: applicant_company_name },
      { label: $localize`Insurance company`, value: insurance_company_name },
      { label: $localize`Agent`, value: [agent_name, agent_phone, agent_email].filter(Boolean).join(', ') },
    ];
  });

  /**
   * Takes its type from the computed actions, so it follows what the service returns.
   */
  protected async run({ run }: ReturnType<typeof this.actions>[number]): Promise<void> {
    // An action without a run gives undefined, and nothing is emitted. Only a strict true counts
    // as decided, so false or any other result leaves the parent untold, and a rejection ends the
    // method before the event.
    if ((await run?.()) === true) this.decided.emit();
  }
}
