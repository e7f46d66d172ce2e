/*
 * Takes an owner through an agreement in two steps, the terms and then the signature. The page
 * loads the agreement with its properties and hands the record to begin, which builds the wizard
 * from it. Whether the reader can still sign decides everything after that: with a signature due,
 * the form guards the last step and is sent; otherwise the same steps are only read and closed.
 * Either way the reader ends up on the agreements tab of their home.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UserService } from '@app/core/user/user.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { firstValueFrom } from 'rxjs';
import { AgreementHelper } from '../api/agreement-helper';
import type { AgreementProperty, OwnAgreement } from '../api/owner-agreement-record';
import { OwnerHomeSection } from '../api/owner-home-section';
import { OwnerPortalAgreementApi } from '../api/owner-portal-agreement.api';
import { AgreementSignStepComponent } from './agreement-sign-step.component';
import { AgreementSignForm } from './agreement-sign.form';
import { AgreementTermsStepComponent } from './agreement-terms-step.component';

/**
 * What one load yields; both steps read from it.
 */
interface Loaded {
  agreement: OwnAgreement;
  properties: AgreementProperty[];
}

/** An owner reads what the manager of their homes has sent, and signs it. */
@Component({
  selector: 'agreement-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AgreementSignStepComponent, AgreementTermsStepComponent, KsWizardStepDirective, WizardLayoutComponent],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="page">
      <ng-template ksWizardStep="view">
        <agreement-terms-step [agreement]="page.record()!.agreement" [properties]="page.record()!.properties" />
      </ng-template>
      <ng-template ksWizardStep="sign">
        <agreement-sign-step [agreement]="page.record()!.agreement" [form]="canSign() ? form : undefined" />
      </ng-template>
    </ks-wizard-layout>
  `,
})
export class AgreementWizardComponent {
  private readonly agreementApi = inject(OwnerPortalAgreementApi);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(HybridRouter);
  private readonly userId = inject(UserService).user().id;

  protected readonly exitLink = HomeRoute.View;
  protected readonly form = new AgreementSignForm();
  protected readonly page = new WizardPage<Loaded>({
    list: { name: $localize`Dashboard`, link: HomeRoute.View },
    // The two requests run side by side, and if either fails the whole load fails, so a step never
    // sees an agreement without its properties.
    load: async (id) => {
      const [agreement, properties] = await Promise.all([
        firstValueFrom(this.agreementApi.getAgreement(id)),
        firstValueFrom(this.agreementApi.getAgreementProperties(id)),
      ]);
      return { agreement, properties };
    },
    begin: ({ agreement }) => this.begin(agreement),
  });
  /** Others may still have to. */
  protected readonly canSign = computed(() => {
    // Needs a loaded record. The status must still allow signatures, and the reader's own entry
    // must have no signing date: an agreement that waits for a second owner is closed to the first
    // once they have signed. Ids are compared as numbers, so '7' matches 7.
    const { ownerClients, status } = this.page.record()!.agreement;
    const own = ownerClients.find(({ realUser }) => Number(realUser?.id) === Number(this.userId));
    return AgreementHelper.isSignatureStatus(status) && !own?.signed_at;
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Agreement`);
  }

  private begin(agreement: OwnAgreement): Wizard {
    // Read once, so that the guard of the step, the button text, the request and the success
    // message all agree for the life of this wizard. The record must already be set by now, since
    // canSign reads it.
    const canSign = this.canSign();
    if (AgreementHelper.isFileReviewMandatory(agreement)) this.form.makeFileReviewMandatory();
    return new Wizard({
      categories: { view: $localize`Terms & Ownerships`, sign: $localize`Agreement & Signature` },
      steps: [
        { id: 'view', category: 'view', title: $localize`Agreement #${agreement.number}:number:` },
        { id: 'sign', category: 'sign', title: $localize`Agreement & Signature`, control: canSign ? this.form : undefined },
      ],
      finishText: canSign ? $localize`Sign the agreements` : $localize`Close`,
      // With nothing to sign, a resolved promise lets the wizard finish without a request.
      send: () => (canSign ? this.sign(agreement) : Promise.resolve()),
      sent: () => {
        if (canSign) this.notifyService.success($localize`You have signed the agreement`);
        void this.router.navigateByUrl(`${HomeRoute.View}?tab=${OwnerHomeSection.Agreements}`);
      },
    });
  }

  private sign({ id, templates }: OwnAgreement): Promise<unknown> {
    const signature = this.form.controls.signature.value!;
    const is_reviewed_files = !!this.form.controls.confirmFileReview.value;
    // One tick covers all templates: with ids 3 and 7 and the box ticked, both entries carry true.
    // Where no review was asked for, the box is left unticked and they carry false.
    return this.agreementApi.sign(id, { signature, templates: templates.map((template) => ({ id: template.id, is_reviewed_files })) });
  }
}
