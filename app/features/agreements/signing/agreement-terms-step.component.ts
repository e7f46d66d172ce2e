/*
 * Shows the dates, the people and the fees of an agreement, for reading only. All of it comes from
 * two inputs: the agreement itself and its properties, which go straight to the property table.
 * That table gets no choice here, so its rows have no controls. The termination fees appear only
 * when they are set and not zero, and are written in the currency of the agreement.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { AgreementProperty, OwnAgreement } from '../api/owner-agreement-record';
import { AgreementPropertyTableComponent } from '../shared/agreement-property-table.component';

/** From when until when an agreement holds, for whom, and what it costs. */
@Component({
  selector: 'agreement-terms-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AgreementPropertyTableComponent, CurrencyFormatPipe, DateFormatPipe, UserInfoComponent],
  template: `
    @let item = agreement();
    <dl>
      <div>
        <dt i18n>Start date</dt>
        <dd data-test="start-date">{{ item.start_date | dateFormat: 'date' }}</dd>
      </div>
      <div>
        <dt i18n>End date</dt>
        <dd data-test="end-date">{{ item.end_date | dateFormat: 'date' }}</dd>
      </div>
      @if (item.termination_fees) {
        <div>
          <dt i18n>Termination fees</dt>
          <dd data-test="termination-fees">{{ item.termination_fees | currencyFormat: item.currency }}</dd>
        </div>
      }
    </dl>
    <div class="people">
      <section>
        <h2 data-test="owners">{{ heading() }}</h2>
        @for (owner of item.ownerClients; track owner.id) {
          <user-info [item]="owner" />
        }
      </section>
      <section>
        <h2 data-test="manager-role">{{ role() }}</h2>
        <user-info [item]="item.user" />
      </section>
    </div>
    <h2 i18n>Properties & Fees</h2>
    <agreement-property-table [properties]="properties()" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }

    dl,
    .people {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(140px, 1fr));
      gap: var(--space-4);
      margin: 0;
    }

    section {
      display: grid;
      gap: var(--space-3);
      align-content: start;
    }

    dt,
    section > h2 {
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 500;
    }

    h2 {
      font-size: var(--text-md);
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-weight: 560;
    }
  `,
})
export class AgreementTermsStepComponent {
  readonly agreement = input.required<OwnAgreement>();
  /**
   * Passed apart from the agreement, because the wizard loads the two with separate requests. Both
   * must be there before this step is drawn, as both inputs are required.
   */
  readonly properties = input.required<readonly AgreementProperty[]>();

  private readonly userI18n = inject(UserI18nService);
  /**
   * Two owners or more give the plural. One owner gives the singular, and so does an empty list.
   */
  protected readonly heading = computed(() => (this.agreement().ownerClients.length > 1 ? $localize`Owners` : $localize`Owner`));
  /**
   * The heading above the manager is the translated role of the agreement's user, and it follows
   * the input when another agreement is passed.
   */
  protected readonly role = computed(() => this.userI18n.getUserRoleI18n(this.agreement().user));
}
