/*
 * Shows a template of the library with its actions and lets it be published. The text is tidied
 * while it is loaded, so the preview and the publishing work from the same record. The page asked
 * for in the address is passed on to the actions, so that Edit can open a PDF at the same place.
 * Publishing sends back the content and the time stamp that were read, and a failure loads the
 * record again.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { CompanyKSUserDirective } from '@app/core/user/company-ks-user.directive';
import { DocumentSourceType, DocumentStatus, type DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { TemplatePreviewComponent } from '@app/features/documents/template/shared/preview/template-preview.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { map } from 'rxjs';
import { SystemDocumentApi } from '../api/system-document.api';
import { librarySection } from '../library-section';
import { DocumentViewDetailsComponent } from './document-view-details.component';
import { SystemDocumentActionService } from './system-document-action.service';
import { placeOf } from './template-group';

/** A template of the library: its text, where it applies, and the button that gives it to landlords. */
@Component({
  selector: 'document-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    CompanyKSUserDirective,
    DocumentViewDetailsComponent,
    FilesComponent,
    FormFrameDirective,
    ReactiveFormsModule,
    TemplatePreviewComponent,
    ViewPageModule,
  ],
  templateUrl: './system-document-view.component.html',
  styles: `
    form {
      padding: 0 var(--space-5) var(--space-5);
    }

    [btn] {
      width: 100%;
    }

    .ri-check-line {
      margin-right: var(--space-1);
    }

    @media (max-width: 767.98px) {
      form {
        padding: 0 var(--space-4) var(--space-4);
      }
    }
  `,
})
export class SystemDocumentViewComponent {
  private readonly documentActionService = inject(SystemDocumentActionService);
  private readonly documentApi = inject(SystemDocumentApi);
  private readonly router = inject(HybridRouter);
  private readonly place = librarySection();

  private readonly askedPage = routeParamSignal('selectedPage');
  /**
   * The parameter is text or absent: "3" gives 3, while a missing one, "0" and "abc" all give 1,
   * because NaN and 0 are falsy.
   */
  protected readonly selectedPage = computed(() => Number(this.askedPage()) || 1);
  protected readonly page = new ViewPage<DocumentTemplate>({
    // The cleaned text replaces the content in the record, so publish sends it as well. Just the
    // first occurrence of the mark is cut, and a missing content becomes an empty text.
    load: (id) => this.documentApi.getItem(id).pipe(map((template) => ({ ...template, content: withoutStrayMark(template.content) }))),
    kind: $localize`Template`,
    list: placeOf(this.place.section),
    name: ({ group }) => group?.name,
    // The page is read when the actions are built, so the Edit link carries the page selected at
    // that time.
    actions: (template) => this.documentActionService.actionsFor(template, this.selectedPage()),
  });
  /** It has no fields, and is sent once all the same. */
  protected readonly form = new FormGroup({});

  /**
   * An uploaded file can be published whatever its status, a written text while it is drafted.
   */
  protected canPublish({ source_type, status }: DocumentTemplate): boolean {
    return source_type === DocumentSourceType.UploadedFile || status === DocumentStatus.Drafted;
  }

  /** What the page shows. What somebody else has changed meanwhile is looked at first. */
  protected readonly publish = async () => {
    const { id, content, updated_at } = this.page.record()!;
    try {
      // The await matters: a promise returned without it would reject outside this try, and the
      // catch below would not run.
      return await this.documentApi.publish(id!, { content, updated_at });
    } catch (error) {
      this.page.reload();
      // Thrown on after the reload has been started, so that the caller still learns that
      // publishing failed.
      throw error;
    }
  };

  protected openGroup(): void {
    // The list comes from placeOf: the group's own page once its id and name are known, and the
    // list of groups until then.
    void this.router.navigateByUrl(this.page.list.link);
  }
}

/** Texts from an old editor bring the beginning of a style rule along. */
const withoutStrayMark = (content = ''): string => content.replace('* {font-family', '{font-family');
