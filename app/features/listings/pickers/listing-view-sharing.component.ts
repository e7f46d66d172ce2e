/*
 * Renders a share button in one of two shapes: inside an app a click hands the address to
 * `window.mobile`, elsewhere it opens a menu with a copy entry and links for Facebook, Twitter and
 * email. `channels` builds the links from the address, the company's hashtag and the description,
 * which `shareText` brings into one plain line. As the inputs are signals, a new address or
 * description leads to new links.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { BtnIconDefaultDirective } from '@app/ui/buttons/btn-icon-default.directive';
import { MenuItemDirective } from '@app/ui/display/menu/menu-item.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { MenuComponent } from '@app/ui/display/menu/menu.component';
import { CopyToClipboardDirective } from '@app/ui/display/small/copy-to-clipboard.directive';
import { RemoveHtmlTagsPipe } from '@app/ui/services/text/remove-html-tags.pipe';

/** Hands on the public address of a home. Inside the phone apps, the phone has its own way. */
@Component({
  selector: 'listing-view-sharing',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDefaultDirective, CopyToClipboardDirective, MenuComponent, MenuItemDirective, MenuTriggerDirective],
  template: `
    @if (isApp) {
      <button btn-icon-default i18n-title size="sm" title="Share" type="button" [icon]="icon()" (click)="shareByPhone()"></button>
    } @else {
      <menu>
        <button btn-icon-default i18n-title menuTrigger size="sm" title="Share" type="button" [icon]="icon()"></button>
        <button data-test="copy" i18n menuItem type="button" [copyToClipboard]="url()">Copy link address</button>
        @for (channel of channels(); track channel.label) {
          <a menuItem rel="noopener noreferrer" target="_blank" [attr.title]="channel.title" [href]="channel.link">{{ channel.label }}</a>
        }
      </menu>
    }
  `,
  styles: `
    @media (max-width: 767.98px) {
      [btn-icon-default] {
        border-color: transparent;
        box-shadow: none;
      }
    }
  `,
})
export class ListingViewSharingComponent {
  readonly url = input.required<string>();
  readonly icon = input('ri-share-forward-line');
  /** With markup. */
  readonly description = input<string | null>();

  /**
   * Read once on creation; a later change of `window.isApp` doesn't switch the shape.
   */
  protected readonly isApp = !!window.isApp;
  protected readonly channels = computed(() => {
    // Takes off the first `#`, so that `#homes` becomes `homes` and isn't doubled where Facebook's
    // link and the text put it back. Twitter's link gets the bare word.
    const tag = window.company.hashtag?.replace('#', '') ?? '';
    const text = shareText(tag, this.description());
    // Encoding keeps an address with its own query in one piece: the `?` and `=` of `4a?from=me`
    // become `%3F` and `%3D`. Blanks become `%20`, while `URLSearchParams` would write `+`, which
    // a `mailto:` link shows as it is. Names aren't encoded and must be plain.
    const link = (base: string, params: Record<string, string>) =>
      `${base}?${Object.entries(params)
        .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
        .join('&')}`;
    return [
      {
        label: $localize`Share to facebook`,
        link: link('https://www.facebook.com/sharer/sharer.php', { u: this.url(), quote: text, hashtag: `#${tag}` }),
      },
      { label: $localize`Share to twitter`, link: link('https://twitter.com/intent/tweet', { url: this.url(), text, hashtags: tag }) },
      {
        label: $localize`Share via email`,
        title: $localize`My listing website`,
        link: link('mailto:', { subject: $localize`My listing website`, body: `${text}\n${this.url()}` }),
      },
    ];
  });

  protected shareByPhone(): void {
    void window.mobile?.share?.shareText(this.url());
  }
}

function shareText(tag: string, description?: string | null): string {
  const found = $localize`Check out this rental I found on #${tag}:tag:.`;
  // White space is folded after joining, so breaks from the description don't reach the links: `a
  // \n b ` ends as `a b`.
  return `${found} ${new RemoveHtmlTagsPipe().transform(description)}`.replace(/\s+/g, ' ').trim();
}
