import { ChangeDetectionStrategy, Component, Injectable, inject } from '@angular/core';
import { DEFAULT_SCREENING_PACKAGE } from '@app/features/screening/api/screening-package-type';
import { ActionRuleSample } from '@app/ui/guideline/samples/action-rule-sample';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ApplicationStatus } from './api/application-status';
import { ApplicationActionMenuComponent } from './shared/application-action-menu.component';
import { type ActedApplication, ApplicationActionService } from './shared/application-action.service';
import { applicationActions } from './shared/application-actions';

/** Says what was chosen, and does nothing. */
@Injectable()
class SampleActionService {
  private readonly notifyService = inject(NotifyService);

  feeRequest = this.say('Request fee');
  feeCancel = this.say('Cancel fee request');
  requestInfo = this.say('Request information');
  approve = this.say('Approve');
  inReview = this.say('In review');
  decline = this.say('Decline');
  moveIn = this.say('Move in');
  archive = this.say('Archive');
  unarchive = this.say('Unarchive');
  delete = this.say('Delete');

  private say(what: string): () => Promise<void> {
    return async () => this.notifyService.info(`"${what}" was chosen`);
  }
}

const allowed = new ActionRuleSample().setAsAllowed();
const { Submitted, Draft, Archived } = ApplicationStatus;

@Component({
  selector: 'guideline-applications',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationActionMenuComponent, ColumnTableComponent],
  template: `
    <section>
      <h2>Rental applications</h2>
      <p>Each menu offers what the host's rules allow now.</p>
      <column-table [rows]="applications" [table]="table" />
      <div class="examples">
        @for (type of ['text', 'icon']; track type) {
          <div>
            <application-action-menu [application]="applications[0]!" [menuBtnType]="type" />
            <code>&lt;application-action-menu menuBtnType="{{ type }}"&gt;</code>
          </div>
        }
      </div>
    </section>
  `,
  styles: `
    .examples {
      margin-top: var(--space-5);
    }
  `,
  providers: [{ provide: ApplicationActionService, useClass: SampleActionService }],
})
export default class ApplicationsGuideline {
  private readonly service = inject(ApplicationActionService);
  protected readonly table: RowTable<ActedApplication & { name: string }> = {
    columns: [
      { title: 'Applicant', text: ({ name }) => name },
      { title: 'Status', text: ({ status }) => status },
    ],
    actions: (application) => applicationActions(application, this.service, true),
  };
  protected readonly applications: (ActedApplication & { name: string })[] = [
    {
      id: 1,
      name: 'Ann Lee',
      status: Submitted,
      meta: { requestable_screening_package_types: [DEFAULT_SCREENING_PACKAGE] },
      rules: { request_fee: allowed, request_information: allowed, approve: allowed, accept: allowed, decline: allowed, delete: allowed },
    },
    { id: 2, name: 'Ben Kowalski', status: Draft, rules: { delete: allowed } },
    { id: 3, name: 'Carla Díaz-Montgomery', status: Archived, rules: { unarchive: allowed }, screenings: [{ status: 2 }] },
  ];
}
