import { _IdGenerator } from '@angular/cdk/a11y';
import {
  DOCUMENT,
  DestroyRef,
  Directive,
  ElementRef,
  NgZone,
  afterNextRender,
  afterRenderEffect,
  booleanAttribute,
  inject,
  input,
} from '@angular/core';
import { QueryUrlSerializer } from '@app/core/http/query-url-serializer';
import { safePath } from '@app/core/http/safe-address';
import { UrlService } from '@app/core/router/url.service';
import type { RawParams } from '@uirouter/core';

/**
 * Makes a link of a whole row: an anchor covers each cell, except those marked "table-no-link", so that rows open in new tabs too.
 * Controls inside, marked `tableAction`, lie above it. Keyboards and screen readers meet one link a row.
 */
@Directive({ selector: 'tr[tableRowLink]', host: { '[class.table-row-link]': '!isDisabled()' } })
export class TableRowLinkDirective {
  readonly url = input.required<string>({ alias: 'tableRowLink' });
  readonly queryParams = input<RawParams | null>();
  readonly isDisabled = input(false, { transform: booleanAttribute });

  private readonly document = inject(DOCUMENT);
  private readonly idGenerator = inject(_IdGenerator);
  private readonly row = inject<ElementRef<HTMLTableRowElement>>(ElementRef).nativeElement;
  private readonly urlSerializer = inject(QueryUrlSerializer);
  private readonly urlService = inject(UrlService);
  private readonly zone = inject(NgZone);

  constructor() {
    afterRenderEffect({ write: () => this.link() });
    // Cells may come later.
    const observer = this.zone.runOutsideAngular(() => new MutationObserver(() => this.link()));
    afterNextRender(() => observer.observe(this.row, { childList: true }));
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  private link(): void {
    const path = this.isDisabled() ? null : safePath(this.url());
    const href = path && path + this.urlSerializer.serialize({ queryParams: this.queryParams() });
    this.row.querySelectorAll('.table-row-anchor').forEach((anchor) => anchor.remove());
    if (!href) return;
    [...this.row.cells]
      .filter((cell) => !cell.matches('th, .table-no-link'))
      .forEach((cell, index) => cell.prepend(this.createAnchor(href, index ? undefined : cell)));
  }

  private createAnchor(href: string, named?: HTMLElement): HTMLAnchorElement {
    const anchor = this.document.createElement('a');
    anchor.className = 'table-row-anchor';
    anchor.href = href;
    if (named) anchor.setAttribute('aria-labelledby', (named.id ||= this.idGenerator.getId('row-')));
    else Object.assign(anchor, { tabIndex: -1, ariaHidden: 'true' });
    this.zone.runOutsideAngular(() =>
      anchor.addEventListener('click', (event) => {
        if (event.button || event.ctrlKey || event.shiftKey || event.altKey || event.metaKey) return;
        event.preventDefault();
        this.urlService.url(href);
      }),
    );
    return anchor;
  }
}
