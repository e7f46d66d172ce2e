/*
 * Asks for which lease a template is used, in a wizard of one step. An optional state from the
 * address goes into the filter of the leases and into the wording of the step. On send the chosen
 * lease is fetched for its tenant, both ids make up the link to the lease agreement page, and sent
 * goes there with a mark that a template is used.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { LandlordLeaseApi } from '@app/features/leases/api/landlord-lease.api';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { LeaseRules } from '@app/features/leases/api/lease-rules';
import { LeaseSelectComponent } from '@app/features/leases/pickers/lease-select.component';
import { type UsState, usStateI18n } from '@app/ui/forms/options/us-state.options';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom, map } from 'rxjs';
import { DocumentRoute } from '../api/document-route';

/**
 * A numeric enum also maps its numbers back to names: with one member A = 1, Object.values gives
 * "A" and 1. Only the numbers are statuses.
 */
const numbers = Object.values(LeaseStatus).filter((status) => typeof status === 'number');

/** For which lease a template is used. */
@Component({
  selector: 'document-movein',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [KsWizardStepDirective, LeaseSelectComponent, ReactiveFormsModule, WizardLayoutComponent],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="wizard">
      <ng-template ksWizardStep="lease">
        <lease-select i18n-label label="Lease" preselect [filter]="filter" [formControl]="lease" />
      </ng-template>
    </ks-wizard-layout>
  `,
})
export class DocumentMoveinComponent {
  private readonly landlordLeaseApi = inject(LandlordLeaseApi);
  private readonly wayBack = inject(WayBack);
  /**
   * Read once, when the component is made, and undefined if the address has no state. The
   * initializers of filter and wizard use it, so it has to stand above them.
   */
  private readonly state: UsState | undefined = inject(UIRouter).globals.params['state'];

  protected readonly exitLink = DocumentRoute.Personal;
  /**
   * Names the statuses to leave out, not those to keep, joined into one string. If agreements
   * couldn't be sent for 3 and 4, it would read "3,4".
   */
  protected readonly filter = {
    state: this.state,
    except_statuses: numbers.filter((status) => !LeaseRules.canSendAgreements(status)).join(','),
  };
  protected readonly lease = new FormControl<number | null>(null, Validators.required);
  /**
   * The required validator of the step's control stands behind lease.value! in send. The lease
   * that comes back must have a tenant, as its id is part of the link.
   */
  protected readonly wizard = new Wizard({
    categories: { lease: $localize`Lease` },
    steps: [
      {
        id: 'lease',
        category: 'lease',
        control: this.lease,
        title: $localize`For which lease?`,
        description: this.state
          ? $localize`This form is for homes in ${usStateI18n[this.state]}:state:. You can still change the text before you send it.`
          : $localize`You can still change the text before you send it.`,
      },
    ],
    finishText: $localize`Continue`,
    // Its page stands below one of the tenants.
    send: () =>
      firstValueFrom(
        this.landlordLeaseApi.getItem(this.lease.value!).pipe(map(({ id, tenant }) => TenantRoute.LeaseAgreement(tenant!.id, id))),
      ),
    // The link is what send resolved to. It must not have a query of its own, because the question
    // mark is added here.
    sent: (link) => this.wayBack.goOn(`${link}?is_template_used=true`),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Use a template`);
  }
}
