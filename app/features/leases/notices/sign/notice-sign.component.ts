import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, ElementRef, computed, effect, inject, input, linkedSignal, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { errorBody } from '@app/core/http/error-body';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { WayBack } from '@app/core/router/way-back';
import { TenantAgreementApiConfig, provideAgreementSignature } from '@app/features/documents/signature/api/agreement-signature.service';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { signatureValidator } from '@app/features/documents/signature/shared/signature.validator';
import { DocumentAssigneeType } from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import type { SignatureValue, StoredSignature } from '@app/features/documents/template/api/signature';
import type { AssigneeKey } from '@app/features/documents/template/shared/elements/assignee-option';
import type { DocumentReader } from '@app/features/documents/template/shared/editor/document-editor.service';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { NotifyService } from '@app/ui/notify/notify.service';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { askBeforeLeaving } from '@app/ui/patterns/form/leave-question';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { isSigningFromUser, missingFields } from '../../api/agreement-fields';
import type { TenantNotice } from '../../api/notice';
import { DocumentFilling, ownValues, storedOf } from '../../signing/document-filling';
import { leadToField } from '../../signing/lead-to-field';
import { SentDocumentComponent } from '../../signing/sent-document.component';
import { NoticeSignatureComponent } from './notice-signature.component';
import { TenantNoticeApi } from './tenant-notice.api';

/** A tenant reads, fills in and signs what the landlord has told them. */
@Component({
  selector: 'notice-sign',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    BtnDirective,
    ExplanationMessageComponent,
    FilesComponent,
    FormFrameDirective,
    MobileHeaderComponent,
    NoticeSignatureComponent,
    ReactiveFormsModule,
    RouterLinkDirective,
    SentDocumentComponent,
  ],
  templateUrl: './notice-sign.component.html',
  styleUrl: './notice-sign.component.css',
  providers: provideAgreementSignature(TenantAgreementApiConfig),
})
export class NoticeSignComponent {
  readonly item = input.required<TenantNotice>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly eSignatureActionService = inject(ESignatureActionService);
  private readonly fileDownloadService = inject(FileDownloadService);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(UIRouter);
  private readonly tenantNoticeApi = inject(TenantNoticeApi);
  private readonly wayBack = inject(WayBack);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly homeLink = HomeRoute.View;
  protected readonly type = GroupType.NoticeTenant;
  protected readonly filling = new DocumentFilling();
  protected readonly form = new FormGroup({
    signature: new FormControl<SignatureValue | null>(null, signatureValidator),
    terms: new FormControl(false, FormValidators.accepted),
  });
  /** The landlord may have changed it since the page was opened. */
  private readonly notice = linkedSignal(() => this.item());
  protected readonly shown = computed(() => {
    const notice = this.notice();
    // Signatures below the text have a block of their own here.
    return { ...notice, elements: this.filling.lay(notice.elements, notice.tenant.id), is_default_signature_enabled: false };
  });
  protected readonly isOldSignatureFlow = computed(() => !isSigningFromUser([this.notice()], this.notice().tenant.id));
  protected readonly reader = computed((): DocumentReader => {
    const { landlordSignature, tenant, user } = this.notice();
    const own = this.filling.signature();
    return {
      id: tenant.id,
      sender: user,
      receivers: [tenant],
      signatures: new Map<AssigneeKey, StoredSignature>([
        ...(landlordSignature ? [[DocumentAssigneeType.Sender, landlordSignature] as const] : []),
        ...(own ? [[tenant.id, own] as const] : []),
      ]),
    };
  });

  private isSigned = false;
  protected readonly isTried = signal(false);
  protected readonly page = signal(1);
  private readonly missing = computed(() => {
    const { elements, tenant } = this.shown();
    return missingFields({ elements }, tenant.id, this.isOldSignatureFlow() || !!this.filling.signature());
  });
  protected readonly isInvalidElements = computed(() => this.isTried() && this.missing().length > 0);

  constructor() {
    askBeforeLeaving(() => !this.isSigned && (this.filling.control.dirty || this.form.dirty));
    // Whoever signs in the text itself has agreed there.
    effect(() => this.form[this.isOldSignatureFlow() ? 'enable' : 'disable']());
    effect(() => {
      const drawn = this.eSignatureActionService.getDrawSignature(storedOf(this.item().tenant));
      this.form.controls.signature.reset(drawn ?? { initials: '', dataUrl: '', is_draw: true });
    });
  }

  /** Leads to the first field that is still empty. */
  protected onSignNoticeClick(event: Event): void {
    this.isTried.set(true);
    const [first] = this.missing();
    if (!first) return;
    event.preventDefault();
    this.page.set(first.page_number ?? 1);
    leadToField(this.host, first.token);
  }

  protected addSignature(): Promise<void> {
    return this.filling.sign(storedOf(this.notice().tenant), (drawn) => this.form.controls.signature.setValue(drawn));
  }

  protected readonly sign = async (): Promise<TenantNotice> => {
    const { id, elements, tenant, updated_at } = this.shown();
    const signature = this.form.controls.signature.value!;
    try {
      return await this.tenantNoticeApi.sign(id, { updated_at, elements: ownValues(elements, tenant.id), signature });
    } catch (error) {
      const status = error instanceof HttpErrorResponse && error.status;
      if (status === HttpStatusCode.Conflict) this.notice.set(await this.tenantNoticeApi.getItem(id));
      if (status === HttpStatusCode.UnprocessableEntity && !Object.keys(errorBody(error).errors ?? {}).length) this.openAnew();
      throw error;
    }
  };

  /** There is nothing to sign any more: the guard knows where else to go. */
  private openAnew(): void {
    this.isSigned = true;
    void this.router.stateService.reload();
  }

  protected leave({ file, user }: TenantNotice): void {
    this.isSigned = true;
    this.notifyService.success($localize`You have signed the notice`);
    if (file) void this.fileDownloadService.download(file);
    this.wayBack.goOn(MessengerRoute.TenantChannel(user.id));
  }
}
