/*
 * Takes a tenant from the documents the landlord has sent to a posted signature. Loading yields
 * the lease with its pending agreements, or leads away if there is nothing to sign. Everything on
 * the screen is computed from that record together with `filling`, which holds what the tenant
 * typed or signed, so a reload can replace the record without losing the input. The wizard has one
 * step for the documents and one for the signature, the latter left out when the signature is
 * given in a document. If the server refuses because the agreements have changed, they are loaded
 * again.
 */
import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { HomeRoute } from '@app/core/links/home-route';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UserService } from '@app/core/user/user.service';
import { TenantAgreementApiConfig, provideAgreementSignature } from '@app/features/documents/signature/api/agreement-signature.service';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { signatureValidator } from '@app/features/documents/signature/shared/signature.validator';
import { DocumentAssigneeType, type DocumentElement } from '@app/features/documents/template/api/document-element';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import type { DocumentReader } from '@app/features/documents/template/shared/editor/document-editor.service';
import { RentalRoute, RentalViewTab } from '@app/features/rentals/api/rental-route';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { firstValueFrom, forkJoin } from 'rxjs';
import { isSigningFromUser, missingFields } from '../api/agreement-fields';
import { SignatureStatus, type TenantAgreement, type TenantRental } from '../api/lease-agreement';
import { RentalApi } from '../api/rental.api';
import { AgreementTemplateComponent } from './agreement-template.component';
import { AgreementWizardSignatureComponent } from './agreement-wizard-signature.component';
import { DocumentFilling, ownValues, storedOf } from './document-filling';

interface Sent {
  rental: TenantRental;
  agreements: TenantAgreement[];
}

/** A tenant reads, fills in and signs what the landlord has sent. */
@Component({
  selector: 'agreement-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AgreementTemplateComponent, AgreementWizardSignatureComponent, KsWizardStepDirective, WizardLayoutComponent],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="page">
      @if (page.record()?.rental; as rental) {
        <div slot="about">
          <strong>{{ rental.property.name }}</strong>{{ rental.userLandlord.name }}
        </div>
      }
      <ng-template ksWizardStep="AgreementTemplates">
        <agreement-template
          [agreements]="agreements()"
          [missing]="missing()"
          [reader]="reader()!"
          (addSignature)="addSignature()"
          (inputBlur)="fillIn($event)"
        />
      </ng-template>
      <ng-template ksWizardStep="AgreementSignature">
        <agreement-wizard-signature [form]="signing" [rental]="page.record()!.rental" />
      </ng-template>
    </ks-wizard-layout>
  `,
  providers: provideAgreementSignature(TenantAgreementApiConfig),
})
export class AgreementWizardComponent {
  private readonly eSignatureActionService = inject(ESignatureActionService);
  private readonly notifyService = inject(NotifyService);
  private readonly rentalApi = inject(RentalApi);
  private readonly router = inject(HybridRouter);
  private readonly userService = inject(UserService);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly exitLink = HomeRoute.View;
  protected readonly page = new WizardPage<Sent, TenantRental>({
    list: { name: $localize`Dashboard`, link: HomeRoute.View },
    load: (id) => this.load(id),
    begin: () => this.begin(),
  });
  private readonly template = viewChild(AgreementTemplateComponent);

  /**
   * Kept apart from the loaded record, so typed text is still there after a reload.
   */
  protected readonly filling = new DocumentFilling();
  /**
   * Both controls have to be valid before the signature step can be finished. The first is filled
   * even if that step is left out, because `sign` reads the signature from here in either case.
   */
  protected readonly signing = new FormGroup({
    signature: new FormControl<SignatureValue | null>(null, signatureValidator),
    confirm: new FormControl(false, FormValidators.accepted),
  });

  /**
   * The tenant's entry among the roommates. Its `id` is what fields and signatures are assigned
   * to.
   */
  private readonly own = computed(() => this.ownOf(this.page.record()?.rental));
  /**
   * Lays the typed values over the elements as loaded. The index goes along because agreements
   * made of the same template share their tokens. Until something is loaded the list is empty, so
   * the fallback id 0 meets no element.
   */
  protected readonly agreements = computed(() => {
    const id = this.own()?.id ?? 0;
    return (this.page.record()?.agreements ?? []).map((agreement, index) => ({
      ...agreement,
      elements: this.filling.lay(agreement.elements, id, index),
    }));
  });
  /**
   * Tells the document who reads it and whose signatures to show in it. It is undefined until the
   * lease is loaded.
   */
  protected readonly reader = computed((): DocumentReader | undefined => {
    const [own, rental] = [this.own(), this.page.record()?.rental];
    if (!own || !rental) return undefined;
    const { roommates, userLandlord } = rental;
    // A signature is shown only if its owner has signed and both pictures are there. The landlord
    // is filed under `Sender` instead of their own id.
    const signatures = [{ ...userLandlord, id: DocumentAssigneeType.Sender }, ...roommates].flatMap(
      ({ id, signature, initials, signed_at }) => (signed_at && signature && initials ? [[id, { signature, initials }] as const] : []),
    );
    const signature = this.filling.signature();
    return {
      id: own.id,
      sender: userLandlord,
      receivers: roommates,
      signatures: new Map([...signatures, ...(signature ? [[own.id, signature] as const] : [])]),
    };
  });
  /**
   * A signature in the reader under the tenant's id tells `missingFields` that it has been given,
   * so signing once changes the count for every agreement.
   */
  protected readonly missing = computed(() => {
    const { id = 0, signatures } = this.reader() ?? {};
    return this.agreements().map((agreement) => missingFields(agreement, id, !!signatures?.has(id)));
  });
  private readonly isFromUser = computed(() => isSigningFromUser(this.agreements(), this.own()?.id ?? 0));

  /**
   * The tuple type lets `sign` go back to `steps[0]` without checking that it exists.
   */
  private readonly steps: readonly [WizardStep, WizardStep] = [
    {
      id: 'AgreementTemplates',
      category: 'Agreements',
      title: $localize`Residential Agreements`,
      description: $localize`Please review the agreements carefully and sign them. You will receive a copy and it will be available in your account.`,
      control: this.filling.control,
      // As it is now: what was typed last may not be on the screen yet.
      save: async () => this.template()?.validateElements(this.missing()),
    },
    {
      id: 'AgreementSignature',
      category: 'Agreements',
      title: $localize`Agreement Signature`,
      control: this.signing,
      // Asked again as the agreements change: if the landlord sends a version without a signature
      // field for this tenant, the step can come back.
      when: () => !this.isFromUser(),
    },
  ];
  /**
   * Works on the elements with the typed values already laid over them, and the index says which
   * agreement the value belongs to.
   */
  protected fillIn([element, index]: [DocumentElement, number]): void {
    this.filling.fillIn(element, this.agreements()[index]!.elements, index);
  }

  /**
   * The stored signature of the tenant is where signing starts. What comes back is also set in the
   * form, since that is the value `sign` posts.
   */
  protected addSignature(): Promise<void> {
    return this.filling.sign(storedOf(this.own()), (drawn) => this.signing.controls.signature.setValue(drawn));
  }

  private begin(): Wizard<TenantRental> {
    return new Wizard<TenantRental>({
      categories: { Agreements: $localize`Agreements` },
      steps: this.steps,
      finishText: $localize`Sign`,
      send: () => this.sign(),
      // Runs with the lease that `sign` returned. The modal is registered before the navigation
      // starts, and its code is fetched in the meantime.
      sent: (rental) => {
        const modal = import('./agreement-well-done-modal.component').then((file) => file.AgreementWellDoneModalComponent);
        this.wellDoneService.openAfterNavigate(modal, rental);
        void this.router.navigateByUrl(HomeRoute.View);
      },
    });
  }

  private async load(id: string): Promise<Sent | void> {
    // Both requests run side by side, and if either fails, loading fails as a whole.
    const { rental, agreements } = await firstValueFrom(
      forkJoin({ rental: this.rentalApi.getRental(id), agreements: this.rentalApi.getAgreements(id) }),
    );
    const own = this.ownOf(rental);
    const pending = agreements.filter(({ status }) => status === SignatureStatus.Pending);
    // Leads away if the user isn't a tenant of this lease, needn't sign, has signed already, or if
    // no agreement is pending. This also happens on the reload after a refusal, when the landlord
    // has taken everything back.
    if (!own?.is_signature_required || own.signed_at || !pending.length) {
      // There is no wizard yet on a first load, but there may be one on a reload. It is marked as
      // completed before the page is left.
      this.page.wizard()?.isCompleted.set(true);
      // The link of an old e-mail: it was signed since, or taken back.
      await this.router.navigateByUrl(`${RentalRoute.View(id)}?tab=${RentalViewTab.Agreement}`);
      // Comes after the awaited navigation, so the notice appears on the page that the tenant is
      // led to.
      this.notifyService.info($localize`There is nothing to sign for this lease.`);
      return;
    }
    const { signature } = this.signing.controls;
    const drawn = this.eSignatureActionService.getDrawSignature(storedOf(own));
    // Only a first load fills the signature in, with the stored one or an empty drawing. On a
    // reload there is a record already, and the signature the tenant has just given must not be
    // overwritten.
    if (!this.page.record()) signature.reset(drawn ?? { initials: '', dataUrl: '', is_draw: true });
    return { rental, agreements: pending };
  }

  private async sign(): Promise<TenantRental> {
    const own = this.own()!.id;
    // Sends the values of this tenant only, and for each agreement the `updated_at` it was loaded
    // with, by which a version that was changed since can be refused.
    const agreements = this.agreements().map(({ id, updated_at, elements }) => ({
      id,
      updated_at,
      elements: ownValues(elements, own),
    }));
    try {
      const signature = this.signing.controls.signature.value!;
      return await firstValueFrom(this.rentalApi.sign(this.page.record()!.rental.id, { agreements, signature }));
    } catch (error) {
      // The landlord has sent something else, or has taken it back.
      const status = error instanceof HttpErrorResponse && error.status;
      // After 409 the tenant has to read again, so the wizard returns to the documents before the
      // reload. After 422 it stays at its step, and the reload alone shows what is left to sign.
      if (status === HttpStatusCode.Conflict) this.page.wizard()!.reset(this.steps[0]);
      if (status === HttpStatusCode.Conflict || status === HttpStatusCode.UnprocessableEntity) this.page.reload();
      // Thrown on in every case, so the wizard doesn't take the refusal for a success and `sent`
      // isn't run.
      throw error;
    }
  }

  /**
   * Matches the account by `tenant_id`. The result is undefined without a lease, or if the user
   * isn't among its roommates, which `load` relies on to lead them away.
   */
  private ownOf(rental?: TenantRental) {
    return rental?.roommates.find(({ tenant_id }) => tenant_id === this.userService.user().id);
  }
}
