/*
 * Creates or edits a record of the content type named by the route data. ContentForm makes the
 * controls, FormPage does the loading, and this class adds what depends on the type: links, texts,
 * a proposed address and the questions asked before saving. A draft is submitted through the same
 * frame as a publication, with contentForm.isDraft set meanwhile. That flag changes the
 * validation, the status sent and the message shown.
 */
import { ChangeDetectionStrategy, Component, computed, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { OutsideRefusal, closeNotice, errorBody } from '@app/core/http/error-body';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { WayBack } from '@app/core/router/way-back';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { InfoType } from '@app/ui/display/info-type.options';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { startWith, pairwise, tap } from 'rxjs';
import { OrganizationMentionService } from '../../shell/api/organization-mention.service';
import { FeedCompanyOptionsService } from '../notifications/feed-company-options.service';
import { contentTypes } from '../api/content-types';
import { type ContentRecord, ContentStatus, type ContentType, addressOf } from '../api/content-type';
import { BlogApi } from '../api/content.api';
import { ContentActionService } from './content-action.service';
import { ContentFieldComponent } from './content-field.component';
import { ContentForm, type FormField } from './content-form';
import { keepRefusal } from './keep-refusal';

const GENERAL = $localize`General information`;

/** Writes something of one kind, or changes what the address names. */
@Component({
  selector: 'content-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ContentFieldComponent, FormPageModule, LinkDirective, UploadImageComponent],
  templateUrl: './content-edit.component.html',
  styles: `
    .grid-form + button {
      margin-top: var(--space-4);
    }

    [formAction] {
      flex-basis: auto;
      white-space: nowrap;
    }
  `,
})
export class ContentEditComponent {
  private readonly blogApi = inject(BlogApi);
  private readonly contentActionService = inject(ContentActionService);
  private readonly modalService = inject(ModalService);
  private readonly organizationMention = inject(OrganizationMentionService);
  private readonly wayBack = inject(WayBack);
  /**
   * The initializers below build on one another: the API, the form and the page need the type, so
   * their order matters.
   */
  protected readonly type = inject(HybridActivatedRoute).snapshot.data['content'] as ContentType;
  private readonly contentApi = this.contentActionService.apiOf(this.type);
  /**
   * Available once the view has been rendered, so it is read on a click and not in the
   * constructor.
   */
  private readonly frame = viewChild.required(FormFrameDirective);

  protected readonly contentForm = new ContentForm(this.type);
  protected readonly form = this.contentForm.group;
  protected readonly picture = this.contentForm.fields.find(({ kind }) => kind === 'image');
  /**
   * Fixed at construction, since belonging to the block depends on the type and not on the record.
   */
  protected readonly blockFields = this.contentForm.fields.filter((field) => this.contentForm.isInBlock(field));
  protected readonly page: FormPage<ContentRecord> = new FormPage<ContentRecord>({
    // A record that has been sent can no longer be edited, so its sent_at leads away to the list.
    load: (id) => this.contentApi.getItem(id).pipe(tap(({ sent_at }) => sent_at && this.wayBack.goOn(this.type.url))),
    list: { name: this.type.texts.list, link: this.type.url },
    link: (record) => (this.type.isSent ? this.contentActionService.linkTo(this.type, record) : this.type.url),
    next: () => this.type.url,
    name: (record) => String(record[this.type.nameKey] ?? ''),
    add: this.textsOf(this.type.texts.add, this.type.texts.saved),
    edit: this.textsOf(this.type.texts.edit, this.type.texts.updated ?? this.type.texts.saved),
    // Does more than convert: it also sets the status and block signals of the form, which parts
    // and the required rules depend on.
    read: (record) => this.contentForm.read(record),
  });
  /** Until it is published. */
  protected readonly canBeDraft = computed(() => !!this.type.hasDrafts && this.page.record()?.status !== ContentStatus.Published);
  /**
   * Fields ahead of any heading fall under the general one. A heading opens a part that takes the
   * fields after it: a, b with a heading and c give [a] and [b, c].
   */
  protected readonly parts = computed(() => {
    const parts: { heading: string; fields: FormField[] }[] = [{ heading: GENERAL, fields: [] }];
    for (const field of this.contentForm.fields) {
      // The picture and the block fields are kept apart. A field hidden by its status is skipped
      // before its heading is looked at, so it opens no empty part.
      if (field.kind === 'image' || this.contentForm.isInBlock(field) || !this.contentForm.isShown(field)) continue;
      if (field.heading) parts.push({ heading: field.heading, fields: [] });
      parts.at(-1)!.fields.push(field);
    }
    return parts;
  });

  constructor() {
    const sender = this.contentForm.fields.find(({ key }) => this.type === contentTypes.feeds && key === 'type');
    // ContentForm has copied the field, so setting options here leaves the shared content type as
    // it was.
    if (sender) sender.options = inject(FeedCompanyOptionsService).getOptions();
    // Has to be called from the constructor, because takeUntilDestroyed without an argument needs
    // an injection context.
    if (this.type.isAddress) this.proposeAddress();
  }

  protected isNarrow({ kind }: FormField): boolean {
    return !['embed', 'long', 'rich'].includes(kind);
  }

  /**
   * The questions come one after another, and the first refusal skips the rest. A refusal has to
   * throw, since returning would look like a saved record.
   */
  protected readonly save = async (entered: object): Promise<ContentRecord> => {
    const { isDraft } = this.contentForm;
    // False for types without drafts. Spreading false adds nothing, so no status is sent for them.
    const status = this.type.hasDrafts && { status: isDraft ? ContentStatus.Draft : ContentStatus.Published };
    // Without a loaded record the id stays undefined, which selects create below.
    const { id, updated_at } = this.page.record() ?? {};
    const isAgreed =
      (await this.agreesToLinks({ ...this.form.getRawValue(), ...status, id })) &&
      (await this.agreesToNames()) &&
      (!isDraft || (await this.agreesToDraft()));
    if (!isAgreed) throw new OutsideRefusal($localize`Nothing has been saved.`);
    // Whoever saves what somebody else has changed since is told so.
    return id
      ? this.contentApi.update(id, { ...entered, ...status, updated_at }).catch(keepRefusal)
      : this.contentApi.create({ ...entered, ...status });
  };

  protected saveAsDraft(): Promise<void> {
    // The promise of the submit is passed on, so the draft rules last until saving has ended.
    return this.contentForm.asDraft(() => this.frame().submit());
  }

  /**
   * Called while page is still being built, when neither canBeDraft nor page is assigned. The
   * getters put off reading them until a text is needed, and so follow later changes of status and
   * draft.
   */
  private textsOf(heading: string, saved: string) {
    const { contentForm } = this;
    const save = () => {
      if (this.canBeDraft()) return $localize`Publish`;
      return this.type.isSent && !this.page.isEdit ? $localize`Create` : undefined;
    };
    return {
      heading,
      get save() {
        return save();
      },
      get done() {
        return contentForm.isDraft ? $localize`Post has been saved as draft` : saved;
      },
    };
  }

  /** The host says what is wrong with it. About links alone, staff decide. */
  private async agreesToLinks(post: object): Promise<boolean> {
    if (!this.type.checksLinks) return true;
    try {
      await this.blogApi.validate(post);
      return true;
    } catch (error) {
      // The question is asked only if links is the sole fault. The keys links and title join to
      // "links,title", and an error without field errors gives an empty string; both are thrown
      // on.
      const faults = Object.keys(errorBody(error).errors ?? {});
      if (faults.join() !== 'links') throw error;
      // The question below takes the place of the notice about this error.
      closeNotice(error);
    }
    return !!(await this.modalService.confirm({
      type: InfoType.Warning,
      description: $localize`Your blog contain http links. Are you sure you want to proceed?`,
      btnConfirmColor: 'danger',
    }));
  }

  private async agreesToNames(): Promise<boolean> {
    // Types that are not common, and forms without a company name, pass without a question.
    if (!this.type.isCommon || !this.organizationMention.hasFormCompanyName(this.form)) return true;
    return this.organizationMention.openWarningModal();
  }

  private async agreesToDraft(): Promise<boolean> {
    return !!(await this.modalService.confirm({
      title: $localize`Save as draft`,
      description: $localize`Are you sure you want to save this post as a draft? You will be able to complete it later and post it to the website.`,
    }));
  }

  /** It follows the name, until somebody has entered another one, or people may know it. */
  private proposeAddress(): void {
    // Types with isAddress must name a uniqueKey, and both keys must belong to controls of the
    // form.
    const [address, name] = [this.type.uniqueKey!, this.type.nameKey].map((key) => this.form.get(key)!);
    // The empty start gives the first change a predecessor: typing "A" yields the pair "" and "A".
    // Without it, pairwise would swallow that change.
    name!.valueChanges.pipe(startWith(''), pairwise(), takeUntilDestroyed()).subscribe(([before, now]) => {
      // The address is compared with the one made from the previous name. If they are equal,
      // nobody has written their own, and it may follow the new name.
      const isOwn = (address!.value ?? '') !== addressOf(String(before ?? ''));
      // A name filled in by code is not dirty, so loading a record leaves its address alone.
      if (name!.dirty && this.canBeDraft() && !isOwn) address!.setValue(addressOf(String(now ?? '')));
    });
  }
}
