/*
 * Runs the two steps of sending agreements: writing them, then choosing who signs. The page loads
 * the lease and the autofill values, the form is filled from that lease, and both steps work on
 * controls of this one form. On sending, missing emails and the landlord's signature are settled
 * first, and only then does the form go to the server. After that the user returns to the lease,
 * where a message tells what was sent.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { TenantActionService } from '@app/features/contacts/tenant/shared/tenant-action.service';
import { GroupType } from '@app/features/documents/template/api/document-template';
import { UsedTemplateService } from '@app/features/documents/template/api/used-template.service';
import type { TemplateInfo } from '@app/features/documents/template/shared/editor/document-editor.state';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import type { Lease } from '../api/lease';
import { SignatureStatus } from '../api/lease-agreement';
import { LeaseActionService } from '../api/lease-action.service';
import { LeaseConfig } from '../api/lease-config';
import { LeaseRules } from '../api/lease-rules';
import { LeaseApi } from '../api/lease.api';
import { LeaseAgreementQuery } from './lease-agreement-query';
import { LeaseAgreementSignersComponent } from './lease-agreement-signers.component';
import { LeaseAgreementTemplatesComponent } from './lease-agreement-templates.component';
import { LeaseAgreementApi, LeaseAgreementApiConfig } from './lease-agreement.api';
import { type AgreementForm, LeaseAgreementForm } from './lease-agreement.form';

/** Sends the tenants of a lease what they are to sign, or to read. */
@Component({
  selector: 'lease-agreement-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    KsWizardStepDirective,
    LeaseAgreementSignersComponent,
    LeaseAgreementTemplatesComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './lease-agreement-wizard.component.html',
})
export class LeaseAgreementWizardComponent {
  private readonly landlordLeaseApi = inject(LandlordLeaseApi);
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly leaseAgreementApi = inject(LeaseAgreementApi);
  private readonly leaseApi = inject(LeaseApi);
  private readonly tenantActionService = inject(TenantActionService);
  private readonly usedTemplateService = inject(UsedTemplateService);
  private readonly waitingService = inject(WaitingService);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);
  /**
   * Has to be set before the link to the lease below, since fields are initialised in order.
   */
  private readonly params = inject(UIRouter).globals.params;

  /**
   * Made once and shared by the steps, the preview and the sending, so they work on the same
   * state.
   */
  protected readonly form = new LeaseAgreementForm();
  /** Of what is filled in by itself. */
  protected readonly values = signal<TemplateInfo>({});
  protected readonly leaseLink = TenantRoute.LeaseView(this.params['id'], this.params['lease_id']);
  protected readonly page = new WizardPage<Lease>({
    list: { name: $localize`Tenants`, link: TenantRoute.List },
    begin: () => this.begin(),
    load: async () => {
      const id = this.params['lease_id'];
      // Both requests run side by side. If one fails, neither the values nor the form are touched.
      const [lease, values] = await Promise.all([
        firstValueFrom(this.leaseApi.getItem(id, new LeaseAgreementQuery())),
        this.landlordLeaseApi.getTemplateInfo(id),
      ]);
      this.values.set(values);
      // Comes before a used template is added, so that the template joins the agreements the lease
      // has already.
      this.form.setFromLease(lease);
      // The service is asked only if the route says that a template is to be used; otherwise the
      // wizard starts with the agreements of the lease alone.
      const template = this.params['is_template_used'] && (await this.usedTemplateService.take(GroupType.AgreementTenant));
      if (template) this.form.add(template, 0);
      return lease;
    },
  });
  /** What is signed stays. */
  protected readonly limit = computed(() => {
    // Can be read only once the lease is loaded, as the record is taken for granted.
    const { agreements, lease_status } = this.page.record()!;
    const signed = agreements.filter(({ status }) => status === SignatureStatus.Signed);
    // Signed agreements use up places, pending ones don't, since they are being edited here: with
    // two signed, the limit is lowered by two. A lease whose status doesn't allow sending gets 0.
    return LeaseRules.canSendAgreements(lease_status) ? LeaseConfig.AGREEMENTS_LIMIT - signed.length : 0;
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Lease agreements`);
  }

  /**
   * Sends the agreement as it stands in the form, so what is previewed needn't have been sent
   * before.
   */
  protected preview(agreement: AgreementForm): void {
    const path = LeaseAgreementApiConfig.PREVIEW(this.params['lease_id']);
    // Not waited for. The previous lease matters only by being there, which the double negation
    // turns into true or false.
    void this.waitingService.preview(path, {
      agreement: this.form.readOne(agreement),
      is_renew: !!this.page.record()!.previous_lease,
    });
  }

  /**
   * The steps hold the controls of the form themselves, so the state of a step is that of its
   * control.
   */
  private begin(): Wizard {
    return new Wizard({
      categories: { templates: $localize`Agreements`, signers: $localize`Signatures` },
      steps: [
        {
          id: 'templates',
          category: 'templates',
          control: this.form.agreements,
          isNextHeld: true,
          title: $localize`Template editor`,
          description: $localize`Add the text-boxes, signature and auto-fill elements for the content to be auto-filled.`,
        },
        {
          id: 'signers',
          category: 'signers',
          control: this.form.signers,
          title: $localize`Who signs?`,
          description: $localize`All tenants get an email and see the agreements in their account. If nobody has to sign, they are just shared.`,
        },
      ],
      finishText: $localize`Send`,
      // Wrapped in arrow functions, so that they run when called and keep this component as their
      // "this".
      send: () => this.send(),
      sent: () => this.leave(),
    });
  }

  /** False when something is still missing, and isn't added now. */
  private async send(): Promise<unknown> {
    // A tenant without an email holds things up only when chosen to sign; one who merely reads
    // doesn't. The ids of contacts are turned into numbers, as the form holds them that way.
    const unreached = this.page
      .record()!
      .roommates.filter(({ contact }) => !contact.email && this.form.signers.value.includes(+contact.id));
    if (unreached.length) {
      // Asks for the missing addresses of all these contacts at once. If they aren't given,
      // sending ends here and nothing has gone out.
      if (!(await this.tenantActionService.updateEmail(unreached.map(({ contact }) => contact)))) return false;
      this.page.reload();
    }
    // Asked only if the landlord signs too. It comes after the emails and before the request, so
    // agreements aren't sent while the landlord's own signature is missing.
    if (this.form.isSignedBySender && !(await this.leaseActionService.hasESignature())) return false;
    return this.leaseAgreementApi.send(this.params['lease_id'], this.form.read());
  }

  private leave(): void {
    const { name, property, roommates } = this.page.record()!;
    // Taken from the form and not from the record, which still says who had to sign when the lease
    // was loaded.
    const signers = this.form.signers.value;
    // Called before the navigation below, as the message belongs to the page that follows. The
    // modal's code is loaded only at this point.
    this.wellDoneService.openAfterNavigate(
      import('./lease-agreement-well-done-modal.component').then((file) => file.LeaseAgreementWellDoneModalComponent),
      { name, property, roommates: roommates.map(({ contact }) => ({ is_signature_required: signers.includes(+contact.id) })) },
    );
    this.wayBack.goOn(this.leaseLink);
  }
}
