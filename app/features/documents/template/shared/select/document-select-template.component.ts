import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  NgZone,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import type { Pagination } from '@app/core/http/json-api.service';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { ControlChoiceItemWrapperComponent } from '@app/ui/forms/choices/control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from '@app/ui/forms/choices/control-choice-item.directive';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { LoadingSkeletonComponent } from '@app/ui/forms/controls/loading-skeleton.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { from, of } from 'rxjs';
import { DocumentSourceType, type DocumentTemplate, type GroupType } from '../../api/document-template';
import { DocumentApi } from '../../api/document.api';
import { DocumentCardComponent } from '../../list/document-card.component';

/** How many cards stand there before the first templates. */
const TEMPLATE_STUB_LENGTH = 3;
const NEW = 'new';

export interface SelectedTemplate {
  /** With its text and its fields. */
  template: DocumentTemplate;
  /** There is nothing in it yet: it opens in the text editor. */
  isStub?: boolean;
}

/**
 * The choice of a template from which a document is made, for one home if there is one:
 *
 *     <document-select-template [documentGroupType]="types.NoticeTenant" [propertyId]="lease.property_id" [(selectedTemplate)]="selected" />
 */
@Component({
  selector: 'document-select-template',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnIconDirective,
    ControlChoiceItemDirective,
    ControlChoiceItemWrapperComponent,
    ControlRadioGroupComponent,
    DocumentCardComponent,
    FailurePlaceholderComponent,
    FormsModule,
    LoadingSkeletonComponent,
  ],
  templateUrl: './document-select-template.component.html',
  styleUrl: './document-select-template.component.css',
})
export class DocumentSelectTemplateComponent {
  readonly documentGroupType = input.required<GroupType>();
  readonly propertyId = input<number>();
  /** Those of the first page, where the screen has them already. */
  readonly templates = input<DocumentTemplate[]>();
  readonly pagination = input<Pagination>();
  readonly selectedTemplate = model<SelectedTemplate>();

  private readonly documentApi = inject(DocumentApi);
  private readonly track = viewChild('track', { read: ElementRef<HTMLElement> });

  protected readonly stubs = Array(TEMPLATE_STUB_LENGTH);
  protected readonly newKey = NEW;
  protected readonly list = new ListPage<DocumentTemplate>({
    appends: true,
    right: { section: PermissionSection.Templates, action: PermissionAction.View },
    load: ({ custom }) => {
      const params = { type: this.documentGroupType(), property_id: this.propertyId() };
      const [list, pagination] = [this.templates(), this.pagination()];
      const isThere = list && pagination && custom.take! <= pagination.per_page;
      return isThere ? of({ list, pagination }) : from(this.documentApi.getList({ ...params, ...custom, request_source: 'using' }));
    },
  });
  protected readonly chosen = linkedSignal(() => (this.selectedTemplate()?.isStub ? NEW : this.selectedTemplate()?.template.id));

  /** The card that stands first. */
  protected readonly index = signal(0);
  protected readonly isAtEnd = signal(true);
  private readonly count = computed(() => this.list.items()?.length ?? 0);
  protected readonly isSmall = computed(() => this.count() <= 2);
  /** From the last card but one on. */
  protected readonly isLoadMore = computed(() => this.list.hasNext() && (this.isAtEnd() || this.index() >= this.count() - 2));

  constructor() {
    const zone = inject(NgZone);
    effect((onCleanup) => {
      const track = this.track()?.nativeElement;
      if (!track) return;
      const follow = () => this.follow(track);
      const measure = zone.runOutsideAngular(() => new ResizeObserver(follow));
      for (const each of [track, ...track.children]) measure.observe(each);
      zone.runOutsideAngular(() => track.addEventListener('scroll', follow, { passive: true }));
      onCleanup(() => measure.disconnect());
    });
  }

  protected async choose(key: number | string): Promise<void> {
    this.chosen.set(key as number);
    if (key === NEW) {
      const template = { group: { type: this.documentGroupType() }, source_type: DocumentSourceType.TextEditor, content: '', elements: [] };
      this.selectedTemplate.set({ isStub: true, template });
      return;
    }
    // Lists hold no texts and fields.
    const template = await this.documentApi.getItem(key).catch(() => undefined);
    if (this.chosen() !== key) return;
    if (template) this.selectedTemplate.set({ template });
    else this.chosen.set(this.selectedTemplate()?.template.id);
  }

  protected slide(direction: number): void {
    const track = this.track()!.nativeElement;
    track.scrollBy({ left: direction * track.clientWidth, behavior: 'smooth' });
  }

  private follow(track: HTMLElement): void {
    const [first, second] = Array.from(track.children) as HTMLElement[];
    const step = second ? second.offsetLeft - first!.offsetLeft : track.clientWidth;
    this.index.set(Math.round(track.scrollLeft / step));
    this.isAtEnd.set(track.scrollLeft + track.clientWidth >= track.scrollWidth - 2);
  }
}
