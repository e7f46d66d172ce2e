import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';

/** A record of the payment provider, which opens there. */
@Component({
  selector: 'provider-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExternalHrefDirective, LinkDirective],
  template: `
    @if (href()) {
      <a link [externalHref]="href()">{{ text() }}</a>
    } @else {
      {{ text() }}
    }
  `,
  styles: `
    a {
      overflow-wrap: anywhere;
    }
  `,
})
export class ProviderLinkComponent {
  readonly text = input.required<string>();
  /** Nothing while the provider doesn't know it. */
  readonly href = input.required<string | null>();
}
