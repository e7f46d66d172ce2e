/*
 * Fetches the next page of a list on a click and appends its HTML. The address comes from the
 * pager's `data-url` at first and then from the answer before, until none follows and the button
 * goes. `isLoading` spans the request.
 */
import { generateLinks } from './generate-links';
import { HttpService } from './http.service';

interface Page {
  html: string;
  next_page_url?: string | null;
}

/** Appends the next part of a list. Without scripts, its button leads to that part. */
export class LoadMore {
  private readonly list = document.getElementById(`${this.prefix}-content`);
  private readonly pager = document.getElementById(`${this.prefix}-pagination`);
  private readonly trigger = this.pager?.querySelector<HTMLElement>('.js-trigger');
  private address = this.pager?.dataset['url'];
  private isLoading = false;

  constructor(
    private readonly prefix: string,
    private readonly onMore = () => undefined as void,
  ) {
    this.trigger?.addEventListener('click', (event) => void this.loadMore(event));
  }

  async loadMore(event: Event): Promise<void> {
    event.preventDefault();
    event.stopPropagation();
    // A second click during a request would append the same page twice.
    if (this.isLoading || !this.address) return;
    this.isLoading = true;
    const bar = this.pager?.querySelector<HTMLElement>('.m-loading-bar--small');
    if (bar) bar.hidden = false;
    const { html, message, next_page_url: next } = await HttpService.get<Page>(this.address);
    if (bar) bar.hidden = true;
    this.isLoading = false;
    // After a refusal the address is unchanged, so the next click asks for the same page again.
    if (message || html === undefined) return;
    const template = document.createElement('template');
    template.innerHTML = html;
    this.list?.append(template.content);
    // Comes after the append, because generateLinks searches the document and would miss content
    // that isn't in it yet.
    if (this.trigger?.classList.contains('html-links')) generateLinks();
    this.onMore();
    this.address = next ?? undefined;
    if (!next) this.trigger?.remove();
  }
}
