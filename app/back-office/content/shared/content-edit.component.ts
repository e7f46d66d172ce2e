import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { OutsideRefusal } from '@app/core/http/error-body';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { WayBack } from '@app/core/router/way-back';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { tap } from 'rxjs';
import { OrganizationMentionService } from '../../shell/api/organization-mention.service';
import { type ContentField, type ContentRecord, ContentStatus, type ContentType } from '../api/content-type';
import { ContentApi } from '../api/content.api';

/** Writes something of one kind, or changes what the address names. */
@Component({
  selector: 'content-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, FormPageModule, UploadImageComponent, VellumEditorComponent],
  templateUrl: './content-edit.component.html',
})
export class ContentEditComponent {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly organizationMention = inject(OrganizationMentionService);
  private readonly wayBack = inject(WayBack);
  private readonly type = inject(HybridActivatedRoute).snapshot.data['content'] as ContentType;
  private readonly contentApi = new ContentApi(this.type);

  protected readonly fields = Object.entries(this.type.fields).map(([key, field]) => ({ key, ...field }));
  protected readonly picture = this.fields.find(({ kind }) => kind === 'image');
  protected readonly form = new FormGroup<Record<string, FormControl<unknown>>>(
    Object.fromEntries(this.fields.map((field) => [field.key, new FormControl<unknown>(null, validatorsOf(field))])),
  );
  protected readonly page = new FormPage<ContentRecord>({
    load: (id) => this.contentApi.getItem(id).pipe(tap(({ sent_at }) => sent_at && this.wayBack.goOn(this.type.url))),
    list: { name: this.type.texts.list, link: this.type.url },
    link: () => this.type.url,
    name: (record) => String(record[this.type.nameKey] ?? ''),
    add: { heading: this.type.texts.add, done: this.type.texts.saved },
    edit: { heading: this.type.texts.edit, done: this.type.texts.saved },
    read: (record) => Object.fromEntries(this.fields.map(({ key }) => [key, record[key] ?? null])),
  });

  /** Until it is published. */
  protected get canBeDraft(): boolean {
    return !!this.type.hasDrafts && this.page.record()?.status !== ContentStatus.Published;
  }

  protected readonly save = async (entered: object): Promise<ContentRecord> => {
    if (!(await this.agreesToLinks()) || !(await this.agreesToNames())) throw new OutsideRefusal($localize`Nothing has been saved.`);
    return this.keep({ ...entered, status: ContentStatus.Published });
  };

  protected async saveAsDraft(): Promise<void> {
    const name = this.form.controls[this.type.nameKey]!;
    name.markAsTouched();
    if (name.invalid) return;
    const saved = await this.confirmAction.run({
      title: $localize`Save as draft`,
      description: $localize`Are you sure you want to save this post as a draft? You will be able to complete it later and post it to the website.`,
      btnConfirmTitle: $localize`Save`,
      btnConfirmColor: 'primary',
      send: () => this.keep({ ...this.form.getRawValue(), status: ContentStatus.Draft }),
      success: $localize`Post has been saved as draft`,
    });
    if (!saved) return;
    this.form.markAsPristine();
    this.wayBack.goOn(this.type.url);
  }

  /** Whoever saves what somebody else has changed since is told so. */
  private keep(body: object): Promise<ContentRecord> {
    const { id, updated_at } = this.page.record() ?? {};
    return id ? this.contentApi.update(id, { ...body, updated_at }) : this.contentApi.create(body);
  }

  private async agreesToNames(): Promise<boolean> {
    if (!this.type.isCommon || !this.organizationMention.hasFormCompanyName(this.form)) return true;
    return this.organizationMention.openWarningModal();
  }

  private async agreesToLinks(): Promise<boolean> {
    const texts = Object.values(this.form.getRawValue()).join(' ');
    if (!this.type.checksLinks || !/\bhttp:/i.test(texts)) return true;
    return !!(await this.modalService.confirm({
      description: $localize`Your blog contain http links. Are you sure you want to proceed?`,
      btnConfirmColor: 'danger',
    }));
  }
}

function validatorsOf({ isOptional, kind, max }: ContentField): ValidatorFn[] {
  return [
    ...(isOptional ? [] : [Validators.required]),
    ...(kind === 'url' ? [FormValidators.url] : []),
    ...(max ? [kind === 'rich' ? RichTextValidators.maxCharacters(max) : Validators.maxLength(max)] : []),
  ];
}
