/*
 * Runs the page on which a landlord writes a notice to a tenant and sends it. The form holds the
 * tenant, the lease and the document, and signals on its controls drive the rest. The tenant's id
 * loads the contact, which decides whether a notice can be sent; tenant and lease together load
 * the values for the template's fields. An effect carries that decision back into the form, whose
 * validity the wizard's single step depends on. Sending checks the signature first, then posts the
 * form and leaves the page.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { UserClientApi } from '@app/features/contacts/contact/api/user-client.api';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { TenantActionService } from '@app/features/contacts/tenant/shared/tenant-action.service';
import { type DocumentTemplate, GroupType } from '@app/features/documents/template/api/document-template';
import { UsedTemplateService } from '@app/features/documents/template/api/used-template.service';
import { DocumentAutofillHelper } from '@app/features/documents/template/shared/editor/document-autofill.helper';
import type { TemplateInfo } from '@app/features/documents/template/shared/editor/document-editor.state';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { KsWizardExtraDirective, KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { FileOther } from '@app/ui/services/media/file-other';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import { LeaseStatus } from '../api/lease';
import { LeaseActionService } from '../api/lease-action.service';
import type { LeaseOption } from '../api/lease-select.api';
import { canGetNotice } from '../api/notice';
import { LeaseSelectComponent } from '../pickers/lease-select.component';
import { LandlordNoticeApi } from './landlord-notice.api';
import { NoticeActionService } from './notice-action.service';
import { NoticeSendTemplateEditorComponent } from './notice-send-template-editor.component';
import { NoticeForm } from './notice.form';

/** Tells a tenant something in writing. */
@Component({
  selector: 'notice-send',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    FailurePlaceholderComponent,
    KsWizardExtraDirective,
    KsWizardStepDirective,
    LeaseSelectComponent,
    LinkAddDirective,
    NoticeSendTemplateEditorComponent,
    ReactiveFormsModule,
    RouterLinkDirective,
    UploadFilesComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './notice-send.component.html',
  styleUrl: './notice-send.component.css',
})
export class NoticeSendComponent {
  private readonly landlordLeaseApi = inject(LandlordLeaseApi);
  private readonly landlordNoticeApi = inject(LandlordNoticeApi);
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly noticeActionService = inject(NoticeActionService);
  private readonly notifyService = inject(NotifyService);
  private readonly tenantActionService = inject(TenantActionService);
  private readonly userClientApi = inject(UserClientApi);
  private readonly wayBack = inject(WayBack);
  /**
   * Read once at creation; `begin` uses it to replace the fields of a template.
   */
  private readonly mode = inject(UserService).master().mode;

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly fileType = FileOther.Message;
  protected readonly tenants = { roles: [UserClientRole.Tenant] };
  /**
   * Has to stand before the signals and the wizard below, as fields are set in order and those
   * read it at once.
   */
  protected readonly form = new NoticeForm();
  protected readonly tenantId = controlValueSignal(this.form.controls.tenant_id);
  protected readonly leaseId = controlValueSignal(this.form.controls.lease_id);
  private readonly documents = controlValueSignal(this.form.controls.documents);
  /**
   * Reading `documents` first is what makes this follow the control, since `form.document` is
   * taken from the form and not from a signal here.
   */
  protected readonly document = computed(() => this.documents() && this.form.document);
  protected readonly lease = signal<LeaseOption | undefined>(undefined);
  protected readonly leases = computed(() => ({ tenant_id: this.tenantId(), except_statuses: LeaseStatus.NotActive }));
  /**
   * Leads back to the chosen tenant, or to the list while none is chosen. `sent` uses it too.
   */
  protected readonly exitLink = computed(() => (this.tenantId() ? TenantRoute.View(this.tenantId()!) : TenantRoute.List));

  protected readonly tenant = new RecordPage<UserClientItem>({
    id: () => this.tenantId(),
    load: (id) =>
      this.userClientApi.getItem(id, { fields: { userClient: ['name', 'email'], leases: ['lease_status'] }, include: ['leases'] }),
  });
  /**
   * Three answers: undefined while the contact isn't there or still belongs to a former choice,
   * then true or false. Without the check for a former record, a newly picked tenant would briefly
   * be judged by the email and leases of the one before.
   */
  protected readonly canSendNotice = computed(() => {
    const tenant = this.tenant.isFormer() ? undefined : this.tenant.record();
    return tenant && canGetNotice(tenant.email, tenant.leases);
  });
  /**
   * A list of one, as the editor takes several people. The empty object stands in until a record
   * is there, so the missing id gives undefined and not a list with a nameless person.
   */
  protected readonly receivers = computed(() => {
    const { id, name, email } = this.tenant.record() ?? {};
    return id ? [{ id: Number(id), name: name!, email: email ?? undefined }] : undefined;
  });
  /** What the fields say for this tenant and this lease, which others may stand on too. */
  protected readonly values = new RecordPage<TemplateInfo>({
    // Both ids make up the key, so changing either one loads the values anew: tenant 12 with lease
    // 40 gives "12 40". Without a lease the key is empty.
    id: () => this.leaseId() && `${this.tenantId()} ${this.leaseId()}`,
    // The assertion on the tenant trusts that a lease is only ever set along with one, as the key
    // checks the lease alone.
    load: () => this.landlordLeaseApi.getTemplateInfo(this.leaseId()!, { tenant_id: this.tenantId()! }),
  });

  protected readonly wizard = new Wizard({
    categories: { notice: $localize`Send notice` },
    steps: [{ id: 'notice', category: 'notice', title: $localize`Send notice`, control: this.form, isNextHeld: true }],
    finishText: $localize`Send`,
    // Wrapped in an arrow so that `send` keeps its `this`.
    send: () => this.send(),
    // The way out is worked out only now, from the tenant who is in the form at that moment.
    sent: () => {
      this.notifyService.success($localize`The notice has been sent`);
      this.wayBack.go(this.exitLink());
    },
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Send notice`);
    // Taken from the address, so the page can open with a tenant already chosen. Without it the
    // field stays empty.
    const { tenant_id } = inject(UIRouter).globals.params;
    if (tenant_id) this.form.controls.tenant_id.setValue(Number(tenant_id));
    // Starts the notice with a template that was handed over, if there is one. The service is
    // injected here in the constructor, as that isn't possible later in the callback.
    void inject(UsedTemplateService)
      .take(GroupType.NoticeTenant)
      .then((template) => template && this.begin(template));
    // Follows `canSendNotice` alone and brings its answer into the form.
    effect(() => {
      const canSend = this.canSendNotice();
      // The form's signals may be read and changed in here without becoming a reason to run again.
      untracked(() => {
        // Set before the validity is worked out, as the form would otherwise be judged by the
        // answer for the former tenant.
        this.form.canSend = canSend;
        // A true answer means that a contact was loaded by this id, which is why the assertion
        // holds. While the answer is unknown or false, nobody is assigned.
        if (canSend) this.form.assign(this.tenantId()!);
        // Setting a plain property doesn't make the form check itself, so it is told to.
        this.form.updateValueAndValidity();
      });
    });
  }

  protected begin(template: DocumentTemplate): void {
    // The form gets the template along with content whose fields are already replaced for the
    // user's mode, so the template's own content is still at hand.
    this.form.begin(template, DocumentAutofillHelper.replaceAutofillsByMode(template.content, this.mode));
  }

  protected async close(): Promise<void> {
    // The notice is dropped only after a yes; otherwise it stays as it was written.
    if (await this.noticeActionService.remove()) this.form.close();
  }

  protected async addEmail(): Promise<void> {
    // Loading the contact again lets `canSendNotice` see the new address, and the effect then
    // updates the form. If nothing was changed, nothing is loaded.
    if (await this.tenantActionService.updateEmail([this.tenant.record()!])) this.tenant.reload();
  }

  protected preview(): void {
    const { document, lease_id, tenant_id } = this.form.read();
    // A preview needs only a lease and a tenant, not a form that is valid as a whole. If one is
    // missing, the fields show their errors instead.
    if (lease_id && tenant_id) void this.noticeActionService.preview(lease_id, { ...document, tenant_id });
    else this.form.triggerValidation();
  }

  /** False when the landlord's signature is missing, and isn't given now. */
  private async send(): Promise<unknown> {
    // The signature is asked about only if the document carries the sender's, and before the
    // request, so a notice without it is never posted.
    if (this.form.document!.isSignedBySender && !(await this.leaseActionService.hasESignature())) return false;
    // Read only after the wait, so what is posted is what the form holds then.
    return this.landlordNoticeApi.send(this.form.read());
  }
}
