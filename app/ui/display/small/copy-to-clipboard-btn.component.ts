import { Clipboard } from '@angular/cdk/clipboard';
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import type { ButtonColor } from '../../buttons/button-base.directive';
import { TooltipDirective } from '../tooltip/tooltip.directive';
import { COPY_FAILURE } from './copy-to-clipboard.directive';
import { KIT_CONFIG } from './kit-config';

/** A button beside a text that copies it. */
@Component({
  selector: 'copy-to-clipboard-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, TooltipDirective],
  template: `
    <button
      btn-icon
      transparent
      class="clipboard-btn"
      type="button"
      [color]="color()"
      [icon]="icon()"
      [tooltip]="hint()"
      (click)="copy()"
      (mouseenter)="isCopied.set(false)"
    ></button>
  `,
  styles: `
    :host {
      display: flex;
      width: fit-content;
    }

    button:active {
      scale: 0.7;
    }
  `,
})
export class CopyToClipboardBtnComponent {
  readonly text = input.required<string>();
  readonly icon = input('ri-file-copy-2-line');
  readonly color = input<ButtonColor>('primary');

  private readonly clipboard = inject(Clipboard);
  private readonly notify = inject(KIT_CONFIG).notify;
  protected readonly isCopied = signal(false);
  protected readonly hint = computed(() => (this.isCopied() ? $localize`Copied` : $localize`Copy`));

  protected copy(): void {
    this.isCopied.set(this.clipboard.copy(this.text()));
    if (!this.isCopied()) this.notify.error(COPY_FAILURE);
  }
}
