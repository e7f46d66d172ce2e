import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { HelpCenterFaqUrlConfig } from '@app/core/links/support-url-config';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { ModalService } from '@app/ui/modal/modal.service';
import { map } from 'rxjs';
import type { HelpArticle } from '../api/help-center';
import { HelpCenterApi } from '../api/help-center.api';

/** What the help site says about a category. */
@Component({
  selector: 'ticket-article-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, LinkTextDirective, SupportSiteUrlDirective],
  template: `
    @if (articles.error()) {
      <failure-placeholder (retry)="articles.reload()" />
    } @else if (articles.value(); as found) {
      @for (article of found; track article.id) {
        <button data-test="article" type="button" (click)="open(article)">
          {{ article.title }} <i aria-hidden="true" class="ri-arrow-right-s-line"></i>
        </button>
      } @empty {
        <p data-test="no-articles" i18n>There is no article about this yet.</p>
      }
    } @else {
      <div aria-busy="true">
        @for (line of [1, 2, 3]; track line) {
          <i class="skeleton-animation"></i>
        }
      </div>
    }
    <p>
      <ng-container i18n>Find more articles in our</ng-container>&ngsp;
      <a data-test="help-center" i18n link-text [supportSiteUrl]="helpCenter">Help Center</a>
    </p>
  `,
  styles: `
    :host,
    div {
      display: grid;
      gap: var(--space-2);
    }

    button {
      display: flex;
      justify-content: space-between;
      padding: var(--space-3) var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface);
      color: var(--ink);
      text-align: start;
      cursor: pointer;

      &:hover {
        border-color: var(--brand);
      }

      &:focus-visible {
        box-shadow: var(--focus-ring);
      }
    }

    .skeleton-animation {
      height: 46px;
      border-radius: var(--radius);
    }
  `,
})
export class TicketArticleListComponent {
  /**
   * Null stands for no category chosen. The parent has to bind it even then, because the input is
   * required.
   */
  readonly categoryId = input.required<number | null>();

  private readonly helpCenterApi = inject(HelpCenterApi);
  private readonly modalService = inject(ModalService);

  protected readonly helpCenter = HelpCenterFaqUrlConfig.GENERAL_OVERVIEW;
  protected readonly articles = rxResource({
    // An undefined param keeps the resource idle: nothing is requested, and the template stays on
    // the skeleton. Any number starts a load, and a newer id replaces a load that is still
    // running.
    params: () => this.categoryId() ?? undefined,
    // Only the list is kept from the response, so value() is the array that the template loops
    // over.
    stream: ({ params }) => this.helpCenterApi.getArticles(params).pipe(map(({ list }) => list)),
  });

  protected open(article: HelpArticle): void {
    // Imported on the first click, so the modal's code isn't part of what this list needs to
    // render. The promise goes to the modal service as it is, without being awaited here.
    const dialog = import('./help-center-article-modal.component').then((file) => file.HelpCenterArticleModalComponent);
    // Only the id is passed on: the modal fetches the article itself. Its result isn't used, hence
    // the void.
    void this.modalService.ask(dialog, { id: article.id });
  }
}
