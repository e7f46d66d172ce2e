import { Directive, computed, inject, model } from '@angular/core';
import { ExternalHrefActionService } from './external-href-action.service';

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
    if (href) await this.externalHrefActionService.open(href);
  }
}
