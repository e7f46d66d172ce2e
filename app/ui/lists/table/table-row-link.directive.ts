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
 * Makes a link of a whole row: an anchor covers each cell, except those with the row's tick or marked "table-no-link", so that rows open
 * in new tabs too.
 * Controls inside, marked `tableAction`, lie above it. Keyboards and screen readers meet one link a row, named by its first cell, or by
 * all that are marked "table-row-name".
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
    const cells = [...this.row.cells].filter((cell) => !cell.matches('th, .table-no-link') && !cell.querySelector('row-tick'));
    const names = cells.filter((cell) => cell.matches('.table-row-name'));
    cells.forEach((cell, index) => cell.prepend(this.createAnchor(href, index ? [] : names.length ? names : [cell])));
  }

  private createAnchor(href: string, names: readonly HTMLElement[]): HTMLAnchorElement {
    const anchor = this.document.createElement('a');
    anchor.className = 'table-row-anchor';
    anchor.href = href;
    const ids = names.map((cell) => (cell.id ||= this.idGenerator.getId('row-')));
    if (ids.length) anchor.setAttribute('aria-labelledby', ids.join(' '));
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
