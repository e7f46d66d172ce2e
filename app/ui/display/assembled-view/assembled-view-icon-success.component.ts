import { ChangeDetectionStrategy, Component } from '@angular/core';

/** A check mark that draws itself, in a modal once the modal has arrived. */
@Component({
  selector: 'assembled-view-icon-success',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'assembled-view-icon-success', 'aria-hidden': 'true' },
  template: `<svg viewBox="0 0 72 72">
    <circle cx="36" cy="36" r="36" />
    <path d="M22 37.5l9.5 9.5L51 27" pathLength="1" />
  </svg>`,
  styles: `
    svg {
      display: block;
      width: 72px;
      fill: var(--brand-tint);
      animation: pop 0.4s var(--modal-animation-time, 0s) cubic-bezier(0.3, 1.6, 0.6, 1) both;
    }

    path {
      fill: none;
      stroke: var(--brand);
      stroke-width: 5;
      stroke-linecap: round;
      stroke-linejoin: round;
      stroke-dasharray: 1;
      animation: draw 0.35s calc(var(--modal-animation-time, 0s) + 0.2s) ease-out both;
    }

    @keyframes pop {
      from {
        opacity: 0;
        transform: scale(0.6);
      }
    }

    @keyframes draw {
      from {
        stroke-dashoffset: 1;
      }
    }
  `,
})
export class AssembledViewIconSuccessComponent {}
