/*
 * Lists the chosen recipients with an amount for each, which can be corrected by hand, and
 * explains above them where the amounts come from. The kind of recipient in the shared state
 * decides the wording and which report is offered for comparison. The recipients are read from
 * that state too, while the controls for their amounts come from the form that the wizard passes
 * in.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FormControl, FormRecord } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserRole } from '@app/core/user/user-role';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { ReportType } from '@app/features/reports/api/report-type';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { TaxFormFaqUrlConfig } from '../api/tax-form-config';
import { TaxFormState } from '../tax-form.state';
import { TaxFormWizardAmountItemComponent } from './tax-form-wizard-amount-item.component';

@Component({
  selector: 'tax-form-amounts-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, RouterLinkDirective, SupportSiteUrlDirective, TaxFormWizardAmountItemComponent],
  template: `
    <div class="about">
      @if (isOfOwners()) {
        <p i18n>
          Amounts calculated based on total paid rents by tenants for owners on assigned properties. You can adjust these amounts manually.
        </p>
        @if (hasReport()) {
          <p i18n>
            Run <a link target="_blank" [routerLink]="report()">{{ reportName() }}</a> report to check the total paid rents by tenants for
            owners on assigned properties.
          </p>
        }
      } @else {
        <p i18n>
          Amounts calculated based on totals paid to your Service Pros on the selected period of time. You can adjust these amounts
          manually.
        </p>
        @if (hasReport()) {
          <p i18n>
            We calculate non-employee compensation based on amount paid to Service Pro which you can check and compare on
            <a link target="_blank" [routerLink]="report()">{{ reportName() }}</a> report.
          </p>
        }
      }
      <a data-test="learn-more" i18n link size="sm" [supportSiteUrl]="help">Learn more</a>
    </div>
    @for (recipient of state.recipients(); track recipient.id) {
      <tax-form-wizard-amount-item
        [control]="form().controls[recipient.id]!"
        [item]="recipient"
        [name]="'recipients.' + $index + '.amount'"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    .about {
      padding-bottom: var(--space-4);
      border-bottom: 1px solid var(--line);
      color: var(--muted);
      font-size: var(--text-sm);
    }

    p {
      margin-bottom: var(--space-2);
    }
  `,
})
export class TaxFormAmountsStepComponent {
  /**
   * Keyed by the recipient's id, and it needs a control for each recipient in the state: the `!`
   * in the template silences the compiler but creates none. The field names count by position
   * instead, so the first is `recipients.0.amount`.
   */
  readonly form = input.required<FormRecord<FormControl<number | null>>>();

  /**
   * Protected rather than private, because the template loops over its recipients.
   */
  protected readonly state = inject(TaxFormState);
  private readonly navigationService = inject(NavigationService);
  protected readonly help = TaxFormFaqUrlConfig.OVERVIEW;
  /**
   * Also false as long as no form data is set, which then gives the wording for Service Pros.
   */
  protected readonly isOfOwners = computed(() => this.state.formData()?.recipient_type === UserRole.Owner);
  /**
   * The one place where the report is chosen; its link, its name and the check for access follow
   * from it. For owners that is the property owner statement, otherwise the provider statement.
   */
  private readonly type = computed(() => (this.isOfOwners() ? ReportType.PropertyOwnerStatement : ReportType.ProviderStatement));
  protected readonly report = computed(() => ReportRoute.GenerateReport(this.type()));
  protected readonly reportName = computed(() => reportTypeI18n[this.type()]);
  /**
   * Where the report is not open to the user, the whole paragraph goes, not just its link, as the
   * sentence would make no sense without it. Here the route alone is asked about.
   */
  protected readonly hasReport = computed(() => this.navigationService.isOpen({ route: this.report() }));
}
