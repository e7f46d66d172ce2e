/*
 * Offers the player of an embed code behind a disclosure element. The frame exists only while that
 * element is open, so closing it removes the player and opening it again loads it anew.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { AppConfigService } from '@app/core/config/app-config.service';
import { embedAddress, playerPath } from '../api/embed-code';

/** The player of an embed code, in a sandbox. It is loaded once somebody wants to see it. */
@Component({
  selector: 'embed-preview',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (address(); as address) {
      <details #preview (toggle)="isOpen.set(preview.open)">
        <summary data-test="preview" i18n>Preview</summary>
        @if (isOpen()) {
          <iframe i18n-title loading="lazy" sandbox="allow-scripts" title="Player" [src]="address"></iframe>
        }
      </details>
    }
  `,
  styles: `
    summary {
      width: fit-content;
      color: var(--brand-ink);
      cursor: pointer;
    }

    iframe {
      width: 100%;
      height: 180px;
      margin-top: var(--space-2);
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }
  `,
})
export class EmbedPreviewComponent {
  readonly code = input.required<string>();

  private readonly appConfigService = inject(AppConfigService);
  private readonly sanitizer = inject(DomSanitizer);

  protected readonly isOpen = signal(false);
  /**
   * A falsy result of embedAddress ends the expression, and the template then draws nothing.
   * Angular refuses a plain string as a frame source, hence the bypass. The host comes from the
   * configuration, and the code contributes no more than what playerPath makes of it.
   */
  protected readonly address = computed(
    () =>
      embedAddress(this.code()) &&
      this.sanitizer.bypassSecurityTrustResourceUrl(this.appConfigService.externalApiUrl + playerPath(this.code())),
  );
}
