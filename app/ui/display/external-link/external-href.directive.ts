import { Directive, computed, inject, model } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ExternalHrefActionService } from './external-href-action.service';
import { ExternalHrefService } from './external-href.service';

/** A link to another site, which opens once the user has agreed. */
@Directive({
  selector: 'a[externalHref]',
  host: {
    class: 'external-href',
    rel: 'noopener noreferrer',
    target: '_blank',
    '[attr.href]': 'address()',
    '(click)': 'openLink($event)',
    '(keydown.enter)': 'openLink($event)',
  },
})
export class ExternalHrefDirective {
  readonly externalHref = model<string | null>();

  private readonly externalHrefService = inject(ExternalHrefService);
  private readonly externalHrefActionService = inject(ExternalHrefActionService);

  /** Addresses come from users too: another scheme could run a script. */
  protected readonly address = computed(() => {
    const href = this.externalHref() ?? '';
    return /^https?:\/\//i.test(href) ? href : null;
  });

  protected async openLink(event: Event): Promise<void> {
    event.preventDefault();
    event.stopImmediatePropagation();
    const href = this.address();
    if (href && (await this.isAgreed(href))) window.open(href, '_blank', 'noopener noreferrer');
  }

  private async isAgreed(href: string): Promise<boolean> {
    // A storage that can't be read counts as empty.
    if (await this.externalHrefService.isSkippedFor(href).catch(() => null)) return true;
    const modal = await this.externalHrefActionService.openExternalHrefWarningModal(href);
    return !!(await firstValueFrom(modal.afterClosed$));
  }
}
