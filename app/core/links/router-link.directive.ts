import { Directive, ElementRef, booleanAttribute, computed, inject, input } from '@angular/core';
import type { RawParams } from '@uirouter/core';
import { QueryUrlSerializer } from '../http/query-url-serializer';
import { safePath } from '../http/safe-address';
import { UrlService } from '../router/url.service';
import { WayBack } from '../router/way-back';

/** Links an element to an in-app path. A plain click stays in the page; an anchor can be opened in a new tab as any link. */
@Directive({
  selector: '[routerLink]',
  host: {
    '[attr.href]': 'isAnchor ? link() : null',
    '[attr.target]': 'target()',
    '[attr.tabindex]': 'tabindex()',
    '(click)': 'follow($event)',
    '(keydown.enter)': 'press($event)',
  },
})
export class RouterLinkDirective {
  readonly routerLink = input<string | null>();
  readonly queryParams = input<RawParams | null>();
  readonly fragment = input<string>();
  readonly target = input<string>();
  /** Back to where the user came from. The path is for whoever has opened the page from outside. */
  readonly isBack = input(false, { transform: booleanAttribute });

  private readonly urlService = inject(UrlService);
  private readonly urlSerializer = inject(QueryUrlSerializer);
  private readonly wayBack = inject(WayBack);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly ownTabindex = this.host.getAttribute('tabindex');

  protected readonly isAnchor = /^(a|area)$/i.test(this.host.tagName);
  protected readonly tabindex = computed(() => this.ownTabindex ?? (this.routerLink() && !this.isAnchor ? '0' : null));

  readonly link = computed(() => {
    const former = this.isBack() && this.wayBack.address();
    if (former) return former;
    const path = safePath(this.routerLink());
    if (!path) return null;
    const fragment = this.fragment();
    return path + this.urlSerializer.serialize({ queryParams: this.queryParams() }) + (fragment ? `#${fragment}` : '');
  });

  protected follow(event: MouseEvent): void {
    const link = this.link();
    if (!link) return;
    if (this.isAnchor) {
      const isElsewhere = !!this.target() && this.target() !== '_self';
      if (event.button || event.ctrlKey || event.shiftKey || event.altKey || event.metaKey || isElsewhere) return;
      event.preventDefault();
    }
    if (this.isBack()) this.wayBack.go(link);
    else this.urlService.url(link);
  }

  /** Anchors and buttons make a click of it by themselves; a table row doesn't. */
  protected press(event: Event): void {
    if (event.target === this.host && !this.isAnchor && this.host.tagName !== 'BUTTON') this.host.click();
  }
}
