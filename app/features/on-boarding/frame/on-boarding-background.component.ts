import { ChangeDetectionStrategy, Component, Directive, input } from '@angular/core';

export type OnBoardingBackground = 'full' | 'welcome';

/** A town at the horizon, or with "welcome" the house to which somebody is invited. */
@Component({
  selector: 'on-boarding-background',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'aria-hidden': 'true' },
  templateUrl: './on-boarding-background.component.html',
  styles: `
    :host {
      position: fixed;
      inset: auto 0 0;
      z-index: -1;
      pointer-events: none;

      @media (max-width: 767.98px) {
        display: none;
      }
    }

    svg {
      display: block;
      width: 100%;
      height: min(24dvh, 220px);
      fill: color-mix(in srgb, var(--line) 55%, var(--page));
    }

    .near {
      fill: var(--line);
    }

    .lamp {
      fill: #f7c948;
      fill-opacity: 0.55;
    }
  `,
})
export class OnBoardingBackgroundComponent {
  readonly option = input<OnBoardingBackground>('full');
}

/** What a page shows in the place of the usual picture. */
@Directive({
  selector: 'on-boarding-background-custom, [onBoardingBackgroundCustom]',
  host: { class: 'on-boarding-background-custom' },
})
export class OnBoardingBackgroundCustomDirective {}
