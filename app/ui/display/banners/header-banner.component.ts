/*
 * Shows a strip above the page unless the service says it was closed before. The service is asked
 * once the inputs are set, and told when the user closes the strip. It also keeps a class on the
 * body for each banner, which is taken off when the banner goes.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, booleanAttribute, inject, input, signal } from '@angular/core';
import { BtnCloseDirective } from '../../buttons/btn-close.directive';
import { HeaderBannerService } from './header-banner.service';

export type HeaderBannerColor = 'default' | 'alert' | 'info' | 'primary' | 'danger';

/** A strip above the page. Once closed, it does not come back for that user. */
@Component({
  selector: 'header-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'header-banner', '[class]': 'color()', '[class.closable]': 'canClose()', '[hidden]': '!isShown()' },
  imports: [BtnCloseDirective],
  template: `
    <div class="header-banner-body"><ng-content /></div>
    @if (canClose()) {
      <button btnClose class="header-banner-close" data-test="close-banner" (click)="close()"></button>
    }
  `,
  styleUrl: './header-banner.component.css',
})
export class HeaderBannerComponent implements OnInit {
  /** The name under which its closing is remembered. */
  readonly id = input.required<string>();
  readonly color = input.required<HeaderBannerColor>();
  readonly canClose = input(false, { transform: booleanAttribute });

  private readonly destroyRef = inject(DestroyRef);
  private readonly service = inject(HeaderBannerService);
  /**
   * False until the service has answered, so a banner closed earlier doesn't flash up.
   */
  protected readonly isShown = signal(false);

  constructor() {
    // Reads `id` only on destroy: a required input has no value yet in the constructor.
    this.destroyRef.onDestroy(() => this.service.toggleBodyClass(this.id(), false));
  }

  async ngOnInit(): Promise<void> {
    const isShown = await this.service.init(this.id());
    // The banner may be destroyed during the wait. Its destroy callback has run by then, so the
    // class is taken off again here.
    if (this.destroyRef.destroyed) this.service.toggleBodyClass(this.id(), false);
    this.isShown.set(isShown);
  }

  protected async close(): Promise<void> {
    // Hides the strip before the service is done, so the click takes effect at once.
    this.isShown.set(false);
    await this.service.toggleShow(this.id(), false);
  }
}
