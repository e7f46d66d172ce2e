/*
 * Shows one feed item by combining its data with the configuration of its kind: the words for its
 * texts, the address it leads to and the buttons below it. A click on a link inside the host
 * element is caught on its way down. If the item is still new, it is first reported as viewed, and
 * only then does the link do its work. `isViewed` is shared by the styling, the click handling and
 * the buttons' answer, and starts over when the item changes.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, ElementRef, type Type, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SiteUrlService } from '@app/core/links/site-url.service';
import { FaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { FeedItem } from '../api/feed-item';
import { FeedApi } from '../api/feed.api';
import type { FeedKindConfig } from './feed-kind';
import { FeedLinkService } from './feed-link';
import { FeedMessageComponent } from './feed-message.component';

/** One item of the feed. Its title leads to what it is about, and marks it as viewed. */
@Component({
  selector: 'feed-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, FeedMessageComponent, NgComponentOutlet, RouterLinkDirective],
  templateUrl: './feed-item.component.html',
  styleUrl: './feed-item.component.css',
  host: {
    '[attr.data-test]': "item().details['connection_user_type'] ?? 'feed'",
    '[class.is-new]': '!isViewed()',
  },
})
export class FeedItemComponent {
  readonly item = input.required<FeedItem>();
  readonly kind = input.required<FeedKindConfig>();

  private readonly counterService = inject(CounterService);
  private readonly feedApi = inject(FeedApi);
  private readonly feedLink = inject(FeedLinkService);
  private readonly portalUrl = inject(AppConfigService).screenings?.portal_url;
  private readonly faqUrl = inject(SiteUrlService).getSupportUrl(FaqUrlConfig.LANDLORD);

  /**
   * Follows the item but can also be set here. A new `item` input replaces what was set with its
   * own `is_viewed`.
   */
  protected readonly isViewed = linkedSignal(() => this.item().is_viewed);
  protected readonly details = computed(() => {
    const { details, name } = this.item();
    // Later spreads win: the item's details override the general values, and a name that isn't
    // empty overrides `details.name`. The kind's `words` see the merged result and have the last
    // say.
    const told = { brand: window.company.title, faq_url: this.faqUrl, portal_url: this.portalUrl, ...details, ...(name && { name }) };
    return { ...told, ...this.kind().words?.(told) };
  });
  protected readonly link = computed(() => this.feedLink.inside(this.kind().url?.(this.details())));
  /**
   * Tried only when there is no page inside, and from the raw `url` of the item, not from the
   * kind.
   */
  protected readonly outside = computed(() => (this.link() ? null : this.feedLink.outside(this.item().details['url'])));

  protected readonly buttons = signal<Type<unknown> | null>(null);
  protected readonly isAnswered = signal(false);
  /**
   * An answer closes it for good. Before that the kind decides, and a kind without `isOpen` counts
   * as open.
   */
  protected readonly isOpen = computed(() => !this.isAnswered() && (this.kind().isOpen?.(this.details()) ?? true));
  /**
   * The keys have to match the inputs that `FeedButtons` asks for.
   */
  protected readonly buttonInputs = computed(() => ({ item: this.item(), answered: () => this.answer() }));

  constructor() {
    // Required inputs throw when read in the constructor. By the time the microtask runs, `kind`
    // has been set.
    queueMicrotask(() => void this.loadButtons());
    // Before the link itself hears of it.
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    nativeElement.addEventListener('click', (event) => void this.follow(event), { capture: true });
  }

  /** The host takes the item as viewed. */
  private answer(): void {
    // Changes local state only: no request is sent from here and the counter stays as it is.
    this.isAnswered.set(true);
    this.isViewed.set(true);
  }

  /** Whichever of its links somebody takes, they have read it. The page stays until the host knows. */
  private async follow(event: MouseEvent): Promise<void> {
    const link = (event.target as Element).closest('a');
    if (!link || this.isViewed()) return;
    // A link with a target, or a click with a modifier key, leaves this page open, so the browser
    // may go on at once.
    const isLeaving = !link.target && !(event.ctrlKey || event.metaKey || event.shiftKey || event.altKey);
    if (isLeaving) {
      // Has to happen before the first `await`; afterwards the browser would already have followed
      // the link.
      event.preventDefault();
      event.stopPropagation();
    }
    await this.view();
    // This second click passes through `follow` again, finds the item viewed and is let through.
    // If `view` fails, it is never made and the page stays.
    if (isLeaving) link.click();
  }

  protected async view(): Promise<void> {
    if (this.isViewed()) return;
    // Comes first, so that a refused request leaves the item new and the counter untouched.
    await this.feedApi.setFeedAsViewed(this.item().id);
    this.isViewed.set(true);
    this.counterService.minus(CounterType.Feeds);
  }

  private async loadButtons(): Promise<void> {
    const { buttons } = this.kind();
    if (buttons) this.buttons.set(await buttons());
  }
}
