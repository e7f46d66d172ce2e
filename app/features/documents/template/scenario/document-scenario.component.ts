/*
 * Offers two ways to make a template, writing it or uploading a PDF, each with a link that carries
 * its source type. The choices depend on the size of the screen: on a phone the upload stays
 * visible but is disabled, and its description says why.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { type Scenario, ScenarioPageComponent } from '@app/ui/patterns/scenario/scenario-page.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { DocumentRoute } from '../api/document-route';
import { DocumentSourceType } from '../api/document-template';

/** In which way a landlord makes a template. */
@Component({
  selector: 'document-scenario',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ScenarioPageComponent],
  template: `<scenario-page heading="How would you like to create a template?" i18n-heading [scenarios]="scenarios()" />`,
})
export class DocumentScenarioComponent {
  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * Both the description and `isDisabled` of the upload read isMobile(), so that they change
   * together when the window crosses that width, without a reload.
   */
  protected readonly scenarios = computed((): Scenario[] => [
    {
      title: $localize`Write it here`,
      description: $localize`In our text editor, with fields for everything that changes from lease to lease.`,
      icon: 'ri-edit-2-line',
      link: DocumentRoute.NewTemplate(DocumentSourceType.TextEditor),
      test: DocumentSourceType.TextEditor,
    },
    {
      title: $localize`Upload a PDF`,
      description: this.isMobile()
        ? $localize`Fields are placed on its pages, which takes a larger screen. Please do this on a computer.`
        : $localize`The pages stay as they are. You place signatures and other fields on them.`,
      icon: 'ri-file-upload-line',
      link: DocumentRoute.NewTemplate(DocumentSourceType.UploadedFile),
      isDisabled: this.isMobile(),
      test: DocumentSourceType.UploadedFile,
    },
  ]);

  constructor() {
    // Done in the constructor because inject() needs the context in which the component is
    // created.
    inject(BreadcrumbService).addLinkCrumb($localize`Create new template`);
  }
}
