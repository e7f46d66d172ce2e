import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { WayBack } from '@app/core/router/way-back';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { KsWizardExtraDirective, KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import type { Reconciliation } from '../api/reconciliation';
import { reconciliationList } from '../api/reconciliation-route';
import { ReconciliationApi, reconciliationItemQuery } from '../api/reconciliation.api';
import { ASSOCIATE, associateStep } from './associate-step';
import { ReconciliationWizardAssociateComponent } from './reconciliation-wizard-associate.component';

/** Links further payments to the bank of a report. */
@Component({
  selector: 'reconciliation-wizard-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    KsWizardExtraDirective,
    KsWizardStepDirective,
    ReconciliationWizardAssociateComponent,
    WizardLayoutComponent,
  ],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="page">
      <ng-template ksWizardStep="Associate">
        <reconciliation-wizard-associate [payments]="payments" [reconciliation]="page.record()!" />
      </ng-template>
      <ng-template ksWizardExtra>
        <button btn-default data-test="skip" i18n type="button" (click)="page.wizard()!.skipActiveCategory()">Skip</button>
      </ng-template>
    </ks-wizard-layout>
  `,
})
export class ReconciliationWizardLinkComponent {
  private readonly reconciliationApi = inject(ReconciliationApi);
  private readonly wayBack = inject(WayBack);

  protected readonly exitLink = reconciliationList.link;
  protected readonly payments = new FormControl<number[]>([], { nonNullable: true, validators: Validators.required });
  protected readonly page = new WizardPage<Reconciliation>({
    list: reconciliationList,
    load: (id) => this.reconciliationApi.getItem(id, reconciliationItemQuery, withoutNotice()),
    begin: () => this.begin(),
  });

  constructor() {
    if (!inject(UIRouter).globals.params['id']) this.wayBack.goOn(this.wayBack.address() ?? this.exitLink);
  }

  private begin(): Wizard {
    return new Wizard({
      categories: { [ASSOCIATE]: $localize`Payments` },
      savedBy: 'step',
      steps: [associateStep(this.payments, this.page.record)],
      send: async () => true,
      sent: () => this.wayBack.go(this.exitLink),
    });
  }
}
