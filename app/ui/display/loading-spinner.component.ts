import { ChangeDetectionStrategy, Component } from '@angular/core';

/** A small ring that turns while something loads. It is as large as the text around it. */
@Component({
  selector: 'loading-spinner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'status' },
  template: `<span class="visually-hidden" i18n>Loading</span>`,
  styles: `
    :host {
      display: inline-block;
      width: 1.25em;
      height: 1.25em;
      border: 2px solid rgb(from currentColor r g b / 0.25);
      border-top-color: currentColor;
      border-radius: 50%;
      vertical-align: middle;
      animation: turn 0.8s linear infinite;
    }

    @keyframes turn {
      to {
        rotate: 1turn;
      }
    }
  `,
})
export class LoadingSpinnerComponent {}
