/*
 * Loads one help center article by the id that the opener passes as modal data, and shows it in a
 * modal. The request belongs to the component, so each opening fetches anew. The template picks
 * one of three states from the resource: a failure placeholder whose retry reloads, the title with
 * the body, or a skeleton while there is no value yet.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { HelpCenterApi } from '../api/help-center.api';

/** An answer of the help site, without leaving the page. */
@Component({
  selector: 'help-center-article-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, ModalModule, RichTextComponent],
  template: `
    <modal>
      <modal-title i18n>Article</modal-title>
      <modal-body>
        @if (article.error()) {
          <failure-placeholder (retry)="article.reload()" />
        } @else if (article.value(); as found) {
          <h2 data-test="article-title">{{ found.title }}</h2>
          <rich-text [text]="found.body" />
        } @else {
          <div aria-busy="true" class="skeleton-animation"></div>
        }
      </modal-body>
    </modal>
  `,
  styles: `
    h2 {
      margin-bottom: var(--space-3);
      font-size: var(--text-lg);
    }

    .skeleton-animation {
      height: 120px;
    }
  `,
})
export class HelpCenterArticleModalComponent extends ModalBase<{ id: number }> {
  private readonly helpCenterApi = inject(HelpCenterApi);

  /**
   * Without params the request runs once when the modal is created, and again on reload(). The
   * template asks error() before value(), since reading the value of a failed resource can throw.
   */
  protected readonly article = rxResource({ stream: () => this.helpCenterApi.getArticle(this.modalRef.data.id) });
}
